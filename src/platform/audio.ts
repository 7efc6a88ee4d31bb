interface Listeners {
  /** The sound has ended, or something else has paused it: a call, a headset's key. */
  ended: () => void
  failed: () => void
}

/** Plays a sound from its beginning. Gives what stops it; the listeners hear nothing after that. */
export function playSound(address: string, { ended, failed }: Listeners) {
  const audio = new Audio(address)
  let isOver = false

  function stop() {
    isOver = true
    audio.pause()
    // Else it keeps its download, and the lock screen could start it again.
    audio.removeAttribute('src')
    audio.load()
  }

  const endWith = (tell: () => void) => () => {
    if (isOver) return
    stop()
    tell()
  }
  audio.onpause = audio.onended = endWith(ended)
  audio.onerror = endWith(failed)
  audio.play().catch(endWith(failed))
  return stop
}
