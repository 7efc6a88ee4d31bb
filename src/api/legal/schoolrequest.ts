import { tellingService } from '@/api/service'
import { appConfig } from '@/config'

export const request = tellingService({
  address: `${appConfig.legalURL}/api.php?s=`,
  word: 'finance',
  home: '/pages/legalaffairs/legalaffairs_my',
  expired: { token: true },
})
