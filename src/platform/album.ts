import { phone } from './phone'
import { download, type Progress } from './request'

const extensions: Record<string, string> = { 'image/jpeg': 'jpg', 'image/svg+xml': 'svg', 'video/quicktime': 'mov' }

/** By the file's type; by its address where the server names none. */
const extensionOf = (type: string, address: string) =>
  extensions[type] ?? /^(?:image|video)\/(\w+)$/.exec(type)?.[1] ?? /\.(\w{2,4})(?:[?#]|$)/.exec(address)?.[1] ?? 'bin'

let count = 0

/** Downloads a picture or video and saves it. True once it is saved, which takes the status 200. Never rejects. */
export async function saveToAlbum(address: string | undefined, onProgress?: Progress) {
  if (!address) return false
  try {
    const { status, file } = await download(address, onProgress)
    if (status !== 200) return false
    const name = `veldra-${Date.now()}-${++count}.${extensionOf(file.type, address)}`
    await phone.saveToAlbum(new File([file], name, { type: file.type }))
    return true
  } catch {
    return false
  }
}
