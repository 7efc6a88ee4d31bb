import { computed, reactive } from 'vue'
import {
  type ConsultationMessage,
  type ConsultationPartner,
  seekquestion,
  seekquestiondetail,
  seekquestionmain,
} from '@/api/seek'
import { useLoading, useRecord } from '@/composables/record'
import { hideLoading, showLoading, toast } from '@/platform/feedback'
import { onLoad, onUnload } from '@/platform/screens'
import { type ChatViewMessage, localMessage } from './message'

interface Opening {
  /** None: the service's own assistant. */
  partner?: ConsultationPartner
  /** An earlier conversation to go on with. */
  caseId?: string
  /** How long the first messages, and the sign that an answer is awaited, are held back, in ms. */
  delay: number
}

const shown = ({ id, content, add_time, is_ai_reply, is_my, is_like, tips }: ConsultationMessage): ChatViewMessage =>
  ({ id, content, is_like, tips, kind: Number(is_ai_reply ?? is_my) ? 'answer' : 'question', time: Number(add_time) * 1000 })

/** One case at the service: its partner, what was said before, and the questions asked now. */
export function useConsultation({ partner, caseId, delay }: Opening) {
  const live = reactive<ChatViewMessage[]>([])
  const timers = new Set<ReturnType<typeof setTimeout>>()
  onUnload(() => {
    timers.forEach(clearTimeout)
    hideLoading()
  })

  function afterDelay(run: () => void) {
    const timer = delay ? setTimeout(run, delay) : void run()
    if (timer) timers.add(timer)
    return timer
  }

  const setup = useRecord(() => seekquestionmain(partner ? { ...partner, is_start: caseId ? 0 : 1 } : {}))
  const earlier = useLoading(async () => {
    const askedMeanwhile = live.length
    const rows = caseId ? (await seekquestiondetail({ case_id: caseId })).data?.data_list ?? [] : []
    await new Promise<void>(afterDelay)
    // A history that came only at the second try holds those too.
    if (caseId) live.splice(0, askedMeanwhile)
    return rows.map(shown)
  })

  async function open() {
    if (!setup.data) await setup.load()
    if (setup.data) await earlier.load()
  }
  onLoad(open)

  /** Tells whether there was a question, once it is answered. */
  async function ask(content: string) {
    if (!content.trim()) return void toast('请输入内容', { duration: 2000 })
    live.push(localMessage(content))
    const timer = afterDelay(() => showLoading('查询中...'))
    const { data } = await seekquestion({ content, scene: partner?.scene, touser_id: partner?.touser_id ?? '' }).finally(() => {
      clearTimeout(timer)
      hideLoading()
    })
    if (data) live.push({ ...shown(data), kind: 'answer', time: Date.now() })
    return true
  }

  return reactive({
    setup: computed(() => setup.data),
    isOpen: computed(() => !!earlier.data),
    hasFailed: computed(() => setup.hasFailed || earlier.hasFailed),
    greeting: computed(() => {
      const content = setup.data?.to_user_info?.hi
      return content ? [{ id: 'hi', kind: 'greeting', content } satisfies ChatViewMessage] : []
    }),
    messages: computed(() => [...earlier.data ?? [], ...live]),
    open,
    ask,
  })
}
