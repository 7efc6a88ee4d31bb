/** The anchor's camera. It is on while the screen can be seen, and throughout a live. */
import { onMounted, ref, type Ref, watch } from 'vue'
import { createPusher } from '@/platform/live/pusher'
import type { Pusher } from '@/platform/live/types'
import { useInSight } from '@/platform/sight'

export function useCamera(view: Readonly<Ref<HTMLVideoElement | null>>, isNeeded: () => boolean) {
  // Unset until the component is mounted, because it needs the video element. Nothing returned
  // below may be called earlier, `trouble` aside.
  let pusher: Pusher
  /** Why there is no picture. */
  const trouble = ref('')

  // Never rejects: a failure leaves its message in `trouble`, and a success empties it.
  const attempt = (step: Promise<void>) => step.then(() => '', (failure: Error) => failure.message)
    .then(reason => void (trouble.value = reason))
  const preview = () => attempt(pusher.startPreview())

  onMounted(() => {
    pusher = createPusher(view.value!, { mode: 'SD', aspect: '9:16', side: 'back', autoFocus: true, beauty: 1, whiteness: 1 })
    void pusher.switchCamera()
  })

  const isInSight = useInSight(view)
  // Both reasons are joined into one boolean, so losing sight of the view during a live changes
  // nothing and the preview isn't stopped. The cleanup runs once neither reason holds, or when the
  // watcher ends.
  watch(() => isInSight.value || isNeeded(), (isOn, _, onCleanup) => {
    if (!isOn) return
    void preview()
    onCleanup(() => pusher.stopPreview())
  })

  return {
    trouble,
    preview,
    turn: () => attempt(pusher.switchCamera()),
    // Failures go to the caller and not into `trouble`.
    send: (url: string, broken: () => void) => pusher.start(url, broken),
    stopSending: () => pusher.stop(),
  }
}
