/** The state of the headlines, and what every part of the service asks of it. */
import { refuse } from '../../service'
import { state } from '../../state'
import { type Member, now } from '../members'
import { newestFirst } from '../rows'
import { type Article, review } from './records'
import { sample } from './sample'

export const headlines = () => state('headlines', sample)
export const nextId = () => ++headlines().lastId

export const isPublic = ({ status, isDraft, isPrivate }: Article) =>
  status === review.published && !isDraft && !isPrivate

/** What stands in the channels, newest first. */
export const published = () => newestFirst(headlines().articles.filter(isPublic))

export const articleById = (id: unknown) => headlines().articles.find(article => article.id === Number(id))

/** An article that is public, or the viewer's own. */
export function articleFor(id: unknown, viewer?: Member) {
  const article = articleById(id)
  return article && (isPublic(article) || article.author === viewer?.id) ? article : refuse('文章不存在或已删除')
}

export const isLocked = ({ price, author, boughtBy }: Article, viewer?: Member) =>
  price > 0 && !(viewer && [author, ...boughtBy].includes(viewer.id))

/** Comments and replies together. */
export const commentsOn = ({ id }: Article) => headlines().comments.filter(({ article }) => article === id)

/** Tells a member what was done to an article; nobody is told of her own doings. `from` 0 is the system. */
export function notify(to: number, from: number, article: Article, text: string) {
  if (to !== from) headlines().messages.push({ id: nextId(), to, from, article: article.id, text, time: now() })
}
