/** Where the taps of the headlines lead. */
import type { Id, MenuItem, PageShare } from '@/api/service'
import { openMenuItem } from '@/links/menu'
import { showShare } from '@/links/share'
import { openScreen } from '@/platform/screens'

const readers = new Map([['text', 'detail'], ['video', 'videoDetail']])

/** Opens the reader that fits an article's type; `isOwn` loads it as its author's copy. */
export const openArticle = ({ id, type }: { id: Id, type: string }, isOwn = false) =>
  openScreen(`/pages/top/${readers.get(type) ?? 'fileDetail'}?${isOwn ? 'is_user=1&' : ''}id=${id}`)

/** Follows an entry of a menu, a banner or an advert. */
export const listtabfun = (entry: Pick<MenuItem, 'event_type' | 'event_value'>) => openMenuItem(entry, { strict: true })

/** Offers a service's record to WeChat, also one that hasn't come yet. */
export const uniShare = (share?: Partial<PageShare>) => showShare({ url: '', title: '', content: '', image: '', ...share })
