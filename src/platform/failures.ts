/** Failures that a member can understand, and the one handler of those that nobody has caught. */
import type { App } from 'vue'
import { toast } from './feedback'

/** Its message is fit for the member. */
export class Failure extends Error {
  /** The member knows already, or has no need to. */
  isTold = false
  /** It says all: no screen has better words for it. */
  isPlain = false
  /** What was asked for may have happened all the same. */
  isUnclear = false
}

/** Tells a failure once, however many places it passes. */
export function tell(failure: Failure, text = failure.message) {
  if (!failure.isTold) toast(failure.isPlain ? failure.message : text, { duration: 2000 })
  failure.isTold = true
}

/** A call whose failure is told in words of the screen's own. It fails all the same. */
export const told = <Reply>(call: Promise<Reply>, text: string) => call.catch((failure: unknown) => {
  if (failure instanceof Failure) tell(failure, text)
  throw failure
})

/** What a tap has begun and nobody has caught is told to the member; what no one expected is reported. */
export function answerFailures(app: App) {
  const answer = (failure: unknown) => failure instanceof Failure ? tell(failure) : console.error(failure)
  app.config.errorHandler = answer
  addEventListener('unhandledrejection', event => {
    if (!(event.reason instanceof Failure)) return
    event.preventDefault()
    answer(event.reason)
  })
}
