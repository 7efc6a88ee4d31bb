import { service } from '@/api/service'
import { appConfig } from '@/config'

export const goldenRequest = service({
  address: `${appConfig.goldenURL}/api.php`,
  word: 'finance',
  home: '/pages/ZodevoDadarud/ZodevoDadarud_my',
})
