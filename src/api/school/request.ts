/*
 * Sets up the college's `request`, whose address already opens the `s` parameter.
 */
import { service } from '@/api/service'
import { appConfig } from '@/config'

export const request = service({
  address: `${appConfig.schoolURL}/api.php?s=`,
  charset: true,
  word: 'school',
  home: '/pages/college/user/index',
  endsSession: true,
})
