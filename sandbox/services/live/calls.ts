/** Reading the calls of the live service. */
import { type Call, pageOf } from '../../service'

/** This service calls a page's size `pagenum`, and its rows `datas`. */
export function paged<T>(rows: T[], { page = '1', pagenum = '' }: Call['data']) {
  const { data: datas, ...counts } = pageOf(rows, { page, page_size: pagenum })
  return { datas, ...counts }
}
