import type { Id } from '@/api/service'
import type { EditedField } from '@/features/sections/fields'

export const blankGoods = { id: 0, name: '', price: '', images_url: '', sort: '' }

export const goodsFields: EditedField<keyof typeof blankGoods>[] = [
  { field: 'name', type: 'text', label: '产品名称', missing: '请输入名称' },
  { field: 'price', type: 'text', label: '产品价格', missing: '请输入价格' },
  { field: 'images_url', label: '产品图片', type: 'image', missing: '请上传图片' },
  { field: 'sort', type: 'text', label: '排序' },
]

/** These lists have no paging: one page holds everything. */
export const wholeList = { page_size: 1000, page: 1 }

/** A row of a list: goods, or a navigation entry, which has a `title` and an `icon`. */
export type ListedRow = { id: Id } & Partial<Record<'name' | 'images_url' | 'price' | 'title' | 'icon', string>>
