import type { Id } from '@/api/service'

/** These lists have no paging: one page holds everything. */
export const wholeList = { page_size: 1000, page: 1 }

/** A row of a list: goods, or a navigation entry, which has a `title` and an `icon`. */
export type ListedRow = { id: Id } & Partial<Record<'name' | 'images_url' | 'price' | 'title' | 'icon', string>>
