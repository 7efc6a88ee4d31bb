import { tellingService } from '@/api/service'
import { appConfig } from '@/config'

export const request = tellingService({
  address: `${appConfig.topURL}?s=`,
  word: 'top',
  home: '/pages/top/user/index',
  expired: { session: true, token: true },
})
