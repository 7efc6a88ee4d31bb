/*
 * Builds the client for `./user`, whose paths complete the address's `?s=`.
 */
import { tellingService } from '@/api/service'
import { appConfig } from '@/config'

export const request = tellingService({
  address: `${appConfig.videoURL}?s=`,
  word: 'video',
  home: '/pages/KRvideo/my/my',
  expired: { token: true },
})
