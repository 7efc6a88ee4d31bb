/** Messages of the app as a whole: they outlive the screen that raised them. */
import { reactive, shallowRef } from 'vue'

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
export const notice = shallowRef<Toast>()
let timer: ReturnType<typeof setTimeout> | undefined

function show(toast: Toast | undefined) {
  clearTimeout(timer)
  notice.value = toast
}

/** Shows a text for some milliseconds. */
export function toast(text: string, { duration = 1500, ...look }: Omit<Toast, 'text'> & { duration?: number } = {}) {
  show({ text, ...look })
  timer = setTimeout(hideToast, duration)
}

export const showLoading = (text = '加载中', mask = true) => show({ text, mask, icon: 'loading' })
export const hideToast = () => show(undefined)
export function hideLoading() {
  if (notice.value?.icon === 'loading') hideToast()
}

type Asked<T, Answer> = T & { id: number, answer: (answer: Answer) => void }
export const questions = reactive({
  modals: [] as Asked<Modal, boolean>[],
  sheets: [] as Asked<ActionSheet, number>[],
})

let asked = 0
function ask<T, Answer>(waiting: Asked<T, Answer>[], question: T) {
  return new Promise<Answer>(resolve => {
    waiting.push({ ...question, id: asked++, answer: answer => (waiting.shift(), resolve(answer)) })
  })
}

/** Asks the member; true on the confirm button. Several wait for each other. */
export const showModal = (modal: Modal) => ask(questions.modals, modal)
/** The index of the chosen item, or -1. */
export const showActionSheet = (items: string[], title?: string) =>
  ask<ActionSheet, number>(questions.sheets, { items, title })
