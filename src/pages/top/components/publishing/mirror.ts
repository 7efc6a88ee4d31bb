import type { ArticleForm } from '@/api/top'

declare module '@/platform/storage' {
  interface StoredValues {
    /** The article just published, until the offer to mirror it is answered. */
    release_form_data: ArticleForm | ''
  }
}

/** The kinds of article that the short videos can show. */
export const canBeMirrored = ({ type }: ArticleForm) => type === 'text' || type === 'video'

/** An article as the short videos take it, with nothing that they don't show: all of it has to fit into an address. */
export function asPost(article: ArticleForm) {
  const { title, content, article_category_id, type, cover, images, video, location, is_private } = article
  return {
    title,
    content,
    article_category_id,
    video: video.join(),
    is_privacy: is_private,
    scene: 'top',
    dsp_type: type === 'video' ? 0 : 1,
    image: [cover, ...type === 'video' ? [] : images].join(),
    location: location && (location.address || location),
  } as const
}
