import { reactive, ref, shallowRef } from 'vue'
import { type Ending, useSubmit } from '@/composables/submit'
import { hideToast } from '@/platform/feedback'
import { chooseFiles } from '@/platform/media'
import type { Progress } from '@/platform/request'
import { goBack, onBackPress, onUnload, useScreen } from '@/platform/screens'

interface Sequel<Stored> {
  /** What belongs to the upload and may fail with it. */
  take?: (stored: Stored) => unknown
  /** Leaves the screen so; without it she stays. */
  ending?: Ending
}

/**
 * A video or recording on its way, for `UploadVeil` to show. After a failure it goes on from the step that failed. It
 * ends with its screen, which a step back leaves only on the member's word.
 */
export function useLongUpload<Stored>(
  upload: (file: { fileUrl: string, signal: AbortSignal }, onProgress: Progress) => Promise<Stored>,
  { take, ending }: Sequel<Stored>,
) {
  const screen = useScreen()
  const unfinished = shallowRef<{ fileUrl: string, stop: AbortController, stored?: Stored }>()
  /** In percent. */
  const progress = ref(0)

  function discard() {
    unfinished.value?.stop.abort()
    unfinished.value = undefined
  }
  onUnload(discard)

  const proceed = useSubmit(async finish => {
    const file = unfinished.value
    if (!file) return
    hideToast() // of the failure before
    progress.value = file.stored ? 100 : 0
    const { fileUrl, stop: { signal } } = file
    try {
      file.stored ??= await upload({ fileUrl, signal }, percent => progress.value = percent)
      if (signal.aborted) return
      await take?.(file.stored)
    } catch (failure) {
      if (signal.aborted) return
      throw failure
    }
    unfinished.value = undefined
    if (ending) finish(ending)
  }, { isRepeatable: true })

  /** She has stepped back, and is asked whether the upload may end. */
  const wantsToLeave = ref(false)
  onBackPress(() => wantsToLeave.value = !!unfinished.value)

  async function send(fileUrl?: string) {
    if (!fileUrl || proceed.busy) return
    unfinished.value = { fileUrl, stop: new AbortController() }
    wantsToLeave.value = false
    await proceed()
  }

  return reactive({
    progress,
    wantsToLeave,
    leave() {
      discard()
      return goBack(1, screen)
    },
    get busy() {
      return proceed.busy
    },
    get hasFailed() {
      return !proceed.busy && !!unfinished.value
    },
    /** Takes the local address of a file. */
    send,
    chooseVideo: async () => send((await chooseFiles({ accept: 'video/*' }))[0]),
    retry() {
      wantsToLeave.value = false
      return proceed()
    },
    discard,
  })
}

export type LongUpload = ReturnType<typeof useLongUpload>
