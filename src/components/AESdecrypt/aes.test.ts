/*
 * Holds encrypt and decrypt against Node's own cipher, so that the two can't merely agree with
 * each other. A text sealed here is opened by Node, and one written by Node is opened here.
 */
import { createCipheriv, createDecipheriv } from 'node:crypto'
import { expect, test, vi } from 'vitest'
import { base64ToStr, decrypt, encrypt } from './aes'

const base64 = (text: string | Buffer) => Buffer.from(text).toString('base64')

test.each([
  ['', 16],
  ['110101199003078515', 24],
  ['身份证号码 😀', 32],
])('"%s" with a key of %i bytes reads the same to another implementation, both ways', async (text, length) => {
  const key = 'k'.repeat(length)
  const algorithm = `aes-${length * 8}-cbc`

  // This takes one Base64 layer off both halves. The cipher text keeps its second, which
  // reader.update removes.
  const [vector = '', cipherText = ''] = (await encrypt(text, key)).split('|').map(part => Buffer.from(part, 'base64').toString())
  expect(vector).toMatch(/^[A-Za-z0-9]{16}$/)
  const reader = createDecipheriv(algorithm, key, vector)
  expect(reader.update(cipherText, 'base64', 'utf8') + reader.final('utf8')).toBe(text)

  const writer = createCipheriv(algorithm, key, 'abcdefghijklmnop')
  const written = base64(Buffer.concat([writer.update(text), writer.final()]))
  // What Node wrote is Base64 already; the second layer is the one that decrypt expects.
  expect(await decrypt(`${base64('abcdefghijklmnop')}|${base64(written)}`, key)).toBe(text)
})

test('the same text never reads the same twice, and a wrong key is refused', async () => {
  const key = 'k'.repeat(16)
  expect(await encrypt('13800138000', key)).not.toBe(await encrypt('13800138000', key))
  await expect(encrypt('13800138000', 'short')).rejects.toThrow()
  // An empty key fails by its length. A wrong one of 16 bytes could by chance leave valid padding
  // and not reject.
  await expect(decrypt(await encrypt('13800138000', key), '')).rejects.toThrow()
})

test('what is not Base64 gives an empty text', () => {
  const told = vi.spyOn(console, 'error').mockReturnValue()
  expect(base64ToStr(base64('中文'))).toBe('中文')
  expect(base64ToStr('中文')).toBe('')
  expect(told).toHaveBeenCalledOnce()
})
