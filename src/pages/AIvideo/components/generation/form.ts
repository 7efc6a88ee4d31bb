import { reactive, watch } from 'vue'
import { digitaivirtualimg, digitaivirtualmain, digitaivirtualprice, digitaivirtualvideo } from '@/api/aivideo'
import type { Prompt, WorkType } from '@/api/aivideo'
import { isComplete } from '@/composables/form'
import { useRecord } from '@/composables/record'
import { useSubmit } from '@/composables/submit'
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
  const form = reactive<Form>({ content: '', references: [] })
  const description = useRecord(() => digitaivirtualmain(work), { starts: 'later' })

  watch(() => description.data?.data_show, shown => {
    if (!work || !shown) return
    form.content = shown.content ?? ''
    form.references = shown.img ? [shown.img] : []
    form.ratio = { val: shown.ratio }
    form.style = { name: shown.style }
  }, { once: true })

  function generate({ content, img }: Prompt) {
    const ratio = form.ratio?.val ?? ''
    return type === 'video'
      ? digitaivirtualvideo({ content, img, ratio, duration: form.duration?.val ?? '' })
      : digitaivirtualimg({ content, img, ratio, style: form.style?.name ?? '' })
  }

  const job = usePricedJob(
    ({ content, img }: Prompt) => digitaivirtualprice({ content, img, type }),
    async (prompt, finish) => {
      const route = (await generate(prompt)).data?.url
      if (route) finish({ next: route })
    },
  )

  const askPrice = useSubmit(async () => {
    const isReady = isComplete([
      [!form.content, type === 'video' ? '生成视频内容不能为空!' : '生成图像内容不能为空!'],
      [type === 'video' && !form.references.length, '生成视频的图片不能为空!'],
    ], 1500)
    if (isReady) await job.ask({ content: form.content, img: [...form.references] })
  })

  return { form, description, job, askPrice }
}
