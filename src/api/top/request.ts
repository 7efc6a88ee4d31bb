import { service } from '@/api/service'
import { appConfig } from '@/config'

/**
 * Built once here, so the headlines modules share one client's settings.
 */
export const request = service({
  address: `${appConfig.topURL}?s=`,
  charset: true,
  word: 'top',
  home: '/pages/top/user/index',
  endsSession: true,
})
