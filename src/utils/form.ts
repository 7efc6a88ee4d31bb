import { toast } from '@/platform/feedback'
import { stack, topScreen } from '@/platform/screens'

type Look = Parameters<typeof toast>[1]

/** Tells how something ended and takes the next step a moment later, unless the member has left the screen by then. */
export async function finishWith(text: string, delay: number, step: () => unknown, look: Look = {}) {
  const screen = topScreen.value
  toast(text, { duration: delay, ...look })
  await new Promise(resolve => setTimeout(resolve, delay))
  if (!screen || stack.includes(screen)) await step()
}

export type Fault = [isFault: boolean, text: string]

/** Shows the first fault of a form, in the form's order; true when there is none. */
export function isComplete(faults: Fault[], duration = 3000) {
  const fault = faults.find(([isFault]) => isFault)
  if (fault) toast(fault[1], { duration })
  return !fault
}

/** The faults of a phone number, for `isComplete`. */
export const phoneFaults = (number: string): Fault[] => [
  [!number, '请输入手机号码'],
  [number.length !== 11, '请输入正确的手机号码'],
]
