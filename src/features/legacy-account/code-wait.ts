/** The minute between two SMS codes. It is kept in storage, so that it holds when the screen is opened again. */
import { store, stored } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    /** When the older sign-in last had a code sent, in ms of a whole second. */
    countDown: number
    /** The same for the screens that bind and change the number. */
    verificationCodeTime: number
  }
}

type Key = 'countDown' | 'verificationCodeTime'

export const waitLength = 60
const thisSecond = () => Math.floor(Date.now() / 1000) * 1000

export const startWait = (key: Key) => store(key, thisSecond())

/** 0 when no wait runs; also where the phone's clock has been set back. */
export function secondsLeft(key: Key) {
  const passed = Math.floor((thisSecond() - (stored(key) ?? 0)) / 1000)
  return passed >= 0 && passed < waitLength ? waitLength - passed : 0
}
