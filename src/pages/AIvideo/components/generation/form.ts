/*
 * Holds what the member enters for a generated picture or video, has it priced and then sends it.
 * An earlier work may fill the form first, through the description that the service returns.
 * `describe` checks the form and turns it into a job, `price` asks what that job costs, and `run`
 * sends the same job once the member confirms. The type given at the start decides which checks,
 * messages and service call apply.
 */
import { reactive, watch } from 'vue'
import { digitaivirtualimg, digitaivirtualmain, digitaivirtualprice, digitaivirtualvideo, type WorkType } from '@/api/aivideo'
import { isComplete } from '@/composables/form'
import { useKeptWriting } from '@/composables/kept-writing'
import { useRecord } from '@/composables/record'
import { openScreen } from '@/platform/screens'
import { usePricedJob } from './priced-job'

interface Form {
  content: string
  references: string[]
  ratio?: { val?: string }
  style?: { name?: string }
  duration?: { name?: string, val?: number | string }
}

/** The form for pictures or for a video. Where a picture of an earlier work is named, it starts from that. */
export function useGenerationForm(type: WorkType, work?: { id: string, img_id?: string }) {
  const isVideo = type === 'video'
  const form = reactive<Form>({ content: '', references: [] })
  let untouched: Form = { content: '', references: [] }
  const description = useRecord(() => digitaivirtualmain(work), { starts: 'later' })

  // Runs a single time, so a later load of the description can't overwrite what has been typed
  // since.
  watch(() => description.data?.data_show, shown => {
    if (!work || !shown) return
    form.content = shown.content ?? ''
    form.references = shown.img ? [shown.img] : []
    form.ratio = { val: shown.ratio }
    form.style = { name: shown.style }
    // Taken after the filling, so that the earlier work's own values count as the starting point
    // and not as the member's writing.
    untouched = { ...form }
  }, { once: true })
  const kept = useKeptWriting({
    form,
    untouched: () => untouched,
    isReady: () => !!description.data,
  })

  const job = usePricedJob({
    describe() {
      // A picture can be made from words alone; a video needs at least one reference picture too.
      const isReady = isComplete([
        [!form.content, isVideo ? '生成视频内容不能为空!' : '生成图像内容不能为空!'],
        [isVideo && !form.references.length, '生成视频的图片不能为空!'],
      ], 1500)
      if (!isReady) return
      const { content, references, ratio, style, duration } = form
      const choices = { ratio: ratio?.val ?? '', style: style?.name ?? '', duration: duration?.val ?? '' }
      // The list is copied because the job waits in `priced` until it is confirmed, and a
      // reference added meanwhile must not slip into it.
      return { content, img: [...references], ...choices }
    },
    price: ({ content, img }) => digitaivirtualprice({ content, img, type }),
    async run({ content, img, ratio, style, duration }, finish) {
      const { data } = await (isVideo
        ? digitaivirtualvideo({ content, img, ratio, duration })
        : digitaivirtualimg({ content, img, ratio, style }))
      // Reached only when the call has succeeded; after a failure the kept writing is still there.
      kept.forget()
      // The form stays beneath, to be changed and sent once more.
      finish(isVideo ? '视频已生成' : '图像已生成', 0, { step: () => data?.url && openScreen(data.url) })
    },
  })

  return { form, description, job }
}
