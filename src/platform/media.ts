import { whileAsking } from './permissions'
import { currentTaps } from './taps'

/** Files that the member picks. Each has a local address, which serves as the source of a picture too. */
const picked = new Map<string, File>()

interface Choice {
  /** "image", "video" or both, as an input's `accept` has them. */
  accept?: string
  multiple?: boolean
  /** Opens the camera at once. */
  camera?: boolean
}

/** The tap that has opened the latest chooser: its second half opens no other. */
let opener: ReturnType<typeof currentTaps>

/** Lets the member pick files; resolves with their local addresses, none when the member thinks better of it. */
export async function chooseFiles({ accept = 'image/*', multiple = false, camera = false }: Choice = {}) {
  const taps = currentTaps()
  if (taps && taps === opener) return []
  opener = taps
  return whileAsking(camera ? 'camera' : 'storage', () => new Promise<string[]>(resolve => {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept, multiple, hidden: true })
    if (camera) input.capture = 'environment'
    input.onchange = input.oncancel = () => {
      input.remove()
      resolve([...input.files ?? []].map(keepFile))
    }
    // Outside the document an iPhone may drop it, and the choice with it, while the chooser is open.
    document.body.append(input)
    input.click()
  }))
}

/** Lets the member pick documents of any kind. */
export const chooseDocuments = async (multiple: boolean) =>
  (await chooseFiles({ accept: '', multiple })).map(address => ({ address, name: picked.get(address)!.name }))

/** One of them; nothing when the member thinks better of it. */
export const chooseDocument = async () => (await chooseDocuments(false)).at(0)

export function keepFile(file: File) {
  const address = URL.createObjectURL(file)
  picked.set(address, file)
  return address
}

/** The file behind a local address. */
export async function localFile(address: string): Promise<Blob> {
  if (!/^(blob|data):/.test(address)) throw new Error('Not a local file')
  return picked.get(address) ?? (await fetch(address)).blob()
}
