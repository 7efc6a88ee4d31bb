import { createApp } from 'vue'
import type { Read } from './code-reader'
import Scanner from './Scanner.vue'

/** Shows the viewfinder. Rejects with a text for the member where the camera can't be used. */
export function scan(read: Read) {
  const place = document.createElement('div')
  document.getElementById('app')!.append(place)
  return new Promise<string>((resolve, reject) => {
    const scanner = createApp(Scanner, {
      read,
      onFound: (text: string) => (end(), resolve(text)),
      onClose: (reason: string) => (end(), reject(reason ? new Error(reason) : new DOMException('已取消', 'AbortError'))),
    })
    const end = () => (scanner.unmount(), place.remove())
    scanner.mount(place)
  })
}
