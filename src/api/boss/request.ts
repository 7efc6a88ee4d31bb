/** The recruitment service is a shop system: a company is a shop of its plug-in, and a job is one of its goods. */
import { service } from '@/api/service'
import { appConfig } from '@/config'

export const bossRequest = service({
  address: appConfig.bossURL,
  charset: true,
  word: 'boss',
  home: '/pages/recruitment/index',
  endsSession: true,
})

/** For calls that anyone may make, and that tell nothing of the member or the app. */
export const anonymous = { platform: false, noToken: false }
