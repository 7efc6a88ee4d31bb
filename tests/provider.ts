import type { App } from './app'

/** The payment provider takes the money, and tells the service only with the function that this gives. */
export async function delayNotice(app: App) {
  await app.answer('payment/confirm', {})
  return () => app.call('payment?s=payment/confirm', { id: app.sent('payment/confirm').at(-1)!.id })
}
