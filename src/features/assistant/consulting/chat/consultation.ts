import { computed, reactive, ref, shallowRef } from 'vue'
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
import { type Loading, useLoading } from '@/composables/record'
import { outcomeUnknown } from '@/composables/doubts'
import { on } from '@/platform/events'
import { Failure, tell } from '@/platform/failures'
import { toast, whileLoading } from '@/platform/feedback'
import { NoReply } from '@/platform/request'
import { onUnload, reloadScreens, topScreen, useScreen } from '@/platform/screens'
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

const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time))
/** In ms, between the phone's clock and the service's. */
const clocksDiffer = 60_000

/** One case at the service: its partner, what was said before, and the questions asked now. */
export function useConsultation({ partner, caseId, delay }: Opening) {
  const screen = useScreen()
  const openedAt = Date.now()
  const draft = ref('')
  /** What was said here, as long as the records that have come don't hold it. */
  const live = reactive<ChatViewMessage[]>([])
  /** What has found no reply. Only the records tell what has become of it. */
  let inDoubt: 'question' | 'clearing' | undefined
  /** Asked for once: each time the service starts another case. */
  const setup = shallowRef<ConsultationSetup>()
  const earlier: Loading<ChatViewMessage[]> = useLoading(async () => {
    setup.value ??= (await seekquestionmain(partner ? { ...partner, is_start: caseId ? 0 : 1 } : {})).data ?? {}
    // What gets into doubt while this is on its way is for the next load.
    const doubt = inDoubt
    const rows = caseId ? await recordsOf(caseId) : doubt ? await findRecords() : []
    await wait(delay)
    if (doubt === 'clearing' && !rows.length) live.length = 0
    if (inDoubt === doubt) inDoubt = undefined
    dropRecorded(rows.filter(({ id }) => !earlier.data?.some(known => known.id === id)))
    return rows
  })

  const recordsOf = async (case_id: Id) => ((await seekquestiondetail({ case_id })).data?.data_list ?? []).map(shown)

  /** The service doesn't name a new case: it is the latest in which the same was asked. */
  async function findRecords() {
    for (const { content, failure } of live.filter(({ kind }) => kind === 'question')) {
      // A whole question may be too long to search for.
      const { data } = await seekquestionlist({ search: [...content].slice(0, 50).join(''), page: 1, page_size: 20 })
      const found = Math.max(0, ...(data?.data_list ?? [])
        .filter(({ user_id, touser_id, role_id }) => isPartner(user_id, role_id) || isPartner(touser_id, role_id))
        .map(({ case_id }) => Number(case_id)))
      const rows = found ? await recordsOf(found) : []
      // What never arrived may also have been asked in an older conversation.
      if (!found || failure !== undefined && !rows.some(({ time = 0 }) => time > openedAt - clocksDiffer)) continue
      caseId = String(found)
      return rows
    }
    return []
  }

  function dropRecorded(rows: ChatViewMessage[]) {
    for (const message of [...live]) {
      const at = rows.findIndex(({ kind, id, content }) =>
        kind === message.kind && (kind === 'answer' ? String(id) === String(message.id) : content === message.content))
      if (at < 0) continue
      rows.splice(at, 1)
      live.splice(live.indexOf(message), 1)
    }
  }

  function isPartner(id?: Id, roleId?: Id) {
    const { to_user_info, role_id = partner?.role_id } = setup.value ?? {}
    const ids = [partner?.touser_id ?? '', to_user_info?.user_id].map(String)
    // No role comes as 0, as an empty text or not at all.
    return ids.includes(String(id)) && (Number(role_id) || 0) === (Number(roleId) || 0)
  }

  async function look() {
    inDoubt ??= 'question'
    await earlier.load()
  }

  /** An answer whose reply was lost comes with the records, perhaps only when it is written. */
  async function awaitAnswer(question: ChatViewMessage) {
    for (const pause of [0, 2000, 5000, 10_000, 20_000]) {
      await wait(pause)
      if (topScreen.value !== screen) continue
      await look()
      if (!live.includes(question) && earlier.data?.at(-1)?.kind === 'answer') return
    }
  }

  async function answerTo(content: string) {
    const answer = seekquestion({ content, scene: partner?.scene, touser_id: partner?.touser_id ?? '' })
    const timer = setTimeout(() => {
      if (topScreen.value === screen) whileLoading(answer, '查询中...').catch(() => undefined)
    }, delay)
    return answer.finally(() => {
      clearTimeout(timer)
      // It has cost credits, which she may be looking at by now.
      void reloadScreens(screen)
    })
  }

  function miss(question: ChatViewMessage, failure: Failure): never {
    question.failure = failure.isUnclear ? '可能未送达' : failure instanceof NoReply ? '未送达' : failure.message
    if (failure.isUnclear) {
      // It may have been answered, and paid for.
      tell(failure, outcomeUnknown)
      void awaitAnswer(question)
    } else {
      draft.value ||= question.content
    }
    throw failure
  }

  async function put(question: ChatViewMessage) {
    const { data } = await answerTo(question.content).catch((failure: Failure) => miss(question, failure))
    question.failure = undefined
    const isRecorded = earlier.data?.some(({ id }) => String(id) === String(data?.id))
    if (data && !isRecorded) live.push({ ...shown(data), kind: 'answer', time: Date.now() })
  }

  /** Unless it has arrived after all. */
  async function askAgain(question: ChatViewMessage) {
    if (draft.value === question.content) draft.value = ''
    question.failure = ''
    await look()
    if (earlier.hasFailed) miss(question, new Failure('连接已断开，请稍后再试'))
    if (!live.includes(question)) return
    live.push(...live.splice(live.indexOf(question), 1))
    await put(live.at(-1)!)
  }

  async function ask(content: string) {
    if (!content.trim()) return toast('请输入内容', { duration: 2000 })
    const former = live.find(({ failure, content: text }) => failure && text === content)
    if (former) return askAgain(former)
    draft.value = ''
    live.push(localMessage(content))
    await put(live.at(-1)!)
  }

  onUnload(on('consultationCleared', cleared => {
    const { touser_id, role_id, isCertain } = cleared as ConsultationPartner & { isCertain?: boolean }
    if (!isPartner(touser_id, role_id)) return
    if (!isCertain) return inDoubt = 'clearing'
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
    draft,
    ask,
    askAgain,
    forget: (question: ChatViewMessage) => live.splice(live.indexOf(question), 1),
  })
}
