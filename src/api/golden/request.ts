import { quietService } from '@/api/service'
import { appConfig } from '@/config'

export const goldenRequest = quietService({
  address: `${appConfig.goldenURL}/api.php`,
  word: 'finance',
  home: '/pages/ZodevoDadarud/ZodevoDadarud_my',
})
