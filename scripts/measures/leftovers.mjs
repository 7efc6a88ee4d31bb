/** Runs in the page before the app: keeps track of what screens start, and of the screen that started it. */
export function watchLeftovers() {
  const { setTimeout, setInterval, clearTimeout, fetch, WebSocket } = globalThis
  /** Each entry names what was started, and tells whether it still runs. */
  const started = new Map()
  let screen = 'the start'
  let requests = 0
  const note = (key, what, runs = () => true) => started.set(key, { what: `${what} of ${screen}`, runs })

  globalThis.setInterval = (run, ms, ...rest) => {
    const id = setInterval(run, ms, ...rest)
    note(id, `an interval of ${ms} ms`)
    return id
  }
  globalThis.setTimeout = (run, ms, ...rest) => {
    const id = setTimeout(() => (started.delete(id), run(...rest)), ms)
    note(id, `a timer of ${ms} ms`)
    return id
  }
  globalThis.clearTimeout = globalThis.clearInterval = id => (started.delete(id), clearTimeout(id))

  /** Held weakly, or the watching itself would keep it in memory. */
  function noteObject(object, what, runs) {
    const held = new WeakRef(object)
    note(held, what, () => held.deref() && runs(held.deref()))
  }
  globalThis.WebSocket = class extends WebSocket {
    constructor(...address) {
      super(...address)
      noteObject(this, 'a socket', ({ readyState }) => readyState < WebSocket.CLOSING)
    }
  }
  const { getUserMedia } = MediaDevices.prototype
  MediaDevices.prototype.getUserMedia = async function (wanted) {
    const stream = await getUserMedia.call(this, wanted)
    stream.getTracks().forEach(track => noteObject(track, `a ${track.kind} device`, ({ readyState }) => readyState === 'live'))
    return stream
  }
  const { play } = HTMLMediaElement.prototype
  HTMLMediaElement.prototype.play = function () {
    noteObject(this, 'a sound or video', ({ paused }) => !paused)
    return play.call(this)
  }
  globalThis.fetch = (...call) => (requests++, fetch(...call).finally(() => requests--))

  globalThis.leftovers = {
    /** Shows a screen until its services have answered, for two seconds at most. */
    async during(url, show) {
      screen = url
      await show()
      for (let waited = 0, calm = 0; calm < 3 && waited < 100; waited++) {
        await new Promise(resolve => setTimeout(resolve, 20))
        calm = requests ? 0 : calm + 1
      }
    },
    running: () => [...new Set([...started.values()].filter(({ runs }) => runs()).map(({ what }) => what))],
  }
}
