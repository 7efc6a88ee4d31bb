/** Uploaded files: kept beside the state and served below "files/". */
import { randomUUID } from 'node:crypto'
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { basename, extname, join } from 'node:path'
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

const clipFolder = new URL('data/clips/', import.meta.url)
const clips = ['sea', 'tea', 'city', 'hills', 'lanterns', 'pond']
const sum = (name: string) => [...name].reduce((total, letter) => total + letter.charCodeAt(0), 0)

/**
 * Sample data names a video as "sandbox://videos/<anything>.mp4", and its first frame by the same name with ".jpg".
 * It is the clip that the name mentions; else the name's letters choose one, and numbered names take them in turn.
 * "presenter0" to "presenter3" are people who speak to the camera, "lesson0" to "lesson2" slides of a course.
 */
function sampleClip(path: string) {
  const extension = extname(path) === '.jpg' ? '.jpg' : '.mp4'
  const name = basename(path, extension)
  const clip = name.split('-').find(word => clips.includes(word) || /^(presenter[0-3]|lesson[0-2])$/.test(word)) ?? clips[sum(name) % clips.length]
  return { content: readFileSync(new URL(clip + extension, clipFolder)), type: types[extension]! }
}

/** "sandbox://sounds/<anything>.mp3" is one of four voices, which numbered names take in turn. */
const sampleSound = (path: string) => ({
  content: readFileSync(new URL(`voice${sum(basename(path, '.mp3')) % 4}.mp3`, clipFolder)),
  type: types['.mp3']!,
})

export function keptFile(path: string) {
  if (/^\/sounds\/|^\/images\/.*\.mp3$/.test(path)) return sampleSound(path)
  if (/^\/videos\/|\/presenter\d\.(mp4|jpg)$/.test(path)) return sampleClip(path)
  const name = /^\/files\/([\w-]+(\.\w+)?)$/.exec(path)
  if (!name) return
  try {
    return { content: readFileSync(join(files, name[1]!)), type: types[name[2] ?? ''] ?? 'application/octet-stream' }
  } catch { /* no such upload */ }
}
