/*
 * Taps orders on screens that `onScreen` makes, under fake timers, and checks when a repeat is
 * asked about, when it is turned down and when the balance loads anew. The doubt about an
 * unanswered order lies in storage, which is emptied before each test, while the order under way
 * is a variable of `order.ts` that nothing here resets. A test must therefore let its orders end
 * or be freed, or those of the next are turned down. The waits follow `order.ts`: 5 s free the
 * button, 300 s end the wait for a provider, and eight asks over 7 s look for the booking.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { hideToast, notice, questions } from '@/platform/feedback'
import { NoReply, Offline, request } from '@/platform/request'
import { store, stored } from '@/platform/storage'
import { beginTurn } from '@/store/member'
import { atProvider, isOrderWanted, untilChanged, untilShown, useOrder } from './order'
import { useLoading } from './record'
import { useSubmit } from './submit'
import { heldCalls, onScreen, settle } from '../../tests/on-screen'

beforeEach(() => {
  vi.useFakeTimers()
  hideToast()
  localStorage.clear()
  store('token', 'hers')
})

const silence = () => Promise.reject(new NoReply('请求失败'))
const question = () => questions.modals[0]

/** A screen with a balance and a button that moves money. */
function openWallet(
  withdraw: () => Promise<unknown>,
  { loadBalance = vi.fn(() => Promise.resolve('1.00')), isRestored = false } = {},
) {
  const screen = onScreen(() => {
    // Opening the screen loads the balance once, so the tests count reloads from one, not from
    // zero.
    const balance = useLoading(loadBalance)
    return { balance, order: useOrder(withdraw) }
  }, undefined, { isRestored })
  return { ...screen.made, close: screen.close, loadBalance }
}

test('a silence is no refusal: the balance comes anew, and the same goes out again only on the member\'s word', async () => {
  const { call: loadBalance, calls } = heldCalls<string>()
  const withdraw = vi.fn(silence)
  const { order, close } = openWallet(withdraw, { loadBalance: vi.fn(loadBalance) })
  await calls[0]!.answer('1.00')

  // The failure becomes the value of `first`, so the rejection is handled from the start and can
  // be looked at after the reload is answered.
  const first = order().catch((failure: unknown) => failure)
  await settle()
  // The second call is the reload that the silence sets off. The order stays busy until that load
  // is answered, and only then rejects with the `NoReply`.
  expect([notice.value?.text, calls.length, order.busy]).toEqual(['结果未知', 2, true])
  await calls[1]!.answer('0.00')
  expect(await first).toBeInstanceOf(NoReply)

  void order()
  await settle()
  expect([question()?.text, withdraw.mock.calls.length]).toEqual(['上一次可能已经成功，仍要再次提交吗？', 1])
  question()!.answer(false)
  await settle()
  close()

  const again = openWallet(withdraw)
  const second = again.order().catch((failure: unknown) => failure)
  await settle()
  question()!.answer(true)
  await second
  // The "no" sent nothing and the "yes" sent one, which makes two with the first try. The second
  // question came on a newly opened screen, so the doubt outlives the screen it arose on.
  expect(withdraw).toHaveBeenCalledTimes(2)
})

test.each([
  ['without a network', true, () => Promise.reject(new Offline('没有网络'))],
  ['with a field missing', true, () => Promise.resolve()],
  ['and is refused', true, () => Promise.reject(new Error('余额不足'))],
  ['and succeeds', false, () => request({ url: '/withdraw' })],
])('who wants to send the same once more %s is asked on her next visit: %s', async (_, isAsked, again) => {
  vi.stubGlobal('fetch', async () => Response.json({}))
  // The first try is silent, and the later ones do what the row says. Of these rows only the one
  // that gets a reply to a request settles the doubt; resolving without having asked the service
  // leaves it.
  const withdraw = vi.fn<() => Promise<unknown>>(again).mockImplementationOnce(silence)
  const { order, close } = openWallet(withdraw)
  await order().catch(() => undefined)
  await vi.advanceTimersByTimeAsync(10)
  const second = order().catch(() => undefined)
  await settle()
  question()!.answer(true)
  await second
  close()
  void openWallet(withdraw).order().catch(() => undefined)
  await settle()
  expect(!!question()).toBe(isAsked)
})

test('what was not even sent goes out without a question', async () => {
  const withdraw = vi.fn().mockRejectedValueOnce(new Offline('没有网络'))
  const { order } = openWallet(withdraw)
  await order().catch(() => undefined)
  expect(notice.value?.text).toBe('没有网络，没有提交')
  // Nobody answers a question in this test, so this line would hang if one were asked.
  await order()
  expect(withdraw).toHaveBeenCalledTimes(2)
})

test('who starts the app anew while an order is under way reads that its outcome is unknown, and is asked', async () => {
  const { call: withdraw, calls } = heldCalls<void>()
  const { order, close } = openWallet(withdraw)
  void order()
  await settle()
  // The entry is copied while the order is under way, because the answer takes the doubt away
  // again. Put back further down, it leaves storage as it is when the app ends before the reply.
  const left = stored('doubt_/pages/test')
  // The order has to end here: while it is under way, the tap on the restored screen would be
  // turned down instead of asked about.
  await calls[0]!.answer()
  close()
  openWallet(withdraw, { isRestored: true })
  expect(notice.value).toBeUndefined()

  store('doubt_/pages/test', left!)
  const restored = openWallet(withdraw, { isRestored: true })
  expect(notice.value?.text).toBe('结果未知')
  void restored.order()
  await settle()
  expect(question()).toBeTruthy()
})

test('another failure is one, and leaves the button free', async () => {
  const { order, loadBalance } = openWallet(() => Promise.reject(new Error('余额不足')))
  await expect(order()).rejects.toThrow('余额不足')
  // The one load is that of the opening. A refusal is a clear answer, so nothing is loaded anew as
  // it is after a silence.
  expect([order.busy, loadBalance.mock.calls.length]).toEqual([false, 1])
})

test('one order at a time, also on a screen that was left and opened again', async () => {
  vi.stubGlobal('fetch', async () => Response.json({}))
  const { call, calls } = heldCalls<void>()
  // The request ends by itself through the stubbed `fetch`, while the returned promise stays open
  // until the test answers it. That keeps the order under way for as long as the test needs.
  const withdraw = () => (void request({ url: '/withdraw' }), call())
  const left = openWallet(withdraw)
  void left.order()
  await settle()
  expect(isOrderWanted()).toBe(true)
  left.close()

  const again = openWallet(withdraw)
  // The new screen is another object than the one the order was made on, so `current.screen` isn't
  // the top screen, though both look the same.
  expect(isOrderWanted()).toBe(false)
  await again.order()
  expect([notice.value?.text, calls.length]).toEqual(['上一笔还在处理，请稍候', 1])

  await calls[0]!.answer()
  // One load is the opening's. The other comes from the order of the closed screen, whose success
  // reloads the screen that is open now.
  expect(again.loadBalance).toHaveBeenCalledTimes(2)
  void again.order()
  await settle()
  expect(calls).toHaveLength(2)
  await calls[1]!.answer()
})

test('a provider that never answers holds up nothing, and the same goes out again only on the member\'s word', async () => {
  const ask = vi.fn(() => atProvider(new Promise(() => undefined)))
  const { made: pay } = onScreen(() => useOrder(ask, { isHarmlessAtFirst: true }))
  const paid = pay()
  // 4000 ms fall short of the 5000 after which `atProvider` frees the button, so the second tap
  // does nothing and asks nothing. The next 1000 reach them, and `paid` resolves though the
  // provider is still silent.
  await vi.advanceTimersByTimeAsync(4000)
  await pay()
  expect([pay.busy, question()]).toEqual([true, undefined])
  await vi.advanceTimersByTimeAsync(1000)
  await paid
  void pay()
  await settle()
  expect([!!question(), ask.mock.calls.length]).toEqual([true, 1])
  question()!.answer(false)

  // Once freed, the payment no longer counts as under way, so an order on another screen goes out
  // at once.
  const withdraw = vi.fn(() => Promise.resolve())
  await onScreen(() => useOrder(withdraw), undefined, { shownUrl: '/pages/other' }).made()
  expect(withdraw).toHaveBeenCalledOnce()
  // 4000 + 1000 + 295 000 ms make the 300 000 of `patience`; the silence is told as an unknown
  // outcome only then.
  await vi.advanceTimersByTimeAsync(295_000)
  expect(notice.value?.text).toBe('结果未知')
})

test('the end of one sending leaves the doubt about the next, though both read the same', async () => {
  const { call: withdraw, calls } = heldCalls<void>()
  const left = openWallet(withdraw)
  void left.order()
  await settle()
  left.close()
  await vi.advanceTimersByTimeAsync(10)
  // `useSubmit` alone is used here, since `useOrder` would turn the second sending down while the
  // first is under way.
  const { made: send } = onScreen(() => useSubmit(silence))
  const second = send().catch(() => undefined)
  await settle()
  question()!.answer(true)
  await second
  // Ends the first sending alone. The repeat had no reply, so its own doubt has to stay.
  await calls[0]!.answer()
  void send()
  await settle()
  expect(question()).toBeTruthy()
})

test('a payment shows once it is booked, also after another change, and two that are booked at once are both told of', async () => {
  const { loadBalance } = openWallet(vi.fn())
  const shown = loadBalance.mock.calls.length
  let balance = 0
  const ask = async () => balance
  void untilChanged(balance, ask)
  void untilChanged(balance, ask)
  // The asks at 0 and 1 s still find 0. The one at 2 s finds 180, and each of the two watchers
  // reloads the screens, which makes two loads.
  await vi.advanceTimersByTimeAsync(1000)
  balance = 180
  await vi.advanceTimersByTimeAsync(9000)
  expect([notice.value, loadBalance.mock.calls.length - shown]).toEqual([undefined, 2])
  // With `showsMore` both watchers go on after the first change. Their asks at 9 s are past, so
  // those at 7 + 2 + 5 = 14 s find 300 and add two loads, four in all.
  balance = 300
  await vi.advanceTimersByTimeAsync(300_000)
  expect(loadBalance.mock.calls.length - shown).toBe(4)
})

test('where the balance wasn\'t known before, its first answer shows the payment', async () => {
  const { loadBalance } = openWallet(vi.fn())
  // The first ask has no pause, and 180 differs from undefined, so it counts as the change.
  // Otherwise the toast would have come at 7 s, within the 8 s waited below.
  void untilChanged(undefined, async () => 180)
  await vi.advanceTimersByTimeAsync(8000)
  expect([notice.value, loadBalance.mock.calls.length]).toEqual([undefined, 2])
})

test('a late answer ends the doubt about its own payment, and the next tap waits until that is booked', async () => {
  const { call, calls } = heldCalls<string>()
  const isShown = vi.fn(() => Promise.resolve(false))
  const buy = (name: string) => onScreen(() => useOrder(async () => {
    await atProvider(call())
    return untilShown(isShown)
  }, { about: name, isHarmlessAtFirst: true })).made
  const [first, second] = [buy('first'), buy('second')]
  // Each payment needs its 5 s before the next tap, as the second would be turned down while the
  // first is under way.
  for (const pay of [first, second]) {
    void pay().catch(() => undefined)
    await vi.advanceTimersByTimeAsync(5000)
  }
  await calls[0]!.answer('paid')
  // The provider's answer makes the first order the one under way again until `isShown` gives
  // true, so this tap is turned down rather than asked about.
  void first()
  await settle()
  expect([notice.value?.text, question()]).toEqual(['上一笔还在处理，请稍候', undefined])
  isShown.mockResolvedValue(true)
  await vi.advanceTimersByTimeAsync(10_000)
  void second()
  await settle()
  expect(question()).toBeTruthy()
  question()!.answer(false)
  await settle()
  void first()
  await vi.advanceTimersByTimeAsync(5000)
  expect(question()).toBeUndefined()
})

test('a payment that was repeated and given up settles nothing, nor does one the others', async () => {
  vi.stubGlobal('fetch', async () => Response.json({}))
  const { call, calls } = heldCalls<string>()
  const { made: pay } = onScreen(() => useOrder<[number]>(async () => {
    await request({ url: '/order' })
    return atProvider(call())
  }, { isHarmlessAtFirst: true }))
  // Tells whether a tap with this amount was questioned, and agrees if it was, so each use adds
  // one entry to `calls`. The 5 s then free the button for the next use.
  const isAsked = async (amount: number) => {
    void pay(amount).catch(() => undefined)
    await settle()
    const asked = question()
    asked?.answer(true)
    await vi.advanceTimersByTimeAsync(5000)
    return !!asked
  }
  expect([await isAsked(12), await isAsked(6), await isAsked(12)]).toEqual([false, false, true])
  // `calls[2]` is the repeat of 12. Its failure ends only its own doubt: the first 12, in
  // `calls[0]`, is still unanswered, so 12 is asked about again.
  await calls[2]!.answer('failed')
  await vi.advanceTimersByTimeAsync(100)
  expect([await isAsked(12), await isAsked(12), await isAsked(6)]).toEqual([true, true, true])
  // `calls[5]` is the second 6, after 12, 6, 12, 12 and 12. Once paid, it also settles the first
  // 6, which never had an answer, and leaves 12 in doubt.
  await calls[5]!.answer('paid')
  await vi.advanceTimersByTimeAsync(100)
  expect([await isAsked(6), await isAsked(12)]).toEqual([false, true])
})

// With `isHarmlessAtFirst` a silence leaves a doubt only from `atProvider` on, which is where the
// payment is put at stake.
test.each([
  ['before its provider is asked', silence, '请求失败', false],
  ['at its provider', () => atProvider(silence()), '结果未知', true],
])('a silence %s', async (_, pay, told, isAsked) => {
  const { made, screen } = onScreen(() => useOrder(pay, { isHarmlessAtFirst: true }))
  const first = made().catch(() => undefined)
  await vi.advanceTimersByTimeAsync(100)
  expect([notice.value?.text, screen.isResting]).toEqual([told, undefined])
  await first
  void made().catch(() => undefined)
  await settle()
  expect(!!question()).toBe(isAsked)
})

const openSheet = (isShown: () => Promise<boolean>) =>
  onScreen(() => useOrder(async () => {
    await atProvider(Promise.resolve())
    return untilShown(isShown)
  }, { about: 'order 1', isHarmlessAtFirst: true }))

test.each([
  ['in time', 3, undefined],
  ['late', 10, '已付款，稍后生效'],
])('a payment that is booked %s shows on the screen beneath, though its own has closed', async (_, asked, told) => {
  const { loadBalance } = openWallet(vi.fn())
  // A failed ask counts as not booked yet. The mock's count includes the call it is in, so 3 gives
  // true at 2 s, and 10 at 7 + 2 + 5 = 14 s.
  const isShown = vi.fn(() => isShown.mock.calls.length < asked ? silence() : Promise.resolve(true))
  const { made: pay, close } = openSheet(isShown)
  void pay()
  // Stops 1 ms before the third ask, so the paying screen is gone when the booking is found. The
  // 5001 ms below lead to the eighth ask at 7 s, after which the toast comes if nothing is booked.
  await vi.advanceTimersByTimeAsync(1999)
  close()
  await vi.advanceTimersByTimeAsync(5001)
  expect(notice.value?.text).toBe(told)
  await vi.advanceTimersByTimeAsync(300_000)
  expect([isShown.mock.calls.length, loadBalance.mock.calls.length]).toEqual([asked, 2])
})

test('a repeat that is booked late settles the first try, too, and nothing of a member who has left', async () => {
  let isBooked = false
  const { call, calls } = heldCalls<void>()
  const { made: pay } = onScreen(() => useOrder(async () => {
    await atProvider(call())
    return untilShown(async () => isBooked)
  }, { isHarmlessAtFirst: true }))
  const isAsked = async () => {
    void pay()
    await settle()
    const asked = question()
    asked?.answer(true)
    await vi.advanceTimersByTimeAsync(5000)
    return !!asked
  }
  expect([await isAsked(), await isAsked()]).toEqual([false, true])
  // The repeat is answered but isn't booked in the eight asks up to 7 s, so its order ends in
  // doubt. The ask at 9 s finds it booked and settles both tries, though `calls[0]` stays
  // unanswered.
  await calls[1]!.answer()
  await vi.advanceTimersByTimeAsync(8000)
  isBooked = true
  await vi.advanceTimersByTimeAsync(20_000)
  expect(await isAsked()).toBe(false)
  beginTurn()
  // This payment went out before the new turn, so its answer settles nothing now, although
  // `isBooked` is true.
  await calls[2]!.answer()
  await vi.advanceTimersByTimeAsync(100)
  expect(await isAsked()).toBe(true)
})

test('what is paid for and not booked yet is paid again only on the member\'s word, also from another screen', async () => {
  const isShown = () => Promise.resolve(false)
  const { made: pay, close } = openSheet(isShown)
  void pay()
  // After seven pauses of 1 s `untilShown` gives false and the order ends. Before that, the tap on
  // the second screen would be turned down, not asked about.
  await vi.advanceTimersByTimeAsync(7000)
  expect(question()).toBeUndefined()
  close()
  void openSheet(isShown).made()
  await settle()
  expect(question()).toBeTruthy()
})

test('the next member is asked for no payment of the last one', async () => {
  const isShown = vi.fn(() => Promise.resolve(false))
  void untilShown(isShown)
  // Lets the first ask go out, which has no pause. The turn is compared after each pause, so the
  // change ends the asking at one call and without a toast.
  await vi.advanceTimersByTimeAsync(0)
  beginTurn()
  await vi.advanceTimersByTimeAsync(300_000)
  expect([isShown.mock.calls.length, notice.value]).toEqual([1, undefined])
})
