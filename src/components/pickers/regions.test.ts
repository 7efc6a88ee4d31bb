/*
 * Tries three region pickers that differ in where their regions come from and in what they give
 * back. `CitySelect` opens from a field and keeps its table in local storage, `pickerCity` fetches
 * a tree, and `publiccityPicker` is handed one by its caller. The cases turn on regions with fewer
 * than three levels, on what happens to later wheels when an earlier one turns, and on requests
 * that fail.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { draw } from '../../../tests/draw'
import CitySelect from './CitySelect.vue'
import pickerCity from './pickerCity.vue'
import publiccityPicker from './publiccityPicker.vue'

const district = (id: number, name: string) => ({ id, name, items: [] })
/**
 * The three provinces differ in depth: 浙江省 has cities with districts, 香港 has one level below it
 * and 澳门 has none.
 */
const tree = [
  {
    id: 1,
    name: '浙江省',
    items: [
      { id: 11, name: '杭州市', items: [district(111, '上城区'), district(112, '西湖区')] },
      { id: 12, name: '宁波市', items: [district(121, '海曙区'), district(122, '江北区')] },
    ],
  },
  { id: 2, name: '香港', items: [district(21, '九龙')] },
  { id: 3, name: '澳门', items: [] },
]
const reply = (body: unknown) => Promise.resolve(new Response(JSON.stringify(body)))

beforeEach(() => {
  // A table stored by one test would spare the next its request, and the tests that count or fail
  // requests would no longer hold.
  localStorage.clear()
  vi.restoreAllMocks()
})

test('the address field starts at the first entry of the table', async () => {
  const field = await draw(CitySelect, {}, '省-市-区')
  // The table is large, and fetched with the first field.
  await vi.waitFor(() => expect(localStorage.getItem('allCityData')).toContain('"version":2'), 4000)
  // Waiting for the stored table first means that the wheels have their entries when the field is
  // opened.
  await field.tap('省-市-区')
  await field.tap('确定')
  expect(field.events).toEqual([
    ['change', { index: [0, 0, 0], data: ['北京市', '北京辖区', '东城区'], code: [null, null, null] }],
  ])
  // Confirming closes the wheels, so none are drawn any more.
  expect(field.wheels()).toEqual([])
})

test('a turned wheel sets those after it back; a city without districts leaves the third name empty', async () => {
  const field = await draw(CitySelect, {}, '地区')
  await field.tap('地区')
  await vi.waitFor(() => expect(field.wheels()).toHaveLength(3))
  await field.turn(0, '浙江省')
  await field.turn(1, '宁波市')
  await field.turn(2, '海曙区')
  // Leaving 浙江省 drops the city and district chosen under it.
  await field.turn(0, '台湾省')
  await field.turn(1, '高雄市')
  // 高雄市 has no districts here, so the third wheel goes. The result still has three places, with
  // index 0 and an empty name in the last.
  expect(field.wheels()).toHaveLength(2)
  await field.tap('确定')
  expect(field.events[0]![1]).toEqual({ index: [31, 1, 0], data: ['台湾省', '高雄市', ''], code: [null, null, null] })
})

test('the legacy table is asked for once and kept with its codes', async () => {
  const areas = [{ name: '甲省', code: '1', city: [{ name: '乙市', code: '2', area: [{ name: '丙区', code: '3' }] }] }]
  const fetch = vi.spyOn(globalThis, 'fetch').mockImplementation(() => reply({ error: 0, data: { areas } }))
  // The second visit draws a new field, which has to find the table of the first, codes included.
  for (let visit = 0; visit < 2; visit++) {
    const field = await draw(CitySelect, { legacy: true }, '地区')
    await field.tap('地区')
    await vi.waitFor(() => expect(field.wheels()).toHaveLength(3))
    await field.tap('确定')
    expect(field.events[0]![1]).toMatchObject({ data: ['甲省', '乙市', '丙区'], code: ['1', '2', '3'] })
  }
  expect(fetch).toHaveBeenCalledOnce()
})

test('a table that did not come is asked for again on the next opening', async () => {
  vi.spyOn(globalThis, 'fetch')
    .mockRejectedValueOnce(new TypeError('offline'))
    .mockImplementation(() => reply({ error: 0, data: { areas: [{ name: '甲省', code: '1', city: [] }] } }))
  const field = await draw(CitySelect, { legacy: true }, '地区')
  await field.tap('地区')
  // Only the first request fails, so a wheel after a single tap shows that the table was asked for
  // again. A province without cities gives one wheel.
  await vi.waitFor(() => expect(field.wheels()).toEqual([['甲省']]))
})

test('a wheel whose regions did not come offers a retry', async () => {
  const fetch = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('offline'))
  const wheel = await draw(pickerCity, { show: true })
  await vi.waitFor(() => expect(document.body.textContent).toContain('加载失败'))
  // The working reply is set before the tap, and the request that the tap starts is the one to
  // receive it.
  fetch.mockImplementation(() => reply({ code: 0, data: tree }))
  await wheel.tap('加载失败，点击重试')
  await vi.waitFor(() => expect(wheel.wheels()).toHaveLength(3))
})

test('the region file opens on the regions that were stored', async () => {
  vi.spyOn(globalThis, 'fetch').mockImplementation(() => reply({ code: 0, data: tree }))
  // Stored ids may be text or numbers: "1" finds the province 1, and all of them come back as
  // numbers.
  const wheel = await draw(pickerCity, { show: true, ids: ['1', 12, 122] })
  await vi.waitFor(() => expect(wheel.wheels()).toHaveLength(3))
  await wheel.tap('确定')
  expect(wheel.events).toEqual([['confirm', { ids: [1, 12, 122], values: ['浙江省', '宁波市', '江北区'] }]])
})

test('the region file gives ids and names; a region without cities is its own', async () => {
  vi.spyOn(globalThis, 'fetch').mockImplementation(() => reply({ code: 0, data: tree }))
  const wheel = await draw(pickerCity, { show: true })
  await vi.waitFor(() => expect(wheel.wheels()).toHaveLength(3))
  await wheel.turn(1, '宁波市')
  await wheel.turn(2, '江北区')
  await wheel.tap('确定')
  // `pickerCity` doesn't close itself on a confirm, so the same wheels can be turned and confirmed
  // again.
  for (const region of ['香港', '澳门']) {
    await wheel.turn(0, region)
    await wheel.tap('确定')
  }
  await wheel.tap('取消')
  // 澳门 has no cities, so its id 3 also fills the city's place, giving [3, 3], while its name is
  // given once.
  expect(wheel.events).toEqual([
    ['confirm', { ids: [1, 12, 122], values: ['浙江省', '宁波市', '江北区'] }],
    ['confirm', { ids: [2, 21], values: ['香港', '九龙'] }],
    ['confirm', { ids: [3, 3], values: ['澳门'] }],
    ['close'],
  ])
})

test.each([[1, ['浙江省']], [2, ['浙江省', '杭州市']], [3, ['浙江省', '杭州市', '上城区']]])(
  'a wheel over the caller\'s tree with %i columns',
  async (column, names) => {
    const wheel = await draw(publiccityPicker, { column, citydata: tree })
    expect(wheel.wheels()).toHaveLength(column)
    await wheel.tap('确定')
    // The chosen entries are the tree's own objects, one for each column, so only their names are
    // compared.
    const [[event, chosen]] = wheel.events as [[string, { name: string }[]]]
    expect([event, chosen.map(({ name }) => name)]).toEqual(['confirmfun', names])
  },
)

test('it keeps the place of later wheels as far as their lists reach', async () => {
  const wheel = await draw(publiccityPicker, { citydata: tree })
  await wheel.turn(2, '西湖区')
  // 西湖区 is second in its list, and the second place is kept under 宁波市, which gives 江北区, 122. 香港
  // has a single entry, so the place falls back to 九龙, 21, and no third id follows.
  await wheel.turn(1, '宁波市')
  await wheel.tap('确定')
  await wheel.turn(0, '香港')
  await wheel.tap('确定')
  const ids = wheel.events.map(([, chosen]) => (chosen as { id: number }[]).map(({ id }) => id))
  expect(ids).toEqual([[1, 12, 122], [2, 21]])
})

test('without regions there is nothing to confirm', async () => {
  const wheel = await draw(publiccityPicker)
  await wheel.tap('确定')
  await wheel.tap('取消')
  // The confirm emitted nothing; the one event comes from the cancel.
  expect(wheel.events).toEqual([['closefun']])
})
