/** An article with its neighbours, its likes and its favourites. */
import { forMember, forVisitor, type Member, now } from '../../data/members'
import { newestFirst, takeOut, toggle } from '../../data/rows'
import { articleFor, headlines, isLocked, notify, published } from '../../data/top'
import { channelOf } from '../../data/top/categories'
import { writeDocuments } from '../../data/top/documents'
import type { Article } from '../../data/top/records'
import { refuse, type Service } from '../../service'
import { articleView, shareView } from './views'

/** `last` is the one written before it, `next` the one after, among those that the same reader shows. */
async function detail(article: Article, among: Article[], viewer?: Member) {
  // Neighbours are of the same kind, so a reader moves from video to video. `among` must come
  // newest first: a step of +1 then leads to the older article and -1 to the newer.
  const row = among.filter(({ kind }) => kind === article.kind)
  // indexOf compares identity, so `among` has to hold the very object that articleFor returned,
  // not a copy.
  const at = row.indexOf(article)
  // Without the test of `at`, an article outside `among` would have position -1, and a step of 1
  // would wrongly offer the first row.
  const neighbour = (step: number) => at >= 0 && row[at + step] ? { id: row[at + step]!.id } : null
  // Awaited so that the documents are written before the reply hands out their addresses. A locked
  // article gives no addresses, so nothing is written.
  if (!isLocked(article, viewer)) await writeDocuments(article)
  return {
    data: articleView(article, viewer),
    share: shareView(article),
    last_next: { last: neighbour(1), next: neighbour(-1) },
  }
}

/**
 * Keeps one visit for each member and article. Reading again removes the former entry and appends
 * one with the new time.
 */
function recordVisit({ id: member }: Member, { id: article }: Article) {
  const all = headlines()
  all.visits = all.visits.filter(visit => visit.member !== member || visit.article !== article)
  all.visits.push({ member, article, time: now() })
}

export const reading: Service['paths'] = {
  'article/detail': forVisitor((viewer, { data }) => {
    const article = articleFor(data.id, viewer)
    // Raised before the view is built, so the reader's own visit is in the count. Visitors who are
    // not signed in count too, but leave no entry in `visits`.
    article.views++
    if (viewer) recordVisit(viewer, article)
    const channel = published().filter(({ category }) => channelOf(category) === channelOf(article.category))
    return detail(article, channel, viewer)
  }),

  'article/mydetail': forMember((member, { data }) => {
    const article = articleFor(data.id, member)
    if (article.author !== member.id) refuse('这不是你的作品')
    // A draft is not among these works, so its author sees it without neighbours.
    const works = headlines().articles.filter(({ author, isDraft }) => author === member.id && !isDraft)
    return detail(article, newestFirst(works), member)
  }),

  'article/like': forMember((member, { data }) => {
    const article = articleFor(data.id, member)
    // Notifies only when toggle answers true, so that taking a like back stays silent.
    if (toggle(article.likedBy, member.id)) notify(article.author, member.id, article, '赞了你的作品')
  }),

  'article/favor': forMember((member, { data }) => {
    const article = articleFor(data.id, member)
    const { favouredBy } = article
    // Favourites carry a time, so the entry is searched for by member before it can be taken out.
    // A successful removal ends the call without a notice. When none is found, takeOut receives
    // undefined and has to answer falsy for the new one to be added.
    if (takeOut(favouredBy, favouredBy.find(kept => kept.member === member.id))) return
    favouredBy.push({ member: member.id, time: now() })
    notify(article.author, member.id, article, '收藏了你的作品')
  }),
}
