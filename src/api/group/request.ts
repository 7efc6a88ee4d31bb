import { tellingService } from '@/api/service'
import { appConfig } from '@/config'

export const request = tellingService({
  address: appConfig.groupURL,
  word: 'video',
  home: '/pages/group/user/index',
  expired: { session: true, token: true },
})
