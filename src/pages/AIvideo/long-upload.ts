import { reactive, ref, shallowRef } from 'vue'
import { type Ending, useSubmit } from '@/composables/submit'
import { hideToast } from '@/platform/feedback'
import { chooseFiles } from '@/platform/media'
import type { Progress } from '@/platform/request'
import { onUnload } from '@/platform/screens'

interface Sequel<Stored> {
  /** What belongs to the upload and may fail with it. */
  take?: (stored: Stored) => unknown
  /** Leaves the screen so; without it she stays. */
  ending?: Ending
}

/** A video or recording on its way, for `UploadVeil` to show. After a failure it goes on from the step that failed. */
export function useLongUpload<Stored>(
  upload: (file: { fileUrl: string }, onProgress: Progress) => Promise<Stored>,
  { take, ending }: Sequel<Stored>,
) {
  const unfinished = shallowRef<{ fileUrl: string, stored?: Stored }>()
  /** In percent. */
  const progress = ref(0)
  const discard = () => unfinished.value = undefined
  onUnload(discard)

  const proceed = useSubmit(async finish => {
    const file = unfinished.value
    if (!file) return
    hideToast() // of the failure before
    progress.value = file.stored ? 100 : 0
    file.stored ??= await upload(file, percent => progress.value = percent)
    if (unfinished.value !== file) return
    await take?.(file.stored)
    discard()
    if (ending) finish(ending)
  })

  async function send(fileUrl?: string) {
    if (!fileUrl || proceed.busy) return
    unfinished.value = { fileUrl }
    await proceed()
  }

  return reactive({
    progress,
    get busy() {
      return proceed.busy
    },
    get hasFailed() {
      return !proceed.busy && !!unfinished.value
    },
    /** Takes the local address of a file. */
    send,
    chooseVideo: async () => send((await chooseFiles({ accept: 'video/*' }))[0]),
    retry: () => proceed(),
    discard,
  })
}

export type LongUpload = ReturnType<typeof useLongUpload>
