/** A link to an undeclared route is a tap that does nothing. */
import { readdirSync, readFileSync } from 'node:fs'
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

/** Names of former pages, which the code gives a screen of today, and links that open nothing yet. */
const undeclared = [
  signOut,
  'pages/changce/article/list',
  'pages/custom/index',
  'pages/custom/index2',
  'pages/index/index',
  'pages/member/index/index',
  'pages/web/index',
  'pages/zy/sign/index',
  'pages/zy/sign/records',

  'pages/alliance/all_index',
  'pages/announcementPage/diyPage',
  'pages/goods-detail/goods-detail',
  'pages/plugins/shop/category/category',
  'pages/plugins/shop/detail2/detail2',
  'pages/plugins/shop/merchants/merchants',
  'pages/recruitment/Amap/Amap',
  'pages/recruitment/createAResume',
  'pages/recruitment/createJobs',
  'pages/recruitment/curriculumVitae',
  'pages/recruitment/enterpriseAudit',
  'pages/recruitment/firmInformation',
  'pages/recruitment/jobList',
  'pages/recruitment/jobManagementCenter',
  'pages/recruitment/talentMarket',
  'pages/webview/webview',
]

test('every route in the code is declared', () => {
  const texts = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter(file => /(?<!\.test)\.(ts|vue)$/.test(file)).map(file => readFileSync(`src/${file}`, 'utf8'))
  const named = new Set(texts.flatMap(text => [...text.matchAll(/['"`]\/?(pages\/[\w/-]+)(?=['"`?])/g)].map(([, route]) => route!)))
  expect(named.size).toBeGreaterThan(300)
  // A folder is named where its screens are told apart later.
  const isDeclared = (name: string) => name in routes || Object.keys(routes).some(route => route.startsWith(`${name}/`))
  expect([...named].filter(route => !isDeclared(route)).sort()).toEqual(undeclared.sort())
})
