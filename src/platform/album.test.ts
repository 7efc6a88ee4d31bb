/*
 * Checks the ending that a saved file gets and which outcomes count as saved, with the download
 * and the album mocked.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { saveToAlbum } from './album'

/**
 * `vi.mock` is moved above the imports, so what its factories use must be hoisted too.
 */
const { download, keep } = vi.hoisted(() => ({ download: vi.fn(), keep: vi.fn<(file: File) => Promise<void>>() }))
vi.mock('./request', () => ({ download }))
vi.mock('./phone', () => ({ phone: { saveToAlbum: keep } }))
beforeEach(() => void vi.resetAllMocks())

const answer = (status: number, type = 'image/png') =>
  download.mockResolvedValue({ status, file: new Blob(['x'], { type }) })

// The type decides first, with `jpeg` shortened to `jpg`. `application/octet-stream` names no
// picture or video, so the address gives `.png`.
test.each([
  ['image/jpeg', 'https://files.example/1', '.jpg'],
  ['video/mp4', 'https://files.example/get.php?id=1', '.mp4'],
  ['application/octet-stream', 'https://files.example/a.png?size=2', '.png'],
])('a file of the type %s from %s is saved as %s', async (type, address, ending) => {
  answer(200, type)
  expect(await saveToAlbum(address)).toBe(true)
  expect(keep.mock.calls[0]![0].name.slice(-4)).toBe(ending)
})

test('an error page, silence and a refusing album are no success', async () => {
  answer(404)
  expect(await saveToAlbum('a.png')).toBe(false)
  download.mockRejectedValue(new Error('请求失败'))
  expect(await saveToAlbum('a.png')).toBe(false)
  // Checked before the last case, the only one here that reaches the album.
  expect(keep).not.toHaveBeenCalled()
  answer(200)
  keep.mockRejectedValue(new Error('full'))
  expect(await saveToAlbum('a.png')).toBe(false)
})
