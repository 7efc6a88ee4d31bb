import type { Id } from '@/api/service'
import type { SpecGroup, SpecValue, SupplyGoods, SupplyGoodsGroup } from '@/api/union'

export interface ChosenGoods extends SupplyGoods {
  /** Of the group that it was found in, if that is its own category. */
  cate_name?: string
  cate_id?: Id
  specs: SpecGroup[]
}

const isSame = (one: Id, other: Id) => String(one) === String(other)

/** Of goods that stand in several groups, the last. */
export function findGoods(groups: SupplyGoodsGroup[], id: Id) {
  const matchesIn = ({ goods }: SupplyGoodsGroup) => (goods ?? []).filter(one => isSame(one.id, id))
  return groups.flatMap(group => matchesIn(group).map((goods): ChosenGoods => ({
    ...goods,
    ...isSame(goods.shop_category_id, group.id) && { cate_name: group.name, cate_id: group.id },
    specs: goods.specifications?.choose || [],
  }))).at(-1)
}

export const stateWords = ({ is_active, is_dont, is_disabled }: SpecValue) => [is_active, is_dont, is_disabled]

export const isAvailable = (value: SpecValue) => !value.is_dont && !stateWords(value).includes('disabled')

/** One value of a group at a time; a second tap takes the choice back. */
export function chooseValue(group: SpecGroup, tapped: SpecValue) {
  for (const value of group.value) value.is_active = value === tapped && !value.is_active ? 'active' : ''
}

export function clearStates(groups: SpecGroup[]) {
  for (const value of groups.flatMap(group => group.value ?? [])) value.is_active = value.is_dont = value.is_disabled = ''
}
