import { useShareSheet } from '@/platform/share-sheet'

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
