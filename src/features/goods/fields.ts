import type { Id } from '@/api/service'

export interface GoodsField<Name extends string = string> {
  field: Name
  /** A line of text unless told. */
  kind?: 'picture' | 'html'
  label?: string
  placeholder?: string
  /** What stands under the field when it is left empty. Without it the field may stay so. */
  whenEmpty?: string
  /** The field of the loaded record whose picture is shown until the member removes it. */
  preview?: Name
}

export const blankGoods = { id: 0, name: '', price: '', images_url: '', sort: '' }

export const goodsFields: GoodsField<keyof typeof blankGoods>[] = [
  { field: 'name', label: '产品名称', whenEmpty: '请输入名称' },
  { field: 'price', label: '产品价格', whenEmpty: '请输入价格' },
  { field: 'images_url', label: '产品图片', kind: 'picture', whenEmpty: '请上传图片' },
  { field: 'sort', label: '排序' },
]

/** These lists have no paging: one page holds everything. */
export const wholeList = { page_size: 1000, page: 1 }

/** A row of a list: goods, or a navigation entry, which has a `title` and an `icon`. */
export type ListedRow = { id: Id } & Partial<Record<'name' | 'images_url' | 'price' | 'title' | 'icon', string>>
