/** A menu or record of the sandbox that names an undeclared route is a tap that does nothing. */
import { expect, test, vi } from 'vitest'
import { routes } from '../src/routes'
import { memberByPhone, startSession } from './data/members'
import { Refusal, type Service } from './service'

vi.hoisted(() => process.env.SANDBOX_FOLDER = '/nowhere')

const menus = import.meta.glob('./data/**/menus.ts', { eager: true })
const standIns = import.meta.glob<Service | Service[]>(['./services/*.ts', '!./services/*.test.ts'], { eager: true, import: 'default' })

/** The assistant's menu names its way out like a route. */
const signOut = 'pages/brain/Logout'

/** What each path answers the sample member when it is sent no fields. */
async function replies() {
  const member = memberByPhone('13800138000')!
  const answered: Record<string, unknown> = {}
  for (const { at, paths } of Object.values(standIns).flat()) {
    for (const [path, handler] of Object.entries(paths)) {
      try {
        answered[`${at} ${path}`] = await handler({ data: {}, headers: {}, token: startSession(member), sms() {} })
      } catch (error) {
        if (!(error instanceof Refusal)) throw error
      }
    }
  }
  return answered
}

function routesIn(value: unknown, field = ''): string[] {
  if (value && typeof value === 'object') return Object.entries(value).flatMap(([name, inner]) => routesIn(inner, name))
  // A `linkurl` may be a path of the former web site.
  return typeof value === 'string' && value.startsWith('/pages/') && field !== 'linkurl' ? [value.slice(1).split('?')[0]!] : []
}

test('every route in the menus and replies of the sandbox is declared', async () => {
  vi.useFakeTimers()
  const named = Object.entries({ ...menus, ...await replies() })
    .flatMap(([source, value]) => routesIn(value).map(route => ({ source, route })))
  expect(new Set(named.map(({ route }) => route)).size).toBeGreaterThan(100)
  expect(named.filter(({ route }) => route !== signOut && !(route in routes))).toEqual([])
})
