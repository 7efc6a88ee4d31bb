/*
 * Calls the handlers of the union service's first path table directly, with the clock faked, and
 * checks what companies may see and change. `applicant` joins a new member and files an
 * application; `settled` also moves the clock on so that the application is decided. Nothing here
 * resets the records between tests, so they keep apart by using new members and their own company
 * names.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { join, startSession } from '../../data/members'
import { Refusal, Reply } from '../../service'
import union from '../union'

// `vi.hoisted` runs before the imports, so the modules loaded below already see this folder in the
// environment.
vi.hoisted(() => process.env.SANDBOX_FOLDER = '/nowhere')
// The fake clock must be in place before a company applies, or `advanceTimersByTime` would not
// move the timers that decide the application.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

interface Row { id: number, name: string }
interface List { data: Row[] }

/** Asks as a phone does; a refusal throws. */
const caller = (token: string) => <T>(path: string, fields: object = {}) => {
  // Handlers read text fields, so numbers become strings and objects become JSON: `{ ids: [103] }`
  // arrives as '[103]'.
  const data = Object.fromEntries(Object.entries(fields)
    .map(([name, value]) => [name, typeof value === 'object' ? JSON.stringify(value) : String(value)]))
  const result = union[0]!.paths[path]!({ data, token, headers: {}, sms() {} })
  return (result instanceof Reply ? result.data : result) as T
}
const guest = caller('')

/**
 * Raised before each use, so no two applicants join with the same number.
 */
let phone = 15900000000
function applicant(company_name: string, more = {}) {
  const ask = caller(startSession(join(String(++phone))))
  const place = { province: 440000, city: 440100, county: 440106, address: '体育西路1号' }
  ask('shop/index/apply', { company_name, ...place, category: [{ category_id: 11, category_other: '花草茶' }], ...more })
  return { ask, id: ask<Row>('shop/index/info').id }
}

/**
 * The name matters: as the table below shows, some names end in a status that is not listed.
 */
function settled(name: string, more = {}) {
  const company = applicant(name, more)
  vi.advanceTimersByTime(3000)
  return company
}

const found = (query: object) => guest<List>('shop/index/shoplist', query).data.map(({ name }) => name)

// Until the clock moves, all three are alike: unlisted, and refused when they save. Afterwards
// only status 2 is listed.
test.each([
  ['青禾商贸', 2, ['青禾商贸']],
  ['白露筹备处', 0, []],
  ['测试商行', 3, []],
])('the application of %s ends with status %i', (name, status, listed) => {
  const { ask } = applicant(name)
  expect(found({ keywords: name })).toEqual([])
  expect(() => ask('shop/index/save', { fax: '1' })).toThrow('尚未入驻')
  vi.advanceTimersByTime(3000)
  expect(ask('shop/index/info')).toMatchObject({ status, category: [{ name: '茶叶酒水', category_other: '花草茶' }] })
  expect(found({ keywords: name })).toEqual(listed)
})

test('a list narrows by the trades below a trade, and by a region that exists', () => {
  const coffee = { category_id: 1, keywords: '咖啡' }
  // No region has the id 231, so it narrows nothing and both companies remain, while 310100 leaves
  // only the one in Shanghai.
  expect(found({ ...coffee, city_id: 231 })).toEqual(['上海半山咖啡有限公司', '昆明云岭咖啡有限公司'])
  expect(found({ ...coffee, city_id: 310100 })).toEqual(['上海半山咖啡有限公司'])
  expect(found({ ...coffee, category_id: 2 })).toEqual([])
})

test('what a company saves shows on its public pages, and its standing is not its own to save', () => {
  const { ask, id } = settled('南风茶社')
  // `id` and `is_korvanel` are sent along on purpose; the checks below expect the company's own id
  // and '0'.
  ask('shop/index/save', { describe: '<p>百年老号</p>', id: 101, is_korvanel: 1 })
  ask('shopslider/saveslider', { name: '门店', type: 1, images_url: 'a.png' })
  ask('shop/goods/GoodsCategorySave', { name: '红茶', id: '' })
  const [shelf] = ask<Row[]>('shop/goods/GoodsCategory')
  ask('shop/goods/save', { id: 0, name: '英红九号', price: '88', images_url: 'b.png', shop_category_id: shelf!.id })
  expect(guest('shop/index/detail', { id }))
    .toMatchObject({ shop: { id, describe: '<p>百年老号</p>', is_korvanel: '0' }, slider: [{ name: '门店' }] })
  expect(guest('shop/index/supply', { id })).toMatchObject({ data: [{ name: '红茶', goods: [{ title: '英红九号' }] }] })

  // Deleting a shelf keeps its goods, which move to the group '其他商品'.
  ask('shop/goods/GoodsCategoryDelete', { id: shelf!.id })
  expect(guest('shop/index/supply', { id })).toMatchObject({ data: [{ name: '其他商品', goods: [{ title: '英红九号' }] }] })
})

test('a team gains who applies to it, and loses who is removed', () => {
  const leader = settled('北辰集团')
  const member = settled('北辰分号', { pid: leader.id })
  expect(leader.ask('shop/index/MyTeam')).toMatchObject({ data: [{ id: member.id }] })
  // Removal ends only the tie to the leader; the company itself can still be found by name.
  leader.ask('shop/index/RemoveTeamMember', { ids: [member.id] })
  expect(found({ pid: leader.id })).toEqual([])
  expect(found({ keywords: '北辰分号' })).toEqual(['北辰分号'])
})

// Each record belongs to someone else. A guest must be stopped by the login check, and a settled
// company by a `Refusal`, whose wording may differ from path to path.
test.each([
  ['shop/goods/save', { id: 10100, name: '茶', price: '1', images_url: 'a.png' }],
  ['shop/goods/delete', { ids: 10100 }],
  ['shop/goods/GoodsCategoryDelete', { id: 10100 }],
  ['shop/nav/delete', { ids: 10100 }],
  ['shopslider/sliderdelete', { id: 10100 }],
  ['shop/index/RemoveTeamMember', { ids: [103] }],
])('%s reaches no record of another company', (path, fields) => {
  expect(() => guest(path, fields)).toThrow('登录失效')
  expect(() => settled('路过商行').ask(path, fields)).toThrow(Refusal)
})
