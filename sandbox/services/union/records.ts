/** Changing the lists that a company keeps. Each is searched among its own, so nobody reaches another's. */
import { nextId } from '../../data/alliance'
import { takeOut } from '../../data/rows'
import { type Call, need, refuse, Reply } from '../../service'

/** The list in a JSON text; a single value counts as a list of one. */
export function listIn<T>(text = ''): T[] {
  try {
    return [JSON.parse(text) as T | T[]].flat() as T[]
  } catch {
    return []
  }
}

export function idsIn({ data }: Call) {
  const ids = listIn(data.ids ?? data.id).map(Number)
  return ids.length ? ids : refuse('请选择要删除的内容')
}

export const sortIn = ({ data }: Call) => Number(data.sort) || 0

/** What a form for goods sends, checked. */
export function goodsIn(call: Call) {
  const { name, price, images_url } = need(call.data, { name: '请输入名称', price: '请输入价格', images_url: '请上传图片' })
  if (!/^\d+(\.\d{1,2})?$/.test(price.trim())) refuse('价格格式不正确')
  return { name, price: Number(price).toFixed(2), images_url, sort: sortIn(call) }
}

export const rowIn = <T extends { id: number }>(rows: T[], id: unknown) =>
  rows.find(row => row.id === Number(id)) ?? refuse('记录不存在或已删除')

/** Changes the row with the call's `id`, or adds one when it names none. */
export function saveRow<T extends { id: number }>(rows: T[], { data }: Call, fields: Omit<T, 'id'>) {
  if (Number(data.id)) Object.assign(rowIn(rows, data.id), fields)
  else rows.push({ id: nextId(), ...fields } as T)
  return new Reply('保存成功')
}

export function deleteRows(rows: { id: number }[], call: Call) {
  for (const row of idsIn(call).map(id => rowIn(rows, id))) takeOut(rows, row)
  return new Reply('删除成功')
}
