/** The public notices. */
import { legacy, type LegacyPage } from '.'

export interface Notice {
  id: number | string
  title: string
  /** Who published it. */
  company: string
  create_time: string
}

export const noticeList = (page: number) => legacy.get<LegacyPage<Notice>>('publicity.index.get_list', { page })

/** `content` is HTML. */
export const noticeDetail = (id: string) =>
  legacy.get<Omit<Notice, 'id'> & { content: string }>('publicity.index.get_detail', { id })
