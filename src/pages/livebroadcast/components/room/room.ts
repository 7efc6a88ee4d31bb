/** What the anchor's room and the audience's have in common. */
import { hosts } from '@/config'
import { useShareSheet } from '@/platform/share-sheet'

export const roomPicture = (name: string) => `${hosts.images}/static/image/live/${name}.png`

/** The service has no share record for a room. */
export const openShareSheet = () =>
  useShareSheet().show({ content: { type: 0, href: '', title: '测试@测试名称', summary: '测试描述', imageUrl: '' } })
