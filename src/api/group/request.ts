/*
 * Configures one client on `groupURL`, whose `get` and `post` the neighbouring modules share.
 */
import { service } from '@/api/service'
import { appConfig } from '@/config'

export const request = service({
  address: appConfig.groupURL,
  charset: true,
  word: 'video',
  home: '/pages/group/user/index',
  endsSession: true,
})
