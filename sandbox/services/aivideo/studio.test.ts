/*
 * Drives the studio's paths the way a client would, from the estimate of a video to its refund.
 * `furnished` makes a new member, fills her account with the sample works and returns helpers
 * bound to her token, which the tests then call. The accounts outlive a single test, so each test
 * takes its own member instead of resetting them. Time moves only when a test sets the clock, and
 * the states of a video follow from that.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { join, startSession } from '../../data/members'
import { sealWith } from '../../data/sealing'
import { Reply } from '../../service'
import standIns from '../aivideo'

// Must be hoisted: imports run before ordinary statements, and a module may read the variable
// while it loads.
vi.hoisted(() => process.env.SANDBOX_FOLDER = '/nowhere')
// Only `Date` is faked. Real timers keep running, so a handler that waits on one still finishes.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }))

interface Rows { datas: { id: number, status: number }[] }

/**
 * Raised before each use, so no two tests share a member or a balance.
 */
let phone = 15800000000
/** A new member with the sample works; a refusal rejects. */
async function furnished() {
  const token = startSession(join(String(++phone)))
  async function ask<T>(path: string, fields: object = {}) {
    // Values are turned into text because handlers compare with strings such as '1' and '0'.
    const data = Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, String(value)]))
    const result = await standIns[0]!.paths[path]!({ data, token, headers: {}, sms() {} })
    // Some paths answer with a bare value and some with a `Reply` that wraps it; the tests see the
    // data either way.
    return (result instanceof Reply ? result.data : result) as T
  }
  await ask('sandbox/furnish')
  const { video_list, voice_list } = await ask<Record<string, Rows>>('digitai/createcheck')
  const choice = { video_id: video_list!.datas[0]!.id, voice_id: voice_list!.datas[0]!.id }
  return {
    ask,
    estimate: (txt: string) => ask<{ cost: number, digit_video_id: number }>('digitai/createcost', { ...choice, txt }),
    balance: async () => (await ask<{ account_info: { balance: number } }>('digitai/my')).account_info.balance,
    // Reads the newest film, which is a sample one until a test submits its own.
    status: async () => (await ask<Rows>('digitai/createlist')).datas[0]!.status,
  }
}

test.each([
  ['is made and stays paid', '今天', 0, 193],
  ['fails and is paid back once', '失败', 4, 200],
])('a video passes through its states, %s', async (_, word, end, left) => {
  const { ask, estimate, balance, status } = await furnished()
  // Two letters and 28 more make 30, so 6 points, and the pause adds one: 7, which leaves 193 of
  // 200.
  const { cost, digit_video_id } = await estimate(`${word}丨中停顿(0.3s)丨${'好'.repeat(28)}`)
  expect(cost).toBe(7)
  await ask('digitai/create', { digit_video_id })
  // The film keeps the id of its draft, and that is how the second attempt is recognized.
  await expect(ask('digitai/create', { digit_video_id })).rejects.toThrow('已提交')
  expect([await status(), await balance()]).toEqual([1, 193])
  vi.setSystemTime(Date.now() + 2000)
  expect(await status()).toBe(2)
  vi.setSystemTime(Date.now() + 2000)
  // The balance is read twice, because a refund made on reading must not be repeated by the next
  // reading.
  expect([await status(), await balance(), await balance()]).toEqual([end, left, left])
})

test('what costs more than the balance is refused, and nothing is made', async () => {
  const { ask, estimate, balance, status } = await furnished()
  // 1005 letters cost 201, one more than the member has.
  const { digit_video_id } = await estimate('好'.repeat(1005))
  await expect(ask('digitai/create', { digit_video_id })).rejects.toThrow('算力不足')
  // Status 0 belongs to the finished sample film, still the first in the list.
  expect([await status(), await balance()]).toEqual([0, 200])
})

test('generated works are booked and listed first; one that fails costs nothing', async () => {
  const { ask, balance } = await furnished()
  const prompt = { content: '远山', img: '["a.png"]' }
  await Promise.all([
    ask('digitai/virtualimg', prompt),
    ask('digitai/virtualvideo', { ...prompt, duration: 10 }),
    expect(ask('digitai/virtualimg', { content: '失败' })).rejects.toThrow('生成失败'),
  ])
  // The two that succeed cost 48 together; the failed one leaves no trace in the balance.
  expect(await balance()).toBe(152)
  const { data_list } = await ask<{ data_list: { id: number }[] }>('digitai/virtuallist', { type: 'img' })
  const work = { id: data_list[0]!.id, img_id: 2 }
  expect(await ask('digitai/virtualmain', work)).toMatchObject({ data_show: { content: '远山' } })
  await ask('digitai/virtualdel', { type: 'img', id: work.id })
  await expect(ask('digitai/virtualimgdetail', work)).rejects.toThrow('已删除')
})

test('others see a member\'s finished videos by her sealed number, and cannot change them', async () => {
  const { ask } = await furnished()
  const mobile = sealWith(await ask('digitai/encrypt'), '13800138000')
  // Film 24 is left out as failed and 26 as in the bin.
  expect((await ask<Rows>('digitai/createlist', { mobile })).datas.map(({ id }) => id)).toEqual([21, 22, 23, 25])
  await expect(ask('digitai/createlist', { mobile: '13800138000' })).rejects.toThrow('解密失败')
  expect(await ask('digitai/createdetail', { create_id: 21 })).toMatchObject({ is_self: 0 })
  // The caller's own account has no film 21, so it counts as missing for her.
  await expect(ask('digitai/createdeltag', { create_id: 21 })).rejects.toThrow('不存在')
})
