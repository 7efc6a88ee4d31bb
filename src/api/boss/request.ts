import { tellingService } from '@/api/service'
import { appConfig } from '@/config'

export const bossRequest = tellingService({
  address: appConfig.bossURL,
  word: 'boss',
  home: '/pages/recruitment/index',
  expired: { session: true },
})
