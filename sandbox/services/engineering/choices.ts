/** The categories and areas of the engineering service. */
import { upTo } from '../../data/regions'

export interface Group { id: number, name: string, items: { id: number, name: string }[] }

/** An entry's id is its group's, a hundredfold, and its place. */
const group = (id: number, name: string, items: string[]): Group =>
  ({ id, name, items: items.map((name, at) => ({ id: id * 100 + at + 1, name })) })

/** `type`: 1 a plain project, 2 a procurement, 3 a bid result. */
export const projectCategories = [
  { ...group(1, '工程项目', ['房屋建筑', '市政道路', '装饰装修', '机电安装', '园林绿化']), type: 1 },
  { ...group(2, '采购信息', ['建筑材料', '机械设备', '电线电缆']), type: 2 },
  { ...group(3, '中标结果', ['施工中标', '设计中标', '监理中标']), type: 3 },
]

/** `other`: the team names its trade itself. */
export const teamCategories = [
  { ...group(11, '土建施工', ['主体结构', '地基基础', '钢结构']), other: 0 },
  { ...group(12, '装饰安装', ['室内装修', '幕墙门窗', '水电消防']), other: 0 },
  { ...group(13, '市政园林', ['道路桥梁', '园林景观']), other: 0 },
  { ...group(19, '其他', []), other: 1 },
]

export const areas: Group[] = upTo(2).filter(({ items }) => items.length)

/** The group and the entry that an entry's id names; nothing where there is none. */
export function placeOf<G extends Group>(groups: G[], id: number) {
  const group = groups.find(({ items }) => items.some(item => item.id === id))
  return group && { group, item: group.items.find(item => item.id === id)! }
}

/** For a filter: a first group that stands for everything (id 0), and a first entry for the whole of each group. */
export const withAll = (groups: Group[], everything: string) => [
  { id: 0, name: everything, items: [{ id: 0, name: '不限' }] },
  ...groups.map(({ id, name, items }) => ({ id, name, items: [{ id, name: '全部' }, ...items] })),
]

/** Whether an entry falls under a choice of such a filter. */
export const fallsUnder = (groups: Group[], entry: number, choice: number) =>
  !choice || choice === entry || choice === placeOf(groups, entry)?.group.id

/** "广东省 广州市", of a city's id; a province's gives its name alone, 0 "全国". */
export function areaName(city: number) {
  const place = placeOf(areas, city)
  if (!place) return areas.find(({ id }) => id === city)?.name ?? '全国'
  return [...new Set([place.group.name, place.item.name])].join(' ')
}
