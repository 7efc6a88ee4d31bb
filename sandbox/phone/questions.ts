/** What the phone shows over the app: its questions to the person at the screen, and text messages. */
import { shallowRef } from 'vue'

export interface Choice {
  label: string
  picture?: string
}

export interface Question {
  /** Which part of the phone asks. */
  from: '微信' | '微信支付' | '支付宝' | '系统' | '相机' | '浏览器'
  title: string
  text?: string
  amount?: string
  /** What is shared. */
  card?: { title: string, text: string, picture: string }
  /** Something to type, with examples to choose from. */
  field?: { label: string, examples: { name: string, text: string }[] }
  choices: Choice[]
  refusal?: string
}

export interface Answer {
  choice: string
  text: string
}

interface Asked extends Question {
  answer: (answer: Answer) => void
  refuse: () => void
}

export const question = shallowRef<Asked>()

/** Rejects when the person refuses, in the way a browser tells it. */
export const ask = (asked: Question) => new Promise<Answer>((resolve, reject) => {
  question.value?.refuse()
  const close = () => void (question.value = undefined)
  question.value = {
    ...asked,
    answer: answer => (close(), resolve(answer)),
    refuse: () => (close(), reject(new DOMException('已取消', 'AbortError'))),
  }
})

export const textMessage = shallowRef('')
let timer: ReturnType<typeof setTimeout> | undefined

export function receive(text: string) {
  clearTimeout(timer)
  textMessage.value = text
  timer = setTimeout(() => textMessage.value = '', text ? 8000 : 0)
}

export const hasQuit = shallowRef(false)
