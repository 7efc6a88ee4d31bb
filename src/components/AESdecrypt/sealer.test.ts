/*
 * Follows the key from the asking to the sealed text. A fake service gives its part in Base64,
 * sealer joins keyEnding to it, and decrypt with the same joined key shows what a text was sealed
 * with.
 */
import { expect, test, vi } from 'vitest'
import { keyEnding } from '@/config'
import { decrypt } from './aes'
import { sealer } from './sealer'

/**
 * Together with keyEnding this has to make 16, 24 or 32 bytes, or sealer refuses the key.
 */
const ownPart = 'abcdefghij'
const reply = (data: { value?: string } | null) => ({ code: 0, msg: '', data })

test('texts wait for the one key that was asked for at once', async () => {
  const ask = vi.fn(async () => reply({ value: btoa(ownPart) }))
  const seal = sealer(ask)
  expect(ask).toHaveBeenCalledOnce()

  const sealed = await Promise.all([seal('440106199001011234'), seal('')])
  expect(await Promise.all(sealed.map(text => decrypt(text, ownPart + keyEnding)))).toEqual(['440106199001011234', ''])
  expect(ask).toHaveBeenCalledOnce()
})

test.each([
  ['a failure', () => Promise.reject(new Error('请求失败'))],
  ['a reply without data', async () => reply(null)],
  ['a key of no usable length', async () => reply({ value: btoa('short') })],
])('after %s nothing is sealed, and the next text asks again', async (_, fail) => {
  // Only the first call fails, and sealer makes that one at once, before any text.
  const seal = sealer(vi.fn(async () => reply({ value: btoa(ownPart) })).mockImplementationOnce(fail))
  await expect(seal('13800138000')).rejects.toThrow()
  expect(await decrypt(await seal('13800138000'), ownPart + keyEnding)).toBe('13800138000')
})
