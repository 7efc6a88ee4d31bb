/** A websocket of the app. A connection that takes over a minute has failed. */
export function connectSocket(url: string) {
  const socket = new WebSocket(url)
  const patience = setTimeout(() => socket.close(), 60_000)
  socket.addEventListener('open', () => clearTimeout(patience))
  socket.addEventListener('close', () => clearTimeout(patience))
  return socket
}
