import { phone } from './phone'
import { download, type Progress } from './request'

const extensions: Record<string, string> = { 'image/jpeg': 'jpg', 'image/svg+xml': 'svg', 'video/quicktime': 'mov' }

/** By the file's type; by its address where the server names none. */
const extensionOf = (type: string, address: string) =>
  extensions[type] ?? /^(?:image|video)\/(\w+)$/.exec(type)?.[1] ?? /\.(\w{2,4})(?:[?#]|$)/.exec(address)?.[1] ?? 'bin'

let count = 0

/** Downloads a file and saves it. "missing": the status is not 200. "refused": the album doesn't take it. */
export async function downloadToAlbum(address: string | undefined, onProgress?: Progress) {
  const reply = address && await download(address, onProgress).catch(() => undefined)
  if (!reply || reply.status !== 200) return 'missing'
  const { file } = reply
  try {
    const name = `veldra-${Date.now()}-${++count}.${extensionOf(file.type, address)}`
    await phone.saveToAlbum(new File([file], name, { type: file.type }))
    return 'saved'
  } catch {
    return 'refused'
  }
}

/** The same for a caller that only asks whether it is saved. */
export const saveToAlbum = async (address: string | undefined, onProgress?: Progress) =>
  await downloadToAlbum(address, onProgress) === 'saved'
