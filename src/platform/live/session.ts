/** A WebRTC session that is agreed on in one HTTP exchange: WHIP (RFC 9725) to send, WHEP to receive. */

const patience = 15_000
/** The offer names every way to this device. A network that is slow to tell them isn't waited for. */
const gatheringTime = 1000

/** Resolves when the condition holds, at once or after a change of that kind. */
const until = (connection: RTCPeerConnection, change: string, holds: () => boolean, signal: AbortSignal) =>
  new Promise<void>((resolve, reject) => {
    signal.throwIfAborted()
    if (holds()) return resolve()
    connection.addEventListener(change, () => holds() && resolve(), { signal })
    signal.addEventListener('abort', () => reject(signal.reason))
  })

/** Resolves once connected. The signal closes the connection and ends the session at the server. */
export async function openSession(connection: RTCPeerConnection, url: string, signal: AbortSignal) {
  const waiting = new AbortController()
  const timer = setTimeout(() => waiting.abort(), patience)
  let session: URL | undefined
  signal.addEventListener('abort', () => {
    waiting.abort()
    connection.close()
    if (session) fetch(session, { method: 'DELETE', keepalive: true }).catch(() => undefined)
  })
  try {
    await connection.setLocalDescription()
    const hasGathered = () => connection.iceGatheringState === 'complete'
    await until(connection, 'icegatheringstatechange', hasGathered, AbortSignal.timeout(gatheringTime)).catch(() => undefined)
    const reply = await fetch(url, {
      method: 'POST',
      headers: { 'content-type': 'application/sdp' },
      body: connection.localDescription!.sdp,
      signal: waiting.signal,
    })
    if (!reply.ok) throw new Error(`The media server answered ${reply.status}`)
    const place = reply.headers.get('location')
    if (place) session = new URL(place, reply.url)
    await connection.setRemoteDescription({ type: 'answer', sdp: await reply.text() })
    await until(connection, 'connectionstatechange', () => connection.connectionState === 'connected', waiting.signal)
  } finally {
    clearTimeout(timer)
  }
}

/** Runs when the server hangs up, or has been silent for so many milliseconds. Not once the signal has ended it. */
export function onSessionLost(connection: RTCPeerConnection, silence: number, signal: AbortSignal, run: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined
  signal.addEventListener('abort', () => clearTimeout(timer))
  connection.addEventListener('connectionstatechange', () => {
    clearTimeout(timer)
    if (connection.connectionState === 'failed') run()
    else if (connection.connectionState === 'disconnected') timer = setTimeout(run, silence)
  }, { signal })
  const transport = connection.getReceivers()[0]?.transport
  transport?.addEventListener('statechange', () => transport.state === 'closed' && run(), { signal })
}
