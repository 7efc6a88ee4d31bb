/**
 * The road of an order, from the tap to the service. `useSubmit` joins the pieces:
 * 1. `oneAtATime` takes the tap, and no other until all is done.
 * 2. `useOrder` turns it down while another order is under way, on whichever screen.
 * 3. `useDoubts` asks first where the same has had no reply before, and notes it if this has none either.
 * 4. `useSubmit` waits for the uploads, makes the call, has the other screens load anew and leaves this one.
 */
import { toast } from '@/platform/feedback'
import { NoReply } from '@/platform/request'
import { reloadScreens, type Screen, topScreen, useScreen } from '@/platform/screens'
import { currentTurn } from '@/store/member'
import { putAtStake } from './doubts'
import { type Finish, type Sending, useSubmit } from './submit'

/** The order under way in the whole app, the screen that it was made on, and what lets its button go. */
let current: { screen: Screen, free: () => void } | undefined

/** False once the member has gone elsewhere: nobody may ask her to pay any more, and the order stays unpaid. */
export const isOrderWanted = () => !current || current.screen === topScreen.value

/** In ms: until a provider's silence tells nothing, and until its sheet has come up for sure. */
const patience = 300_000
const opening = 5000

/** Ends the doubt about the payment that its provider has answered last. */
let endDoubt: ReturnType<typeof putAtStake>

/**
 * Waits for a payment provider, which may never answer: then the outcome is unknown, as after any silence. Nothing else
 * waits so long, as who taps the app again has closed the provider's sheet. The same then asks first.
 */
export async function atProvider<T>(payment: Promise<T>) {
  const end = putAtStake()
  const own = current
  const freeing = setTimeout(() => {
    own?.free()
    if (current === own) current = undefined
  }, opening)
  let timer: ReturnType<typeof setTimeout> | undefined
  const silence = new Promise<never>((_, reject) => timer = setTimeout(() => reject(new NoReply('请求失败')), patience))
  try {
    const outcome = await Promise.race([payment, silence])
    if (outcome === 'failed') end?.()
    return outcome
  } finally {
    clearTimeout(timer)
    clearTimeout(freeing)
    // Until it is booked, nothing else is ordered.
    current ??= own
    endDoubt = end
  }
}

export const obstacle = () => current && '上一笔还在处理，请稍候'

/**
 * As `useSubmit`, for what moves money or points: one order at a time in the whole app. Where only a payment provider
 * moves the money, the order `isHarmlessAtFirst`.
 */
export function useOrder<Args extends unknown[]>(
  send: (finish: Finish, ...args: Args) => Promise<unknown>,
  sending?: Pick<Sending, 'about' | 'isHarmlessAtFirst' | 'isKept' | 'records'>,
) {
  const screen = useScreen()
  let isFree: Promise<void>
  return useSubmit(async (finish, ...args: Args) => {
    let own: typeof current
    isFree = new Promise(free => own = current = { screen, free })
    try {
      return await send(finish, ...args)
    } finally {
      if (current === own) current = undefined
    }
  }, { ...sending, obstacle, isFree: () => isFree })
}

/**
 * After a payment, of which the provider may tell the service a little later: asks until it shows what was paid for.
 * Then all screens load anew. The order is under way for the first moments, so that nothing is paid twice. This gives
 * false where it isn't booked by then, and looks on for some minutes. An order that gives this false on stays in doubt.
 */
export async function untilShown(isShown: () => Promise<boolean>, otherwise = '已付款，稍后生效', showsMore = false) {
  const turn = currentTurn()
  const end = endDoubt
  endDoubt = undefined
  /** The pauses are in seconds. */
  async function isBooked(...pauses: number[]) {
    let isSo = false
    for (const pause of pauses) {
      await new Promise(resolve => setTimeout(resolve, pause * 1000))
      if (currentTurn() !== turn) return isSo
      if (!await isShown().catch(() => false)) continue
      end?.(true)
      await reloadScreens()
      isSo = true
      if (!showsMore) break
    }
    return isSo
  }
  const isSoon = await isBooked(0, 1, 1, 1, 1, 1, 1, 1)
  if (isSoon && !showsMore) return true
  if (!isSoon && currentTurn() === turn) toast(otherwise)
  void isBooked(2, 5, 10, 20, 40, 80, 160)
  return isSoon
}

/**
 * As `untilShown`, for a balance. What changes it first may be something else, such as an earlier payment. Where it
 * wasn't known before, the first answer may have the new one already.
 */
export function untilChanged(before: unknown, ask: () => Promise<unknown>) {
  let known = before
  return untilShown(async () => {
    const last = known
    known = await ask()
    return last !== known
  }, undefined, true)
}
