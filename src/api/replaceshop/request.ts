/*
 * Sets up the `request` that the member service's calls share.
 */
import { service } from '@/api/service'
import { appConfig } from '@/config'

export const request = service({
  address: appConfig.groupURL,
  word: 'video',
  home: '/pages/KRvideo/my/my',
})
