/** How a stand-in serves a websocket, and how any stand-in pushes to those who are connected. */
import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { WebSocketServer } from 'ws'
import { type Call, type Connect, type Peer, Refusal, type Service, withOwnAddresses } from './service'
import { save } from './state'

/** A socket below "/services/", to be exported beside a stand-in's paths. */
export const socket = <Frame>(at: string, connect: Connect<Frame>): Service =>
  ({ at, paths: {}, connect: connect as Connect })

// Kept on the process: an edited stand-in is loaded anew while its connections stay.
const peers = (globalThis as { sandboxPeers?: Map<Peer, Set<string>> }).sandboxPeers ??= new Map<Peer, Set<string>>()

export const peersIn = (channel: string) => [...peers].filter(([, joined]) => joined.has(channel)).map(([peer]) => peer)

export function push(channel: string, frame: object, except?: Peer) {
  for (const peer of peersIn(channel)) if (peer !== except) peer.send(frame)
}

const server = new WebSocketServer({ noServer: true, clientTracking: false })

export function accept(request: IncomingMessage, line: Duplex, head: Buffer, call: Call, connect: Connect) {
  server.handleUpgrade(request, line, head, connection => {
    const channels = new Set<string>()
    const peer: Peer = {
      ...call,
      send: frame => connection.send(withOwnAddresses(frame, request.headers)),
      join: channel => void channels.add(channel),
      close: () => connection.close(),
    }
    peers.set(peer, channels)
    const listeners = attempt(() => connect(peer), peer.close)
    connection.on('error', () => connection.terminate())
    connection.on('message', text => {
      const frame = recordIn(String(text))
      if (frame) attempt(() => listeners?.heard?.(frame))
    })
    connection.on('close', () => {
      peers.delete(peer)
      attempt(() => listeners?.left?.())
    })

    /** What a stand-in throws must not end the server. */
    function attempt<T>(work: () => T, failed?: () => void) {
      try {
        return work()
      } catch (error) {
        if (error instanceof Refusal) peer.send({ code: error.code, msg: error.message, data: {} })
        else console.error(error)
        failed?.()
      } finally {
        save()
      }
    }
  })
}

function recordIn(text: string) {
  try {
    const frame: unknown = JSON.parse(text)
    return typeof frame === 'object' ? frame : undefined
  } catch {
    return undefined
  }
}
