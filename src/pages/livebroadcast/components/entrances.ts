/** The ways from a list into a room, and to the member's own broadcast. */
import { ref } from 'vue'
import { rememberScreen } from '@/api/legacy/return-road'
import { askToSignIn, type Flag, type Id } from '@/api/service'
import { oneAtATime } from '@/composables/one-at-a-time'
import { toast } from '@/platform/feedback'
import { isPermitted } from '@/platform/permissions'
import { openScreen, topScreen, useScreen } from '@/platform/screens'
import { system } from '@/platform/system'
import { isSignedIn } from '@/store/member'
import { roomAddress } from './room/room'

/** Whether a member is signed in. A guest is asked to, and comes back to where she is. */
export function admits(home = '/pages/livebroadcast/livelist') {
  if (isSignedIn()) return true
  rememberScreen()
  void askToSignIn('live', home)
  return false
}

/** A running live opens its room; any other becomes `playing`, for a `VideoPopup`. */
export function useWatching() {
  const playing = ref<{ url: string, poster?: string }>()

  function watchLive({ status, room_id, uid }: { status?: Flag, room_id?: Id, uid?: Id }, url = '', poster?: string) {
    if (!admits()) return
    if (Number(status) === 1) void openScreen(roomAddress(room_id, uid))
    else playing.value = { url, poster }
  }
  return { playing, watchLive }
}

/** Leads an anchor to her room and anybody else to the settle-in form, once the phone has given its permission. */
export function useBroadcasting() {
  const screen = useScreen()
  return oneAtATime(async (isAnchor?: Flag) => {
    const device = system.installedOn === 'android' ? 'microphone' : 'camera'
    if (!await isPermitted(device)) return device === 'camera' && toast('摄像头权限没有开启！')
    if (topScreen.value !== screen) return
    await openScreen(`/pages/livebroadcast/${Number(isAnchor) === 1 ? 'anchortranscribelive' : 'components/liveSettled?type=1'}`)
  })
}
