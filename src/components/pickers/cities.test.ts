/*
 * Taps through the two city pickers over one small set of cities. `City` gets it by a mocked
 * fetch, gathers names and ids up to a limit and closes itself when that is reached; `NynCityList`
 * is handed the cities, or none, and gives out one choice for each tap.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { notice } from '@/platform/feedback'
import { draw } from '../../../tests/draw'
import City from './City.vue'
import NynCityList from './NynCityList.vue'

const cities = {
  G: [{ id: 1, name: '广州市' }, { id: 2, name: '贵阳市' }],
  H: [{ id: 3, name: '杭州市' }, { id: 4, name: '邯郸市(河北)' }],
}

beforeEach(() => {
  // Each call builds a new `Response`, because a body can be read only once.
  vi.spyOn(globalThis, 'fetch').mockImplementation(() =>
    Promise.resolve(new Response(JSON.stringify({ code: 0, data: { cities, hotCities: [{ id: 1, name: '广州市' }] } }))))
})

async function open(props: Record<string, unknown>) {
  const list = await draw(City, props)
  await vi.waitFor(() => expect(list.place.textContent).toContain('贵阳市'))
  return list
}

// Without `max` the limit is 2, and reaching it confirms without a tap on "确认". That button gives
// ids only where the caller passed some: the third case has names alone, the fifth adds 2 to the
// given 3.
test.each([
  ['one city ends it', { max: 1 }, ['杭州市'], [{ names: '杭州市', ids: '3' }]],
  ['two cities in the order of choice', {}, ['杭州市', '贵阳市'], [{ names: '杭州市,贵阳市', ids: '3,2' }]],
  ['a second tap takes a city back', {}, ['杭州市', '杭州市', '贵阳市', '确认'], [{ names: '贵阳市' }]],
  ['the whole country', {}, ['全国'], [{ names: '全国', ids: 0 }]],
  ['ids on "确认" where some were given', { city: '杭州市', cityIds: '3', max: 3 }, ['贵阳市', '确认'], [{ names: '杭州市,贵阳市', ids: '3,2' }]],
  ['one of a full choice goes with its id', { city: '杭州市,贵阳市', cityIds: '3,2' }, ['杭州市', '确认'], [{ names: '贵阳市', ids: '2' }]],
])('%s', async (_, props, taps, choices) => {
  const list = await open(props)
  for (const tap of taps) await list.tap(tap)
  expect(list.events).toEqual([...choices.map(choice => ['confirm', choice]), ['close']])
})

test('a full choice takes no other city', async () => {
  const list = await open({ city: '杭州市,贵阳市' })
  await list.tap('广州市')
  expect(notice.value?.text).toBe('最多选取2个')
  // The picker stays open, with the choice as it was.
  expect(list.events).toEqual([])
})

test('without the file the whole country can still be chosen', async () => {
  // The body isn't JSON either, so neither the status nor the text yields cities.
  vi.spyOn(globalThis, 'fetch').mockImplementation(() => Promise.resolve(new Response('Bad gateway', { status: 502 })))
  const list = await draw(City)
  await vi.waitFor(() => expect(list.place.textContent).toContain('加载失败'))
  await list.tap('全国')
  expect(list.events[0]).toEqual(['confirm', { names: '全国', ids: 0 }])
})

// The text is searched for as it stands: as a pattern, "." would find every city and "(" would be
// an error.
test.each([
  ['州', ['广州市', '杭州市']],
  ['(', ['邯郸市(河北)']],
  ['.', []],
  ['', ['广州市', '贵阳市', '杭州市', '邯郸市(河北)']],
])('a search for "%s"', async (text, names) => {
  const list = await draw(NynCityList, { address: [{}, cities] })
  const input = list.place.querySelector('input')!
  // Typing "x" first makes the empty text a real change, which has to bring the full list back.
  for (const typed of ['x', text]) {
    input.value = typed
    input.dispatchEvent(new Event('input'))
  }
  await vi.waitFor(() => expect([...list.place.querySelectorAll('.letter-city-list-scroll button')]
    .map(city => city.textContent?.trim())).toEqual(names))
})

test('a picked city comes whole, the whole country as its caller wants it', async () => {
  const list = await draw(NynCityList, { address: [{}, cities] })
  await list.tap('贵阳市')
  await list.tap('全国')
  // A city is the very entry from the list, with its id; the whole country is a bare text unless
  // `whole` says otherwise.
  expect(list.events).toEqual([['bindCity', cities.G[1]], ['bindCity', '全国']])

  const whole = { id: '9999999999', name: '全国' }
  const other = await draw(NynCityList, { whole })
  await other.tap('全国')
  expect(other.events).toEqual([['bindCity', whole]])
})
