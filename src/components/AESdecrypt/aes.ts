/**
 * Short texts, such as identity numbers, in the form that the services expect: the Base64 of the initialisation vector,
 * "|", and the cipher text in Base64 twice over. The key is 16, 24 or 32 bytes long.
 */
import { cbc } from '@noble/ciphers/aes.js'
import { randomBytes } from '@noble/ciphers/utils.js'
import { fromBase64, toBase64 } from '@/platform/base64'

const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'

function randomText(length: number) {
  let text = ''
  while (text.length < length) {
    const [byte = 0] = randomBytes(1)
    text += letters[byte & 63] ?? '' // the two numbers too many are drawn again
  }
  return text
}

const toBytes = (text: string) => new TextEncoder().encode(text)
const toText = (bytes: Uint8Array) => new TextDecoder().decode(bytes)

export async function encrypt(text: string, key: string) {
  const vector = toBytes(randomText(16))
  const cipherText = toBase64(cbc(toBytes(key), vector).encrypt(toBytes(text)))
  return `${toBase64(vector)}|${toBase64(toBytes(cipherText))}`
}

export async function decrypt(text: string, key: string) {
  const [vector = '', cipherText = ''] = text.split('|').map(base64ToStr)
  return toText(cbc(toBytes(key), toBytes(vector)).decrypt(fromBase64(cipherText)))
}

/** The text behind a Base64 text; an empty one where it isn't valid. */
export function base64ToStr(text: string) {
  try {
    return toText(fromBase64(text))
  } catch (error) {
    console.error('Base64 解码错误:', error)
    return ''
  }
}
