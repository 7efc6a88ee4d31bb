/** The services' side of sealed numbers. Each service has a key of its own, which ends as the app's does. */
import { createCipheriv, createDecipheriv, randomBytes } from 'node:crypto'
import { refuse } from '../service'
import { state } from '../state'

const ending = import.meta.env?.VITE_KEY_ENDING || 'Veldra'

/** With the ending it makes 32 bytes. */
const ownPart = (service: string) => state<Record<string, string>>('keys', () => ({}))[service] ??= randomBytes(13).toString('hex')

const fromBase64 = (text: string) => Buffer.from(text, 'base64')

/** What a service answers when it is asked for its key. */
export const keyOf = (service: string) => ({ value: btoa(ownPart(service)) })

/** The text behind a sealed one. Any other, a plain number too, is refused. */
export function unseal(service: string, sealed = '') {
  try {
    const [vector, cipherText] = sealed.split('|').map(fromBase64)
    const decipher = createDecipheriv('aes-256-cbc', ownPart(service) + ending, vector!)
    return Buffer.concat([decipher.update(fromBase64(String(cipherText))), decipher.final()]).toString()
  } catch {
    refuse('数据解密失败')
  }
}

/** Seals as the app does, for tests that call a service past it. */
export function sealWith({ value }: { value: string }, text: string) {
  const vector = randomBytes(8).toString('hex')
  const cipher = createCipheriv('aes-256-cbc', atob(value) + ending, vector)
  return `${btoa(vector)}|${btoa(Buffer.concat([cipher.update(text), cipher.final()]).toString('base64'))}`
}
