import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { connectSocket } from '@/platform/socket'
import { forget, store } from '@/platform/storage'
import { HeartbeatSocket, recordIn } from './heartbeat-socket'

vi.mock('@/platform/socket')

class Connection extends EventTarget {
  readonly OPEN = 1
  readyState = 0
  sent: string[] = []
  send = (text: string) => this.sent.push(text)
  open = () => this.become(1, 'open')
  close = () => this.become(3, 'close')
  bring = (data: string) => this.dispatchEvent(new MessageEvent('message', { data }))

  private become(state: number, event: string) {
    if (this.readyState === state) return
    this.readyState = state
    this.dispatchEvent(new Event(event))
  }
}

let made: Connection[]
const latest = () => made.at(-1)!

beforeEach(() => {
  vi.useFakeTimers()
  made = []
  vi.mocked(connectSocket).mockImplementation(() => {
    made.push(new Connection())
    return latest() as unknown as WebSocket
  })
})
afterEach(() => void vi.useRealTimers())

test.each([
  [undefined, '{"type":"ping","token":"T"}'],
  [{ roomid: 12, uid: '7' }, '{"uid":"7","model":"live","type":"ping","roomid":12,"token":"T"}'],
])('beats one period after opening, with the token of that moment: %o', (seat, ping) => {
  store('token', 'T')
  new HeartbeatSocket('wss://chat', 10_000, seat)
  vi.advanceTimersByTime(4000)
  latest().open()
  vi.advanceTimersByTime(9999)
  expect(latest().sent).toEqual([])
  vi.advanceTimersByTime(1)
  forget('token')
  vi.advanceTimersByTime(10_000)
  expect(latest().sent).toEqual([ping, ping.replace('"T"', '""')])
})

test('comes back 3 s after each drop, with its callback and one heartbeat', () => {
  const heard: string[] = []
  new HeartbeatSocket('wss://chat', 10_000).getMessage(({ data }) => heard.push(data))
  latest().open()
  latest().bring('before')
  for (const attempts of [1, 2, 3]) {
    latest().close()
    vi.advanceTimersByTime(2999)
    expect(made).toHaveLength(attempts)
    vi.advanceTimersByTime(1)
    expect(made).toHaveLength(attempts + 1)
  }
  latest().open()
  latest().bring('after')
  vi.advanceTimersByTime(10_000)
  expect(heard).toEqual(['before', 'after'])
  expect(latest().sent).toHaveLength(1)
})

test('an attempt that throws is made again', () => {
  vi.mocked(connectSocket).mockImplementationOnce(() => { throw new Error('blocked') })
  new HeartbeatSocket('wss://chat', 10_000).send('lost')
  vi.advanceTimersByTime(3000)
  expect(made).toHaveLength(1)
})

test.each([[[]], [['open']], [['open', 'close']]] as const)('closed by hand it is over: after %j', steps => {
  const socket = new HeartbeatSocket('wss://chat', 10_000)
  for (const step of steps) latest()[step]()
  socket.close()
  expect(latest().readyState).toBe(3)
  expect(vi.getTimerCount()).toBe(0)
})

test('only a text that was handed over is reported, and none is sent later', () => {
  const socket = new HeartbeatSocket('wss://chat', 10_000)
  const done = vi.fn()
  socket.send('early', done)
  latest().open()
  socket.send('in time', done)
  latest().close()
  socket.send('late', done)
  expect(latest().sent).toEqual(['in time'])
  expect(done.mock.calls).toEqual([[1]])
})

test.each(['pong', 'null', '7', ''])('the frame "%s" holds no record', data => expect(recordIn({ data })).toBeUndefined())
