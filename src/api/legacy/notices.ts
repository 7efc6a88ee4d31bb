/** The public notices. */
import { $get, asServiceReply } from '.'

export interface Notice {
  id: number | string
  title: string
  /** Who published it. */
  company: string
  create_time: string
}

export const noticeList = (page: number) =>
  $get<{ list?: Notice[], total?: number }>('', { r: 'publicity.index.get_list', page }).then(asServiceReply)

/** `content` is HTML. */
export const noticeDetail = (id: string) =>
  $get<Omit<Notice, 'id'> & { content: string }>('', { r: 'publicity.index.get_detail', id }).then(asServiceReply)
