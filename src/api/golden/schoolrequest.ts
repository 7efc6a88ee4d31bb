import { service } from '@/api/service'
import { appConfig } from '@/config'

export const request = service({
  address: `${appConfig.goldenURL}/api.php?s=`,
  charset: true,
  word: 'finance',
  home: '/pages/ZodevoDadarud/ZodevoDadarud_my',
})
