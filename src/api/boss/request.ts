import { service } from '@/api/service'
import { appConfig } from '@/config'

export const bossRequest = service({
  address: appConfig.bossURL,
  charset: true,
  word: 'boss',
  home: '/pages/recruitment/index',
  endsSession: true,
  keepsToken: true,
})
