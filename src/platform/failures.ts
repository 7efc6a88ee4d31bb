import type { App } from 'vue'

/** One handler for all failures that nobody has caught: reports them, but for those that the app expects. */
export function reportFailures(app: App, isExpected: (failure: unknown) => boolean) {
  app.config.errorHandler = failure => {
    if (!isExpected(failure)) console.error(failure)
  }
  addEventListener('unhandledrejection', event => {
    if (isExpected(event.reason)) event.preventDefault()
  })
}
