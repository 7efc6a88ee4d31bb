/*
 * Checks how `findGoods` chooses among groups and what it adds to the goods: the group's name and
 * id where the category matches, and a list of specifications in every case.
 */
import { expect, test } from 'vitest'
import type { SpecGroup, SupplyGoods } from '@/api/union'
import { findGoods } from './goods'

/**
 * Category "1" is text while group ids are numbers, so matching must not depend on the type.
 */
const goods = (title: string, more: Partial<SupplyGoods> = {}) => ({ id: 7, title, images: '', shop_category_id: '1', ...more })
const colours: SpecGroup[] = [{ name: '颜色', value: [] }]

test('goods in two groups are taken from the later one, which is named only if it is their own', () => {
  const own = { id: 1, name: '热销', goods: [goods('甲', { specifications: { choose: colours } })] }
  const other = { id: 2, name: '新品', goods: [goods('乙'), goods('丙', { id: 8 })] }
  const empty = { id: 3, name: '空' }

  expect(findGoods([other, own, empty], '7')).toMatchObject({ title: '甲', cate_name: '热销', cate_id: 1, specs: colours })
  // 乙 stands in group 2 but belongs to category 1, hence no group name.
  expect(findGoods([own, other], 7)).toMatchObject({ title: '乙', specs: [] })
  expect(findGoods([own, other], 7)).not.toHaveProperty('cate_name')
})

test.each([undefined, {}, { choose: null }, { choose: '' as const }])('specifications %j are none', specifications => {
  expect(findGoods([{ id: 1, name: '热销', goods: [goods('甲', { specifications })] }], 7)?.specs).toEqual([])
})
