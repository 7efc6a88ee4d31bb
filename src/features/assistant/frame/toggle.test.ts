import { expect, test, vi } from 'vitest'
import { useToggle } from './toggle'

const done = { code: 0, msg: '', data: null }
const liking = (send: () => Promise<typeof done>) =>
  useToggle<{ is_like?: number | string, likes?: number | string }>(send, { mark: 'is_like', count: 'likes' })

// Marks and counts come as texts, numbers or not at all: '9' goes up to 10, 0 doesn't fall below
// 0, and '1.2万' stays as it is.
test.each([
  [{ is_like: '0', likes: '9' }, { is_like: 1, likes: 10 }],
  [{ is_like: '1', likes: 0 }, { is_like: 0, likes: 0 }],
  [{ is_like: 0, likes: '1.2万' }, { is_like: 1, likes: '1.2万' }],
  [{}, { is_like: 1, likes: 1 }],
])('turns %o into %o', async (row, turned) => {
  await liking(() => Promise.resolve(done))(row)
  expect(row).toEqual(turned)
})

test('a refusal changes nothing, and a double tap is one for its row alone', async () => {
  const send = vi.fn<() => Promise<typeof done>>().mockRejectedValueOnce(new Error('no')).mockResolvedValue(done)
  const like = liking(send)
  const [row, other] = [{ is_like: 0, likes: 4 }, { is_like: 1, likes: 4 }]
  await expect(like(row)).rejects.toThrow()
  expect(row).toEqual({ is_like: 0, likes: 4 })

  await Promise.all([like(row), like(row), like(other)])
  // The refused call, one for both taps on `row` and one for `other` make three.
  expect(send).toHaveBeenCalledTimes(3)
  expect([row, other]).toEqual([{ is_like: 1, likes: 5 }, { is_like: 0, likes: 3 }])
})
