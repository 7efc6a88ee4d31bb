import { tellingService } from '@/api/service'
import { appConfig } from '@/config'

export const request = tellingService({
  address: `${appConfig.goldenURL}/api.php?s=`,
  word: 'finance',
  home: '/pages/ZodevoDadarud/ZodevoDadarud_my',
  expired: { token: true },
})
