/**
 * The media server of the lives: takes a stream by WHIP at "streams/whip/<key>", and hands its packets on by WHEP at
 * "streams/whep/<name>". Nothing is decoded or recorded.
 */
import { randomUUID } from 'node:crypto'
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { MediaStreamTrack, RTCPeerConnection } from 'werift'

interface Stream {
  /** Only the anchor is told it. */
  key: string
  /** By their ids: the anchor's session and the viewers'. */
  sessions: Map<string, RTCPeerConnection>
  sender?: RTCPeerConnection
  viewers: Set<MediaStreamTrack>
}

// Kept on the process: an edited stand-in is loaded anew while its streams flow.
const streams = (globalThis as { sandboxStreams?: Map<string, Stream> }).sandboxStreams ??= new Map<string, Stream>()

/** The addresses to send a new stream to, and to play it from. */
export function openStream(name: string) {
  const key = randomUUID()
  streams.set(name, { key, sessions: new Map(), viewers: new Set() })
  return { push: `sandbox://streams/whip/${key}`, play: `sandbox://streams/whep/${name}` }
}

export const isFlowing = (name: string) => streams.get(name)?.sender?.connectionState === 'connected'

export function closeStream(name: string) {
  for (const session of streams.get(name)?.sessions.values() ?? []) void session.close()
  streams.delete(name)
}

function onEnd(connection: RTCPeerConnection, run: () => unknown) {
  connection.connectionStateChange.subscribe(state => void (['closed', 'failed'].includes(state) && run()))
}

function take(stream: Stream, connection: RTCPeerConnection) {
  void stream.sender?.close()
  stream.sender = connection
  connection.ontrack = ({ track, receiver }) => {
    track.onReceiveRtp.subscribe(packet => {
      for (const viewer of stream.viewers) if (viewer.kind === track.kind) viewer.writeRtp(packet.clone())
    })
    if (track.kind !== 'video') return
    // A viewer's picture begins with the next key frame.
    const timer = setInterval(() => track.ssrc && receiver.sendRtcpPLI(track.ssrc), 1000).unref()
    onEnd(connection, () => clearInterval(timer))
  }
}

async function handOn(stream: Stream, connection: RTCPeerConnection) {
  const { MediaStreamTrack } = await import('werift')
  for (const kind of ['audio', 'video'] as const) {
    const track = new MediaStreamTrack({ kind })
    connection.addTransceiver(track, { direction: 'sendonly' })
    stream.viewers.add(track)
    onEnd(connection, () => stream.viewers.delete(track))
  }
}

async function answerOffer(stream: Stream, isSender: boolean, sdp: string) {
  const { RTCPeerConnection } = await import('werift')
  const connection = new RTCPeerConnection({ iceServers: [], iceAdditionalHostAddresses: ['127.0.0.1'], bundlePolicy: 'max-bundle' })
  const id = randomUUID()
  stream.sessions.set(id, connection)
  onEnd(connection, () => stream.sessions.delete(id) && connection.close())
  try {
    await (isSender ? take : handOn)(stream, connection)
    await connection.setRemoteDescription({ type: 'offer', sdp })
    await connection.setLocalDescription(await connection.createAnswer())
    return { id, sdp: connection.localDescription!.sdp }
  } catch {
    await connection.close()
  }
}

export async function relay(path: string, request: IncomingMessage, response: ServerResponse) {
  const [, , way, name = '', session = ''] = path.split('/')
  const isSender = way === 'whip'
  const stream = isSender ? [...streams.values()].find(({ key }) => key === name) : streams.get(name)
  if (!stream) return void response.writeHead(404).end()
  if (request.method === 'DELETE') {
    await stream.sessions.get(session)?.close()
    return void response.end()
  }
  if (request.method !== 'POST') return void response.writeHead(405).end()
  const answer = await answerOffer(stream, isSender, String(Buffer.concat(await request.toArray())))
  if (!answer) return void response.writeHead(400).end()
  response.writeHead(201, { 'content-type': 'application/sdp', 'location': `${name}/${answer.id}` }).end(answer.sdp)
}
