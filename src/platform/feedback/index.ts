/** What the app tells and asks the member. Toasts are heard anywhere; a mask or a question belongs to its screen. */
import { computed, shallowReactive, shallowRef, watch } from 'vue'
import { type Screen, stack, topScreen } from '../screens/stack'

export interface Toast {
  text: string
  icon?: 'success' | 'error' | 'loading'
  /** Takes every touch while it shows. */
  mask?: boolean
}

export interface Modal {
  title?: string
  text: string
  confirmText?: string
  /** An empty text leaves the button out. */
  cancelText?: string
}

export interface ActionSheet {
  title?: string
  items: string[]
}

// Toast and loading indicator share one slot: a failure's toast ends an indicator that nobody took away.
const shown = shallowRef<Toast & { screen?: Screen }>()
export const notice = computed(() =>
  shown.value?.icon === 'loading' && shown.value.screen !== topScreen.value ? undefined : shown.value)
let timer: ReturnType<typeof setTimeout> | undefined

function show(toast: typeof shown.value) {
  clearTimeout(timer)
  shown.value = toast
}

/** Shows a text for some milliseconds. */
export function toast(text = '', { duration = 1500, ...look }: Omit<Toast, 'text'> & { duration?: number } = {}) {
  if (!text) return hideLoading()
  show({ text, ...look })
  timer = setTimeout(hideToast, duration)
}

export const showLoading = (text = '加载中', mask = true) =>
  show({ text, mask, icon: 'loading', screen: topScreen.value })
export const hideToast = () => show(undefined)
export function hideLoading() {
  if (shown.value?.icon === 'loading') hideToast()
}

/** Shows the indicator until the call has ended, unless something else has taken its place. */
export async function whileLoading<T>(call: Promise<T>, text?: string, mask?: boolean) {
  showLoading(text, mask)
  const own = shown.value
  return call.finally(() => own === shown.value && hideToast())
}

/** The taps that are being answered, each with its screen: some never are, such as by a payment provider. */
const taps = shallowReactive(new Set<{ screen?: Screen }>())
export const isWaiting = computed(() => [...taps].some(({ screen }) => screen === topScreen.value))

export async function whileWaiting<T>(answer: Promise<T>) {
  const tap = { screen: topScreen.value }
  taps.add(tap)
  return answer.finally(() => taps.delete(tap))
}

type Asked<T, Answer> = T & { id: number, screen?: Screen, answer: (answer?: Answer) => void }
export const questions = {
  modals: shallowReactive<Asked<Modal, boolean>[]>([]),
  sheets: shallowReactive<Asked<ActionSheet, number>[]>([]),
}

/** The next question of the screen in sight. */
export const nextOf = <T extends { screen?: Screen }>(waiting: T[]) =>
  waiting.find(({ screen }) => !screen || screen === topScreen.value)

let asked = 0
/** Who has left a screen has nothing more to say to it. */
async function ask<T, Answer>(waiting: Asked<T, Answer>[], question: T, screen = topScreen.value) {
  if (screen && !stack.includes(screen)) return
  return new Promise<Answer | undefined>(resolve => {
    const id = asked++
    waiting.push({ ...question, id, screen, answer(answer) {
      waiting.splice(waiting.findIndex(one => one.id === id), 1)
      resolve(answer)
    } })
  })
}

watch(() => [...stack], open => {
  for (const { screen, answer } of [...questions.modals, ...questions.sheets]) {
    if (screen && !open.includes(screen)) answer()
  }
})

/**
 * Asks the member: true on the confirm button, false on the other, nothing after a step back, which leaves all as it
 * is. Several wait for each other, and for their screen: name it where the question follows a reply.
 */
export const showModal = (modal: Modal, screen?: Screen) => ask(questions.modals, modal, screen)
/** The index of the chosen item, or -1. */
export const showActionSheet = async (items: string[], title?: string) =>
  await ask<ActionSheet, number>(questions.sheets, { items, title }) ?? -1
