/*
 * Copies the creator's latest text article for each work, then lays the work's own words and state
 * over the copy. It needs the published articles in the list already, and takes its ids from the
 * shared counter.
 */
import { type Article, type Headlines, review } from './records'

const works: [title: string, text: string, state: Partial<Article>][] = [
  ['茶馆的第二家店，选址前我算了三笔账', '第一笔是房租与客流，第二笔是店长的培养周期，第三笔还在想。', { isDraft: true }],
  ['会员日怎么做才不伤老客', '折扣只是理由，见面才是目的。', { isDraft: true, cover: '' }],
  ['一场二十人的品鉴会，带来了半年的复购', '我们把预算从广告挪到了桌上：一壶好茶，一位讲得清楚的主理人。', { status: review.pending }],
  ['全网最低价！春茶预订进行中', '数量有限，先到先得。', { status: review.refused }],
]

/** What a creator has written that no channel shows: drafts, one under review, one turned down. */
export function addUnpublished(all: Headlines, author: number) {
  const model = all.articles.filter(article => article.author === author && article.kind === 'text').at(-1)!
  for (const [title, text, state] of works) {
    const id = ++all.lastId
    const cover = `sandbox://images/goods-tea-${id}.png`
    // Made anew for each work, or the copies would share the model's lists and a like on one would
    // count for all.
    const unread = { views: 0, likedBy: [], favouredBy: [], boughtBy: [], images: [], media: [] }
    // The order matters: `state` comes last so that it can empty a cover or change the status.
    // Drafts keep the model's published status and stay hidden by `isDraft` alone.
    all.articles.push({ ...model, ...unread, id, title, cover, summary: text, typed: text, content: `<p>${text}</p>`, ...state })
    if (state.status === review.refused) {
      all.messages.push({ id: ++all.lastId, to: author, from: 0, article: id, time: model.time, text: `你的作品《${title}》未通过审核：标题含夸大宣传` })
    }
  }
}
