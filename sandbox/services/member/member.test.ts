/*
 * Calls the member service's handlers directly through its `paths` table, with a hand-made call in
 * place of a request. One helper turns both results and refusals into the same kind of answer, and
 * another builds on it to sign in with the code that was just sent. That code sits in a variable
 * shared by all tests, so a message has to be awaited before its code is used. The last test needs
 * no service: it compares the menu data with the app's routes.
 */
import { expect, test, vi } from 'vitest'
import { routes } from '../../../src/routes'
import * as menus from '../../data/menus'
import { type Call, Refusal, Reply } from '../../service'
import member from '../member'

// Hoisted above the imports, so that modules reading the variable while they load already find it.
// A plain assignment here would run after them.
vi.hoisted(() => process.env.SANDBOX_FOLDER = '/nowhere')

interface Answer { code: number, msg: string, data: Record<string, unknown> }

/** Asks the service as a phone does, and remembers the code of the latest message. */
let code = ''
async function ask(path: string, data: Record<string, string> = {}, token = ''): Promise<Answer> {
  // The code is taken to be the first four digits in a row in the message; a text without them
  // makes the helper throw.
  const call: Call = { data, token, headers: {}, sms: text => code = /\d{4}/.exec(text)![0] }
  try {
    const result = await member.paths[path]!(call)
    // The message of a successful Reply is dropped, so `msg` is filled for refusals only.
    return { code: 0, msg: '', data: (result instanceof Reply ? result.data : result) as Answer['data'] }
  } catch (refusal) {
    // Any other error is a bug and has to fail the test, not pass for a refusal.
    if (!(refusal instanceof Refusal)) throw refusal
    return { code: refusal.code, msg: refusal.message, data: {} }
  }
}

async function signIn(accounts: string, user_type = 'person') {
  await ask('user/loginverifysend', { accounts })
  return (await ask('user/login', { accounts, verify: code, user_type })).data
}

test('a code opens one account once', async () => {
  const accounts = '15900000001'
  await ask('user/loginverifysend', { accounts })
  // The first attempt has a code that is sure to differ from the one sent, the second has the
  // right code with another number. Neither may use the code up, since the login after them must
  // still succeed.
  const refused = [
    { accounts, verify: code === '1234' ? '4321' : '1234' },
    { accounts: '15900000002', verify: code },
  ]
  for (const data of refused) expect(await ask('user/login', data)).toMatchObject({ code: -1 })
  expect(await ask('user/login', { accounts, verify: code })).toMatchObject({ code: 0, data: { is_set_info: 1 } })
  expect(await ask('user/login', { accounts, verify: code })).toMatchObject({ code: -1 })
})

test('a changed account type stays, and nobody else\'s token does', async () => {
  // Signs in as `person` by default, which differs from this account's type, hence the popout.
  // After the switch the two agree.
  const { token, is_popout } = await signIn('13800138003')
  expect(is_popout).toBe(1)
  await ask('user/usertypeswitch', { user_type: 'person' }, String(token))
  expect(await signIn('13800138003')).toMatchObject({ is_popout: 0 })
  expect(await ask('user/tokenuserinfo', {}, 'unknown')).toMatchObject({ code: -400 })
})

test('what is exchanged leaves one ledger for the other', async () => {
  const token = String((await signIn('13800138000')).token)
  const held = async () => {
    const { integral, contribute } = (await ask('user/tokenuserinfo', {}, token)).data
    return [Number(integral), Number(contribute)] as const
  }
  const [points, value] = await held()
  await ask('usercontribute/change', { integral: '300' }, token)
  // One is no multiple of 100, one is negative, and one is a proper multiple but more than the
  // member holds. The final comparison shows that none of them moved anything: only 300 points
  // went, for a value of 3.
  for (const integral of ['250', '-100', '100000000']) {
    expect(await ask('usercontribute/change', { integral }, token)).toMatchObject({ code: -1 })
  }
  expect(await held()).toEqual([points - 300, value + 3])
})

test('every menu leads to a screen of the app', () => {
  const targets = [...JSON.stringify(menus).matchAll(/"(?:event_value|url)":"\/(pages[^?"]+)/g)].map(([, route]) => route!)
  // Guards the next check, which would also pass if the pattern matched nothing at all.
  expect(targets).toContain('pages/home/index')
  expect(targets.filter(route => !routes[route])).toEqual([])
})
