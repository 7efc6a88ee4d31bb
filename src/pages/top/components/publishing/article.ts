import type { Id } from '@/api/service'
import type { ArticleForm, HeadlineCategory, StoredArticle } from '@/api/top'
import { addressesIn } from '../reader/content'

export const blankArticle: ArticleForm = {
  id: 0,
  is_draft: 0,
  article_category_id: 0,
  title: '',
  describe: '',
  content: '',
  location: '',
  is_private: 0,
  cover: '',
  type: '',
  images: [],
  video: [],
  is_buy: '',
  price: '',
}

export function formOf(article: StoredArticle | null) {
  if (!article) return
  const { id, article_category_id, title, content, is_private, cover, type, images, is_buy, price } = article
  const changed = { location: article.format_location, video: addressesIn(article.video) }
  return { id, article_category_id, title, content, is_private, cover, type, images, is_buy, price, ...changed }
}

/** The category with that id, after those above it; empty where the tree has none. */
export function pathTo(id: Id, nodes?: HeadlineCategory[] | null): HeadlineCategory[] {
  for (const node of nodes ?? []) {
    const below = pathTo(id, node.child_data)
    if (below.length || String(node.id) === String(id)) return [node, ...below]
  }
  return []
}

/** What is wrong with a choice made for the pictures. Many choosers let the member pick videos there too. */
export function choiceFault(picked: Pick<Blob, 'type'>[], held: number, maxCount: number) {
  const count = (kind: string) => picked.filter(({ type }) => type.startsWith(`${kind}/`)).length
  const imgCount = held + count('image')
  const videoCount = count('video')
  if (imgCount > maxCount) return `最多只能上传${maxCount}张图片`
  if (videoCount > 1) return '最多只能上传1个视频'
  if (imgCount && videoCount) return '不能同时选择视频和图片'
}

/** What keeps an article from being published. */
export function firstFault({ article_category_id, title, content, cover }: ArticleForm) {
  if (!Number(article_category_id)) return '请选择项目分类'
  if (!title) return '请输入标题'
  if (!content) return '请添加正文'
  if (!cover) return '请上传封面图片'
}

export const holdsInput = ({ id, article_category_id, title, content, location, images, video, cover }: ArticleForm) =>
  [Number(id), Number(article_category_id), title, content, location, images.length, video.length, cover].some(Boolean)
