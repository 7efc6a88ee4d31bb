/*
 * Prepares calls whose address ends in `?s=`, with `charset` switched on.
 */
import { service } from '@/api/service'
import { appConfig } from '@/config'

export const request = service({
  address: `${appConfig.legalURL}/api.php?s=`,
  charset: true,
  word: 'finance',
  home: '/pages/legalaffairs/legalaffairs_my',
})
