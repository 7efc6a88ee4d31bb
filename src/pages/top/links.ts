/** Where the taps of the headlines lead. */
import type { Id, MenuItem } from '@/api/service'
import { openScreen } from '@/platform/screens'
import { openMenuItem } from '@/utils/menu'

const readers = new Map([['text', 'detail'], ['video', 'videoDetail']])

/** Opens the reader that fits an article's type; `isOwn` loads it as its author's copy. */
export const openArticle = ({ id, type }: { id: Id, type: string }, isOwn = false) =>
  openScreen(`/pages/top/${readers.get(type) ?? 'fileDetail'}?${isOwn ? 'is_user=1&' : ''}id=${id}`)

/** Follows an entry of a menu, a banner or an advert. */
export const openEntry = (entry: Pick<MenuItem, 'event_type' | 'event_value'>) => openMenuItem(entry, { strict: true })

export const signInRoute = (home: string) => `/pages/loginAndRegister/login?pagename=top&tourl=${home}`
