/*
 * Drives `HeartbeatSocket` through openings, silences and drops on a fake clock, with no network.
 * The mocked `connectSocket` adds a fake connection to `made` for each attempt, so the length of
 * `made` counts the attempts and `latest()` is the present line. Sockets are made through
 * `connect`, which notes them in `used` to be closed after the test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { inForeground } from '@/platform/screens'
import { connectSocket } from '@/platform/socket'
import { forget, store } from '@/platform/storage'
import { HeartbeatSocket, recordIn } from './heartbeat-socket'

vi.mock('@/platform/socket')

class Connection extends EventTarget {
  /**
   * `send` compares `readyState` with the socket's own `OPEN`, so the fake needs both.
   */
  readonly OPEN = 1
  readyState = 0
  sent: string[] = []
  send = (text: string) => this.sent.push(text)
  open = () => this.become(1, 'open')
  close = () => this.become(3, 'close')
  bring = (data: string) => this.dispatchEvent(new MessageEvent('message', { data }))

  private become(state: number, event: string) {
    // A second `close` tells nothing. Otherwise the event is dispatched at once, before `close`
    // returns.
    if (this.readyState === state) return
    this.readyState = state
    this.dispatchEvent(new Event(event))
  }
}

let made: Connection[]
const latest = () => made.at(-1)!

const used: HeartbeatSocket[] = []
function connect(...how: ConstructorParameters<typeof HeartbeatSocket>) {
  const socket = new HeartbeatSocket(...how)
  used.push(socket)
  return socket
}

/**
 * Each change gets a tick of its own: away and back within one tick would leave the watcher no
 * change to see.
 */
async function comeBack() {
  for (const shown of [false, true]) {
    inForeground.value = shown
    await nextTick()
  }
}

beforeEach(() => {
  vi.useFakeTimers()
  made = []
  vi.mocked(connectSocket).mockImplementation(() => {
    made.push(new Connection())
    return latest() as unknown as WebSocket
  })
})
afterEach(() => {
  // This must come before the real timers return, because closing clears timers of the fake clock.
  // It also ends each socket's watch on `inForeground`, which the tests share.
  used.splice(0).forEach(socket => socket.close())
  vi.useRealTimers()
})

test.each([
  [undefined, '{"type":"ping","token":"T"}'],
  [{ roomid: 12, uid: '7' }, '{"uid":"7","model":"live","type":"ping","roomid":12,"token":"T"}'],
])('beats one period after opening, with the token of that moment: %o', (seat, ping) => {
  store('token', 'T')
  connect('wss://chat', 10_000, seat)
  vi.advanceTimersByTime(4000)
  latest().open()
  vi.advanceTimersByTime(9999)
  expect(latest().sent).toEqual([])
  vi.advanceTimersByTime(1)
  forget('token')
  vi.advanceTimersByTime(10_000)
  // Texts are compared, so the order of the keys counts too. The second beat comes after `forget`,
  // hence its empty token.
  expect(latest().sent).toEqual([ping, ping.replace('"T"', '""')])
})

test('comes back 3 s after each drop, with its callback and one heartbeat', () => {
  const heard: string[] = []
  connect('wss://chat', 10_000).getMessage(({ data }) => heard.push(data))
  latest().open()
  latest().bring('before')
  // The second and third connections drop without having opened, and the wait stays at 3 s.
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
  // An interval left over from the first connection would beat on this one too and make it two.
  expect(latest().sent).toHaveLength(1)
})

test('a line that may be dead is left at once, and what it still tells is not heard', async () => {
  const opened = vi.fn()
  const heard = vi.fn()
  const socket = connect('wss://chat', 10_000)
  socket.onOpen(opened)
  socket.getMessage(heard)
  latest().open()

  // In silence, after the beats that no frame has answered.
  vi.advanceTimersByTime(25_000)
  latest().bring('pong')
  // The pong at 25 s resets the count. Beats at 30, 40 and 50 s go unanswered, and the one due at
  // 60 s renews the line instead: 25,000 + 34,999 is 1 ms short of that.
  vi.advanceTimersByTime(34_999)
  expect(made).toHaveLength(1)
  vi.advanceTimersByTime(1)
  expect(made).toHaveLength(2)

  // Back from the background, also while it was waiting to try again.
  latest().open()
  for (const attempts of [3, 4]) {
    latest().close()
    await comeBack()
    expect(made).toHaveLength(attempts)
  }
  latest().open()
  for (const old of made.slice(0, -1)) old.bring('late')
  expect(heard.mock.calls).toHaveLength(1)
  // The first, second and fourth connections opened; the third was closed before it could.
  expect(opened).toHaveBeenCalledTimes(3)

  socket.close()
  await comeBack()
  expect(made).toHaveLength(4)
})

test('an attempt that throws is made again', () => {
  vi.mocked(connectSocket).mockImplementationOnce(() => { throw new Error('blocked') })
  connect('wss://chat', 10_000).send('lost')
  vi.advanceTimersByTime(3000)
  expect(made).toHaveLength(1)
})

test.each([[[]], [['open']], [['open', 'close']]] as const)('closed by hand it is over: after %j', steps => {
  const socket = connect('wss://chat', 10_000)
  for (const step of steps) latest()[step]()
  socket.close()
  expect(latest().readyState).toBe(3)
  // A timer left here would be a heartbeat or a new attempt. In the last case the drop has already
  // set the 3 s wait, which `close` must clear.
  expect(vi.getTimerCount()).toBe(0)
})

test('only a text that was handed over is reported, and none is sent later', () => {
  const socket = connect('wss://chat', 10_000)
  const done = vi.fn()
  socket.send('early', done)
  latest().open()
  socket.send('in time', done)
  latest().close()
  socket.send('late', done)
  expect(latest().sent).toEqual(['in time'])
  expect(done.mock.calls).toEqual([[1]])
})

// `pong` and the empty text fail to parse; `null` and `7` parse, but to no object.
test.each(['pong', 'null', '7', ''])('the frame "%s" holds no record', data => expect(recordIn({ data })).toBeUndefined())
