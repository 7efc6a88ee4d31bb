import { computed, reactive, shallowRef } from 'vue'
import {
  type ConsultationMessage,
  type ConsultationPartner,
  type ConsultationSetup,
  seekquestion,
  seekquestiondetail,
  seekquestionlist,
  seekquestionmain,
} from '@/api/seek'
import type { Id } from '@/api/service'
import { unknown } from '@/composables/order'
import { useLoading } from '@/composables/record'
import { on } from '@/platform/events'
import { tell } from '@/platform/failures'
import { toast, whileLoading } from '@/platform/feedback'
import { NoReply } from '@/platform/request'
import { onUnload, topScreen, useScreen } from '@/platform/screens'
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
  const screen = useScreen()
  const live = reactive<ChatViewMessage[]>([])
  /** A clearing has found no reply: only the records tell whether the conversation still stands. */
  let isInDoubt = false
  /** Asked for once: each time the service starts another case. */
  const setup = shallowRef<ConsultationSetup>()
  const earlier = useLoading(async () => {
    setup.value ??= (await seekquestionmain(partner ? { ...partner, is_start: caseId ? 0 : 1 } : {})).data ?? {}
    const before = live.map(({ id }) => id)
    const rows = caseId ? (await seekquestiondetail({ case_id: caseId })).data?.data_list ?? [] : []
    await new Promise(resolve => setTimeout(resolve, delay))
    // A history that came only at the second try holds those too.
    if (caseId || isInDoubt && !await isOnRecord()) {
      // A question that never arrived is in no history, and perhaps nowhere else.
      const isMissing = ({ content, hasFailed }: ChatViewMessage) =>
        !isInDoubt && hasFailed && !rows.some(row => row.content === content)
      live.splice(0, live.length, ...live.filter(message => !before.includes(message.id) || isMissing(message)))
    }
    isInDoubt = false
    return rows.map(shown)
  })

  function isPartner(id?: Id, roleId?: Id) {
    const { to_user_info, role_id = partner?.role_id } = setup.value ?? {}
    const ids = [partner?.touser_id ?? '', to_user_info?.user_id].map(String)
    // No role comes as 0, as an empty text or not at all.
    return ids.includes(String(id)) && (Number(role_id) || 0) === (Number(roleId) || 0)
  }

  async function isOnRecord() {
    const asked = live.find(({ kind, hasFailed }) => kind === 'question' && !hasFailed)
    if (!asked) return true
    const { data } = await seekquestionlist({ search: asked.content, page: 1, page_size: 20 })
    return data?.data_list?.some(({ user_id, touser_id, role_id }) =>
      isPartner(user_id, role_id) || isPartner(touser_id, role_id))
  }

  /** Tells whether there was a question, once it is answered. */
  async function ask(content: string) {
    if (!content.trim()) return void toast('请输入内容', { duration: 2000 })
    // One that has failed and is asked again stands there once.
    const former = live.findIndex(message => message.hasFailed && message.content === content)
    if (former >= 0) live.splice(former, 1)
    const question = localMessage(content)
    live.push(question)
    const answer = seekquestion({ content, scene: partner?.scene, touser_id: partner?.touser_id ?? '' })
    const timer = setTimeout(() => {
      if (topScreen.value === screen) whileLoading(answer, '查询中...').catch(() => undefined)
    }, delay)
    const { data } = await answer.catch((failure: unknown) => {
      question.hasFailed = true
      // It may have been answered, and paid for.
      if (failure instanceof NoReply) tell(failure, unknown)
      throw failure
    }).finally(() => clearTimeout(timer))
    if (data) live.push({ ...shown(data), kind: 'answer', time: Date.now() })
    return true
  }

  onUnload(on('consultationCleared', cleared => {
    const { touser_id, role_id, isCertain } = cleared as ConsultationPartner & { isCertain?: boolean }
    if (!isPartner(touser_id, role_id)) return
    isInDoubt = !isCertain
    if (isInDoubt) return
    live.length = 0
    if (earlier.data) earlier.data = []
  }))

  return reactive({
    setup,
    isOpen: computed(() => !!earlier.data),
    failure: computed(() => earlier.failure),
    greeting: computed(() => {
      const content = setup.value?.to_user_info?.hi
      return content ? [{ id: 'hi', kind: 'greeting', content } satisfies ChatViewMessage] : []
    }),
    messages: computed(() => [...earlier.data ?? [], ...live]),
    ask,
  })
}
