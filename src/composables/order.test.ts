import { beforeEach, expect, test, vi } from 'vitest'
import { hideToast, notice } from '@/platform/feedback'
import { NoReply } from '@/platform/request'
import { store, stored } from '@/platform/storage'
import { handOver, isOrderWanted, untilShown, useOrder } from './order'
import { useLoading } from './record'
import { heldCalls, onScreen, settle } from '../../tests/on-screen'

beforeEach(() => {
  vi.useFakeTimers()
  hideToast()
})

const silence = () => Promise.reject(new NoReply('请求失败'))

/** A screen with a balance and a button that moves money. */
function openWallet(withdraw: () => Promise<unknown>, loadBalance = vi.fn(() => Promise.resolve('1.00'))) {
  const screen = onScreen(() => {
    const balance = useLoading(loadBalance)
    return { balance, order: useOrder(withdraw) }
  })
  return { ...screen.made, close: screen.close, loadBalance }
}

test('a silence is no refusal: the button rests until the balance has come anew', async () => {
  const { call: loadBalance, calls } = heldCalls<string>()
  const withdraw = vi.fn(silence)
  const { order } = openWallet(withdraw, vi.fn(loadBalance))
  await calls[0]!.answer('1.00')

  const first = order()
  await settle()
  expect([notice.value?.text, calls.length, order.busy]).toEqual(['结果未知，请先查看记录', 2, true])
  await calls[1]!.fail()
  await first

  hideToast()
  void order()
  await settle()
  await calls[2]!.answer('0.00')
  expect([notice.value?.text, withdraw.mock.calls.length]).toEqual(['结果未知，请先查看记录', 1])
  void order()
  await settle()
  expect(withdraw).toHaveBeenCalledTimes(2)
  await calls[3]!.answer('0.00')
})

test('without a network it rests too, until the balance has come anew', async () => {
  const network = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  const withdraw = vi.fn(silence)
  const { order, loadBalance } = openWallet(withdraw)
  await order()
  await order()
  network.mockRestore()
  await order()
  expect([withdraw.mock.calls.length, loadBalance.mock.calls.length]).toEqual([1, 2])
  await order()
  expect(withdraw).toHaveBeenCalledTimes(2)
})

test('who starts the app anew while an order is under way reads that its outcome is unknown', async () => {
  const { call: withdraw, calls } = heldCalls<void>()
  const { order, close } = openWallet(withdraw)
  void order()
  await settle()
  const left = stored('tab_order')
  expect(left).toBe('pages/test')
  await calls[0]!.answer()
  close()
  openWallet(withdraw)
  expect(notice.value).toBeUndefined()

  store('tab_order', left!)
  openWallet(withdraw)
  expect(notice.value?.text).toBe('结果未知，请先查看记录')
  expect(stored('tab_order')).toBeUndefined()
})

test('another failure is one, and leaves the button free', async () => {
  const { order, loadBalance } = openWallet(() => Promise.reject(new Error('余额不足')))
  await expect(order()).rejects.toThrow('余额不足')
  expect([order.busy, loadBalance.mock.calls.length]).toEqual([false, 1])
})

test('one order at a time, also on a screen that was left and opened again', async () => {
  const { call: withdraw, calls } = heldCalls<void>()
  const left = openWallet(withdraw)
  void left.order()
  await settle()
  expect(isOrderWanted()).toBe(true)
  left.close()

  const again = openWallet(withdraw)
  expect(isOrderWanted()).toBe(false)
  await again.order()
  expect([notice.value?.text, calls.length]).toEqual(['上一笔还在处理，请稍候', 1])

  await calls[0]!.answer()
  expect(again.loadBalance).toHaveBeenCalledTimes(2)
  void again.order()
  await settle()
  expect(calls).toHaveLength(2)
  await calls[1]!.answer()
})

test('a provider that never answers holds up the screen of its order alone', async () => {
  const stuck = openWallet(() => (handOver(), new Promise(() => undefined)))
  void stuck.order()
  await settle()
  const withdraw = vi.fn(() => Promise.resolve())
  const other = openWallet(withdraw)
  await other.order()
  expect(withdraw).not.toHaveBeenCalled()
  other.close()
  stuck.close()
  await openWallet(withdraw).order()
  expect(withdraw).toHaveBeenCalledOnce()
})

test.each([
  [3, 3, undefined],
  [99, 8, '已付款，稍后生效'],
])('what the service shows after %d loads is asked for %d times, and nothing is paid meanwhile', async (after, asked, told) => {
  const balance = vi.fn(() => Promise.resolve(balance.mock.calls.length > after ? 'new' : 'old'))
  const { made } = onScreen(() => {
    const shown = useLoading(balance)
    return useOrder(() => untilShown(() => shown.data === 'new'))
  })
  await settle()
  const done = made()
  await vi.advanceTimersByTimeAsync((asked - 1) * 1000 - 1)
  expect(made.busy).toBe(true)
  await vi.advanceTimersByTimeAsync(1)
  await done
  expect([balance.mock.calls.length - 1, notice.value?.text]).toEqual([asked, told])
})
