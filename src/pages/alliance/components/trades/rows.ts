/** The trades that a company names, a row for each. The last row is always empty, for one more. */
import type { AllianceCategory, CategoryRow, SettleRecord } from '@/api/union'

const blank = (isFirst = false): CategoryRow =>
  ({ label: isFirst ? '项目分类' : '', required: isFirst, category_id: 0, category_other: '', name: '', showChild: false })

export const firstRows = () => [blank(true)]

/** The company's own words for a trade stay, and show. */
export const rowsOf = ({ category }: SettleRecord): CategoryRow[] => [
  ...(category || []).map(({ category_id, name, category_other }, at) =>
    ({ ...blank(at === 0), category_id, name, category_other: category_other ?? '', showChild: !!category_other })),
  blank(),
]

/** What is sent. */
export const chosen = (rows: CategoryRow[]) => rows.filter(row => Number(row.category_id) !== 0)

export const holds = (rows: CategoryRow[], { id }: AllianceCategory) =>
  rows.some(row => String(row.category_id) === String(id))

export function withTrade(rows: CategoryRow[], place: number, { id, name, showChild }: AllianceCategory) {
  const picked = rows.map((row, at) =>
    at === place ? { ...row, category_id: id, name, showChild: String(showChild) !== '0' } : row)
  return chosen(picked).length < picked.length ? picked : [...picked, blank()]
}
