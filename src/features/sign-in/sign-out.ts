import { toast } from '@/platform/feedback'
import { forget } from '@/platform/storage'
import { commit } from '@/store'

/** Beside the store's own: what would still speak for the member, or carry their token in an address. */
const memberKeys = [
  'token',
  'openid',
  'userInfo',
  'phoneNumber',
  'previousQuery',
  'tabberData',
  'loc',
  'tickuserid',
  'seemyvideo',
  'vvid',
  'clonevideojson',
  'extract_clonevideojson',
  'use_video_id',
  'release_form_data',
  'copywritingtext',
  'complete_copywritingtext',
] as const

/** Leaves nothing of the member on the phone, in any area. */
function endSession() {
  for (const logOut of ['LOGOUT', 'group/LOGOUT', 'union/LOGOUT', 'school/LOGOUT'] as const) commit(logOut)
  commit('UPDATE_USERRESUME', null)
  commit('UPDATE_CONPANY_USERRESUME', null)
  commit('setBroadcaster', { broadcaster: {} })
  memberKeys.forEach(forget)
}

/** The one way out of a session: ends it, says so, and takes the step 2 s later, wherever the member is by then. */
export function signOut(text: string, step?: () => unknown) {
  endSession()
  toast(text, { duration: 2000, mask: !!step })
  if (step) setTimeout(step, 2000)
}
