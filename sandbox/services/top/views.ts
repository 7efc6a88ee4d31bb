/** Articles and members in the service's words. */
import dayjs from 'dayjs'
import { ago, type Member, memberById } from '../../data/members'
import { nameOrPhone } from '../../data/record'
import { commentsOn, isLocked } from '../../data/top'
import type { Article } from '../../data/top/records'

/** Nothing for a member who has closed her account. */
export function authorView(id: number) {
  // The result is then undefined rather than an empty object, so whoever reads `user` must allow
  // for its absence.
  const member = memberById(id)
  return member && { avatar: member.avatar, nickname: member.nickname, user_name_view: nameOrPhone(member) }
}

/**
 * diff counts whole days, cutting off the rest: 6 days and 23 hours is 6 and still gives the
 * relative text, while exactly 7 days gives the date. The slice needs times that begin with
 * YYYY-MM-DD.
 */
export const timeText = (time: string) => dayjs().diff(time, 'day') < 7 ? ago(time) : time.slice(0, 10)

/**
 * The short form for lists, which articleView extends for a single article. `comment_count`
 * includes replies and can therefore exceed the number of threads that `article/commentsList`
 * pages through. The price goes out as text with two decimals, so 5 becomes "5.00";
 * `add_time_text` stops at the minutes.
 */
export const entryView = (article: Article) => ({
  id: article.id,
  type: article.kind,
  title: article.title,
  describe: article.summary,
  cover: article.cover,
  images: article.images,
  user: authorView(article.author),
  price: article.price.toFixed(2),
  time_text: timeText(article.time),
  add_time_text: article.time.slice(0, 16),
  access_count: article.views,
  like_count: article.likedBy.length,
  comment_count: commentsOn(article).length,
  favor_count: article.favouredBy.length,
})

/** A locked article tells that it has documents, and their formats, but not where they are. */
export const articleView = (article: Article, viewer?: Member) => ({
  ...entryView(article),
  user_id: article.author,
  article_category_id: article.category,
  content: article.content,
  video: article.media.length ? JSON.stringify(article.media.map(address => isLocked(article, viewer) ? 'locked' : address)) : '',
  file_type: article.kind === 'file' ? [...new Set(article.media.map(address => address.replace(/^.*\./, '')))] : [],
  is_buy: Number(article.price > 0),
  is_lock: Number(isLocked(article, viewer)),
  user_like: Number(article.likedBy.some(member => member === viewer?.id)),
  user_favor: Number(article.favouredBy.some(({ member }) => member === viewer?.id)),
})

/**
 * Carries the summary in place of the content, so sharing a locked article gives away no more than
 * a list entry does.
 */
export const shareView = ({ id, title, summary, cover }: Article) =>
  ({ url: `sandbox://top/article.html?id=${id}`, title, content: summary, image: cover })

/** Rows under headings, in the order in which these first occur. */
export const groupedBy = <Row>(rows: Row[], titleOf: (row: Row) => string, view: (row: Row) => object) =>
  [...new Set(rows.map(titleOf))].map(title => ({ title, list: rows.filter(row => titleOf(row) === title).map(view) }))
