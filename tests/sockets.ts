/** The app's websockets as a journey sees and disturbs them. They still lead to the sandbox. */
import type { WebSocketRoute } from '@playwright/test'
import { type App, expect } from './app'

/** Call it before the app is opened. */
export async function watchSockets({ page }: App) {
  const open = new Map<WebSocketRoute, WebSocketRoute>()
  const addresses: string[] = []
  const sent: Record<string, unknown>[] = []
  const received: Record<string, unknown>[] = []
  const dead = new WeakSet<WebSocketRoute>()
  let isDown = false

  async function end(near: WebSocketRoute) {
    const far = open.get(near)
    open.delete(near)
    await Promise.all([near.close(), far?.close()])
  }

  await page.routeWebSocket(/\/services\//, near => {
    addresses.push(near.url())
    if (isDown) return near.close()
    const far = near.connectToServer()
    open.set(near, far)
    near.onMessage(frame => {
      if (dead.has(near)) return
      sent.push(JSON.parse(String(frame)))
      far.send(frame)
    })
    far.onMessage(frame => {
      received.push(JSON.parse(String(frame)))
      near.send(frame)
    })
    for (const side of [near, far]) side.onClose(() => open.has(near) && end(near))
  })

  return {
    /** Of every attempt so far. */
    addresses,
    /** The records of the frames so far. */
    sent,
    received,
    /** Waits until the app holds so many connections. */
    async areOpen(count: number) {
      await expect.poll(() => open.size, 'open sockets').toBe(count)
      // The page learns of it a little later, and sends nothing before.
      if (count) await new Promise(resolve => setTimeout(resolve, 300))
    },
    /** A frame comes as if the service had sent it. */
    push(frame: object | string) {
      for (const near of open.keys()) near.send(typeof frame === 'string' ? frame : JSON.stringify(frame))
    },
    /** What the app sends over the present connections is lost, and none of them closes. */
    die() {
      for (const near of open.keys()) dead.add(near)
    },
    /** Cuts the connections, and every new one until the function that it gives is called. */
    async drop() {
      isDown = true
      await Promise.all([...open.keys()].map(end))
      return () => void (isDown = false)
    },
  }
}
