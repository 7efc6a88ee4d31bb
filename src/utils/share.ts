import { useShareSheet } from '@/platform/share-sheet'
import { stored } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    shareData: Partial<Record<'link' | 'title' | 'desc' | 'imgUrl' | 'imageUrl' | 'thumb', string>> & { type?: number }
  }
}

export interface SharePayload {
  url: string
  title: string
  content: string
  /** Address of the thumbnail. */
  image: string
}

/** Offers a web page to WeChat. */
export const showShare = ({ url, title, content, image }: SharePayload) =>
  useShareSheet().show({ content: { href: url, title, summary: content, imageUrl: image } })

/** For a screen of which its service has no share record. */
export const shareWithoutRecord = () => showShare({ url: '', title: '测试@测试名称', content: '测试描述', image: '' })

/** Offers the record stored under `shareData`. */
export function shareStoredRecord() {
  const { type = 0, link = '', title = '', desc = '', imgUrl, imageUrl = '', thumb = '' } = stored('shareData') ?? {}
  useShareSheet().show({ content: { type, href: link, title, summary: desc, imageUrl: imgUrl ? imageUrl : thumb } })
}
