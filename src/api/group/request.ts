import { tellingService } from '@/api/service'
import { appConfig } from '@/config'

export const request = tellingService({
  address: appConfig.groupURL,
  word: 'video',
  home: '/pages/group/user/index',
  expired: { session: true, token: true },
})

/** For calls that tell nothing of the member. */
export const guest = { noToken: false }
