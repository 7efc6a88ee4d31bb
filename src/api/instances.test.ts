/*
 * Checks, for each service's client, where a request goes and what an expired session sets off.
 * Each row names a client file, which is looked up among the modules loaded by the glob. Its `get`
 * is then answered with code -400, and the address, the sign-in screen and the two stored tokens
 * are compared with the row.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { openScreen } from '@/platform/screens'
import { store, stored } from '@/platform/storage'

// The rest of the module stays real; `openScreen` is replaced so that its route can be read and no
// screen opens.
vi.mock('@/platform/screens', async original => ({
  ...await original<object>(),
  openScreen: vi.fn(() => Promise.resolve('refused')),
}))

/**
 * The keys are paths relative to this folder, such as `./ipmake/iprequest.ts`, and a row's name is
 * that path without `./` and `.ts`. Eager loading gives the modules themselves rather than
 * functions that import them.
 */
const instances = import.meta.glob<Record<string, { get: (path: string) => Promise<unknown> }>>('./*/*request.ts', {
  eager: true,
})

const send = vi.fn<typeof fetch>()
beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', send)
  vi.clearAllMocks()
  // Both are stored anew for each row, since the row before may have cleared them.
  store('token', 'secret')
  store('boss_token', 'secret')
})

// What was agreed with each service, odd as some of it looks; a new one needs no row.
// An expired session leads to a sign-in with this word and screen, and clears: the session, the token.
test.each([
  ['group/request', 'group/api.php?s=a/b', 'video', '/pages/group/user/index', true, true],
  ['boss/request', 'boss/api.php?s=a/b', 'boss', '/pages/recruitment/index', true, true],
  ['ipmake/iprequest', 'ip/api.php?s=a/b', 'ip', '/pages/ipmake/index', false, true],
  ['ipmake/parameterrequest', 'ip/api.php?s=a/b', 'ip', '/pages/ipmake/index', false, true],
  ['ipmake/unionrequest', 'ip/api.php?s=a/b', 'union', '/pages/alliance/KRalliance', true, false],
  ['legal/schoolrequest', 'legal/api.php?s=a/b', 'finance', '/pages/legalaffairs/legalaffairs_my', false, true],
  ['video/parameterrequest', 'video/api.php?s=a/b', 'video', '/pages/KRvideo/my/my', false, true],
  ['engineering/userrequest', 'eng/api.php?s=a/b', 'eng', '/pages/engineering/my', false, false],
  ['top/request', 'top/api.php?s=a/b', 'top', '/pages/top/user/index', true, true],
  ['golden/schoolrequest', 'finance/api.php?s=a/b', 'finance', '/pages/ZodevoDadarud/ZodevoDadarud_my', false, true],
  ['school/request', 'school/api.php?s=a/b', 'school', '/pages/college/user/index', true, true],
  ['union/request', 'union/api.php?s=a/b', 'union', '/pages/alliance/KRalliance', true, false],
  ['live/request', 'live/api.phpa/b', 'live', '/pages/livebroadcast/livelist', false, true],
  ['ipmake/request', 'ip/api.phpa/b', 'ip', '/pages/ipmake/index', false, true],
  ['golden/request', 'finance/api.phpa/b', 'finance', '/pages/ZodevoDadarud/ZodevoDadarud_my', false, true],
  ['delicate/request', 'delicate/api.phpa/b', 'show', '/pages/KRdelicate/invitation', false, true],
  ['seek/request', 'seek/api.phpa/b', 'seek', '/pages/brain/my', false, true],
  ['replaceshop/request', 'group/api.php?s=a/b', 'video', '/pages/KRvideo/my/my', false, true],
  ['legal/request', 'legal/api.phpa/b', 'finance', '/pages/legalaffairs/legalaffairs_my', false, true],
  ['video/request', 'video/api.phpa/b', 'video', '/pages/KRvideo/my/my', false, true],
  ['engineering/request', 'eng/api.phpa/b', 'eng', '/pages/engineering/my', false, true],
  ['bizgroup/request', 'bizgroup/api.phpa/b', 'bizgroup', '/pages/quotientgroup/businessgroup_my', false, true],
  ['shop/request', 'shop/api.php?s=a/b', 'shop', '/pages/KRvideo/my/my', false, true],
  ['aivideo/request', 'aivideo/api.phpa/b', 'digit', '/pages/AIvideo/index', false, false],
])('%s', async (file, address, word, home, clearsSession, clearsToken) => {
  send.mockResolvedValue(new Response('{"code":-400}'))
  // The client is exported as `request` in one file and `ipRequest` in another, so it is found by
  // its `get`, not by name.
  const request = Object.values(instances[`./${file}.ts`]!).find(({ get }) => get)
  await expect(request!.get('a/b')).rejects.toThrow()
  // Work that the client has left to timers must be done before the checks.
  await vi.runAllTimersAsync()

  // Dots and question marks are escaped to stand for themselves, and the pattern is tied to the
  // end, so the host doesn't matter. In `live/api.phpa/b` the path `a/b` follows the address with
  // nothing between.
  expect(String(send.mock.lastCall?.[0])).toMatch(new RegExp(`/${address.replaceAll(/[.?]/g, '\\$&')}$`))
  expect(openScreen).toHaveBeenCalledExactlyOnceWith(`/pages/loginAndRegister/login?pagename=${word}&tourl=${home}`)
  // The session is judged by `boss_token`. True means cleared, so a row with `false, true` must
  // keep `boss_token` and lose `token`.
  expect([!stored('boss_token'), !stored('token')]).toEqual([clearsSession, clearsToken])
})
