import type { App } from 'vue'
import { ServiceFailure } from '@/api/service'
import { NoReply } from '@/platform/request'

/** Failed calls have been told already, or leave the screen as it is; anything else is a fault of the app. */
const isExpected = (failure: unknown) => failure instanceof ServiceFailure || failure instanceof NoReply

export function reportFailures(app: App) {
  app.config.errorHandler = failure => {
    if (!isExpected(failure)) console.error(failure)
  }
  addEventListener('unhandledrejection', event => {
    if (isExpected(event.reason)) event.preventDefault()
  })
}
