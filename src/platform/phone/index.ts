import { browserPhone } from './browser'
import type { Phone } from './types'

export type * from './types'

declare global {
  /** A phone shell that runs the app puts its own driver here before the app starts. */
  var veldraPhone: Phone | undefined
}

export let phone: Phone = globalThis.veldraPhone ?? browserPhone
export const usePhone = (driver: Phone) => void (phone = driver)
