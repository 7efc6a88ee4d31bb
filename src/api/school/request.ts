import { tellingService } from '@/api/service'
import { appConfig } from '@/config'

export const request = tellingService({
  address: `${appConfig.schoolURL}/api.php?s=`,
  word: 'school',
  home: '/pages/college/user/index',
  expired: { session: true, token: true },
})
