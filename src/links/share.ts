import type { PageShare } from '@/api/service'
import { webBuild } from '@/config'
import { useShareSheet } from '@/platform/share-sheet'
import { stored } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    shareData: Partial<Record<'link' | 'title' | 'desc' | 'imgUrl' | 'imageUrl' | 'thumb', string>> & { type?: number }
  }
}

/** Offers a web page to WeChat. */
export const showShare = ({ url, title, content, image }: PageShare) =>
  useShareSheet().show({ content: { href: url, title, summary: content, imageUrl: image } })

/** For what its service has no share record of. The address is a route of the app, with its query. */
export const shareScreen = (address: string, title: string, image = '') =>
  showShare({ url: `${webBuild}/#${address}`, title, content: '', image })

/** Offers the record stored under `shareData`. */
export function shareStoredRecord() {
  const { type = 0, link = '', title = '', desc = '', imgUrl, imageUrl = '', thumb = '' } = stored('shareData') ?? {}
  useShareSheet().show({ content: { type, href: link, title, summary: desc, imageUrl: imgUrl ? imageUrl : thumb } })
}
