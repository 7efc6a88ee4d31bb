/** What tells the five channels apart. */
import type { ArticleQuery } from '@/api/top'

export interface Channel {
  title: string
  /** Sent with the category and the page. */
  query: Pick<ArticleQuery, 'page_size' | 'is_user' | 'content_hidden'>
  /** The two rows of choices under the banners. */
  rows: [first: 'categories' | 'types', second: 'tags' | 'label' | 'categories' | 'types']
  /** Name of the tab for the whole channel. Without one, the first category is marked from the start. */
  whole?: string
  /** The fixed label, or the name of the type that is open to all. */
  label?: string
  /** A list in layout 1, a list whose layout can be switched, or the text of the first article. */
  body: 'list' | 'layouts' | 'issue'
  /** Its banners can be tapped, and its categories have tags in place of the way to all categories. */
  isFront?: boolean
  hasBar?: boolean
  hasSearch?: boolean
  isPriced?: boolean
}

const news: Channel =
  { title: '天下事', query: { page_size: 20 }, rows: ['categories', 'label'], whole: '全部', label: '热门', body: 'layouts' }

export const channels = {
  info: {
    title: '资讯',
    query: { page_size: 18 },
    rows: ['categories', 'tags'],
    whole: '全部',
    body: 'list',
    isFront: true,
    hasBar: true,
  },
  news,
  interview: { ...news, title: '人物访谈', whole: '推荐 ', label: '全部访谈', hasBar: true },
  journal: {
    title: '期刊',
    query: { is_user: 0, page_size: 18, content_hidden: 0 },
    rows: ['types', 'categories'],
    label: '全部',
    body: 'issue',
    hasSearch: true,
  },
  knowledge: {
    title: '知库',
    query: { page_size: 18 },
    rows: ['categories', 'types'],
    whole: '全部',
    label: '热门',
    body: 'layouts',
    hasSearch: true,
    isPriced: true,
  },
} satisfies Record<string, Channel>
