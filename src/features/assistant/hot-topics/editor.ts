/** The article that is being written, with its pictures. */
import { reactive, ref } from 'vue'
import { hotspotadd, uploadTopicPicture } from '@/api/seek'
import { isInDoubt } from '@/composables/doubts'
import { useKeptWriting } from '@/composables/kept-writing'
import { oneAtATime } from '@/composables/one-at-a-time'
import type { Tile } from '@/composables/uploads'
import { told } from '@/platform/failures'
import { showModal, toast } from '@/platform/feedback'
import { chooseFiles } from '@/platform/media'
import { decode, onPageEnd, onUnload, topScreen, useScreen } from '@/platform/screens'
import { keepAsDraft, loadDraft, type TopicForm } from './drafts'

export const maxCount = 10

export function useTopicEditor({ keepsDrafts = false } = {}) {
  const screen = useScreen()
  const { title = '', content = '', imgs = [] } = loadDraft(decode(screen.query.draftKey)) ?? {}
  const form = reactive<TopicForm>({ title, content, imgs })
  const untouched = { title, content, imgs: [...imgs] }
  const kept = useKeptWriting({ form, untouched: () => untouched, isReady: () => true, isOneOfSeveral: true })
  if (keepsDrafts) {
    keepAsDraft(form)
    // Who has left finds it among the drafts, if it has a title. What may be published already asks first.
    const leave = () => form.title && topScreen.value !== screen && !isInDoubt(screen) && kept.forget()
    onPageEnd(leave)
    onUnload(leave)
  }
  /** The pictures of one pick join the article together, or not at all. */
  const arriving = ref<Tile[]>([])
  let arrival: Promise<void> | undefined

  async function upload(sources: string[]) {
    arriving.value = sources.map((source, id) => ({ id, source, url: '', state: 'uploading', progress: 0 }))
    const uploads = arriving.value.map(tile =>
      uploadTopicPicture({ fileUrl: tile.source }, done => tile.progress = done))
    form.imgs.push(...await told(Promise.all(uploads), '上传失败: 未知错误 ').finally(() => arriving.value = []))
    toast('图片上传成功', { icon: 'success' })
  }

  const selectImages = oneAtATime(async () => {
    const room = maxCount - form.imgs.length
    const picked = await chooseFiles({ multiple: room > 1 })
    if (!picked.length) return toast('选择图片失败')
    await (arrival = upload(picked.slice(0, room)))
  })

  async function deleteImage(at: number) {
    if (await showModal({ title: '提示', text: '确定要删除这张图片吗？' })) form.imgs.splice(at, 1)
  }

  /** Waits for pictures that are still on their way, and fails with them. */
  async function send() {
    if (arriving.value.length) await arrival
    await hotspotadd({ title: form.title, content: form.content, imgs: form.imgs })
    kept.forget()
  }

  return { form, arriving, selectImages, deleteImage, send }
}

export type TopicEditor = ReturnType<typeof useTopicEditor>
