/*
 * Prepares calls to the service's `api.php`, with no `?s=` in the address.
 */
import { service } from '@/api/service'
import { appConfig } from '@/config'

export const legalRequest = service({
  address: `${appConfig.legalURL}/api.php`,
  word: 'finance',
  home: '/pages/legalaffairs/legalaffairs_my',
})
