/** What many of the assistant's replies have in common. */
import { memberById } from '../../data/members'
import { pageOf } from '../../service'

export const nameOf = (id: number) => memberById(id)?.nickname || '新会员'

/** The record that a screen's share button offers. */
export const shareOf = (route: string, title: string, content: string, share_img = 'sandbox://images/icon-brain.png') =>
  ({ url: `https://veldra.example/#${route}`, title, content, share_img })

/** One page of a list whose rows stand under `data_list`. */
export function dataList<Row>(rows: Row[], query: Record<string, string>) {
  const { data, ...counts } = pageOf(rows, query)
  return { data_list: data, ...counts }
}
