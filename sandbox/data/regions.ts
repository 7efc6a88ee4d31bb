/** Provinces, cities, districts and streets, from the national list of administrative divisions. */
import { createRequire } from 'node:module'

export interface Region {
  id: number
  name: string
  items: Region[]
}

const names = createRequire(import.meta.url)('gb2260/lib/201607.json') as Record<string, string>
const all = Object.entries(names).map(([code, name]): Region => ({ id: Number(code), name, items: [] }))
const isPlaceholder = ({ name }: Region) => ['市辖区', '县'].includes(name)

/** Counties that answer to their province stand among its cities, and a municipality is its own only city. */
const citiesOf = (province: Region) => all
  .filter(({ id }) => id > province.id && id < province.id + 10_000 && id % 100 === 0)
  .flatMap(city => {
    const districts = all.filter(region => region.id > city.id && region.id < city.id + 100 && !isPlaceholder(region))
    if (city.id % 10_000 >= 9000) return districts
    return { ...city, items: districts }
  })

function withCities(province: Region): Region {
  const cities = citiesOf(province)
  if (!cities.some(isPlaceholder)) return { ...province, items: cities }
  const districts = cities.flatMap(({ items }) => items)
  return { ...province, items: [{ id: province.id + 100, name: province.name, items: districts }] }
}

export const regions = all.filter(({ id }) => id % 10_000 === 0).map(withCities)
const cities = regions.flatMap(({ items }) => items)

/** The regions without what lies below a level: 1 provinces, 2 cities, 3 districts. */
export const upTo = (level: number, from = regions): Region[] =>
  from.map(({ id, name, items }) => ({ id, name, items: level > 1 ? upTo(level - 1, items) : [] }))

const streets = ['城关街道', '新华街道', '人民路街道', '东风街道', '和平街道', '滨江街道', '高新街道', '长安镇', '永兴镇']

/** What lies directly in a region, down to streets; the provinces when none is named. */
export function within(id?: number): Region[] {
  if (!id) return regions
  const found = [...regions, ...cities].find(region => region.id === id)
  return found?.items ?? streets.map((name, at) => ({ id: id * 100 + at + 1, name, items: [] }))
}

/** The names of a place's regions; empty for one that doesn't lie in the one above it. Some provinces are one city. */
export function regionNames(place: Partial<Record<'province' | 'city' | 'county', number>>) {
  const province = regions.find(({ id }) => id === place.province)
  const city = (province?.items.length ? province.items : [province]).find(region => region?.id === place.city)
  const county = city?.items.find(({ id }) => id === place.county)
  return { province_name: province?.name ?? '', city_name: city?.name ?? '', county_name: county?.name ?? '' }
}

/** 1 a province, 2 a city, 3 a district, 4 a street; 0 where no region has this id. */
export function levelOf(id: number) {
  const districts = cities.flatMap(({ items }) => items)
  const streets = districts.filter(district => district.id === Math.floor(id / 100)).flatMap(({ id }) => within(id))
  return [regions, cities, districts, streets].findIndex(level => level.some(region => region.id === id)) + 1
}

// The first character of each letter in the order of the dictionary.
const letters = [...'A阿B八C擦D搭E蛾F发G嘎H哈J击K喀L垃M妈N拿P趴Q七R然S撒T塌W挖X夕Y压Z匝'.matchAll(/(\w)(.)/gu)]
const { compare } = new Intl.Collator('zh-Hans-u-co-pinyin')
/** Characters whose usual reading isn't the one in these names. */
const readings: Record<string, string> = { 重庆市: 'C', 长春市: 'C', 长沙市: 'C', 长治市: 'C', 厦门市: 'X' }
export const initialOf = (name: string) =>
  readings[name] ?? letters.filter(([, , first]) => compare(first!, name[0]!) <= 0).at(-1)?.[1] ?? 'A'

/** Cities by their initial letter, and those that most people look for. */
export const citiesByLetter = {
  cities: Object.fromEntries([...'ABCDEFGHJKLMNPQRSTWXYZ'].map(letter =>
    [letter, cities.filter(({ name }) => initialOf(name) === letter).map(({ id, name }) => ({ id, name }))])),
  hotCities: ['北京市', '上海市', '广州市', '深圳市', '杭州市', '成都市', '武汉市', '南京市', '重庆市', '西安市', '苏州市', '长沙市']
    .map(name => ({ id: cities.find(city => city.name === name)!.id, name })),
}
