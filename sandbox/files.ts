/** Uploaded files: kept beside the state and served below "files/". */
import { randomUUID } from 'node:crypto'
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { extname, join } from 'node:path'
import { refuse } from './service'
import { folder } from './state'

const types: Record<string, string> = {
  '.jpg': 'image/jpeg',
  '.png': 'image/png',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.svg': 'image/svg+xml',
  '.mp4': 'video/mp4',
  '.webm': 'video/webm',
  '.mp3': 'audio/mpeg',
  '.wav': 'audio/wav',
  '.pdf': 'application/pdf',
}
const files = join(folder, 'files')

/** Keeps an upload and gives its address. */
export async function keepFile(file?: File) {
  if (!file) refuse('请选择文件')
  const extension = Object.keys(types).find(name => types[name] === file.type) ?? extname(file.name).toLowerCase()
  const name = `${randomUUID()}${/^\.\w+$/.test(extension) ? extension : ''}`
  mkdirSync(files, { recursive: true })
  writeFileSync(join(files, name), Buffer.from(await file.arrayBuffer()))
  return `sandbox://files/${name}`
}

/** Sample data names videos as "sandbox://videos/<anything>.mp4": all of them are this short one. */
const sampleVideo = new URL('data/sample.mp4', import.meta.url)

export function keptFile(path: string) {
  if (path.startsWith('/videos/')) return { content: readFileSync(sampleVideo), type: 'video/mp4' }
  const name = /^\/files\/([\w-]+(\.\w+)?)$/.exec(path)
  if (!name) return
  try {
    return { content: readFileSync(join(files, name[1]!)), type: types[name[2] ?? ''] ?? 'application/octet-stream' }
  } catch { /* no such upload */ }
}
