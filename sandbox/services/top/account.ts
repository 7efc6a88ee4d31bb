/** A reader's own record, her orders, history, favourites and messages. */
import dayjs from 'dayjs'
import { forMember, held, type Member, memberOf } from '../../data/members'
import { masked } from '../../data/record'
import { newestFirst } from '../../data/rows'
import { articleById, headlines, isPublic } from '../../data/top'
import type { Article } from '../../data/top/records'
import { type Call, need, pageOf, Reply, type Service } from '../../service'
import { authorView, entryView, groupedBy, timeText } from './views'

/** The records whose article is still there, each with it, newest first. */
const withArticles = <Row extends { article: number, time: string }>(rows: Row[]) => newestFirst(rows).flatMap(row => {
  // The article's record replaces its number in the row. A row whose article is gone is left out,
  // so the views can read `article` without a check.
  const article = articleById(row.article)
  return article ? [{ ...row, article }] : []
})

/**
 * `article_id` is the id that both delete paths expect, since they remove by article and not by
 * visit or favourite.
 */
const keptView = ({ article }: { article: Article }) => ({ ...entryView(article), article_id: article.id })
/**
 * An author still finds her own article in her history and favourites when it isn't public; for
 * other readers it drops out of both.
 */
const canRead = (member: Member, article: Article) => isPublic(article) || article.author === member.id
/**
 * Several ids come in one string: '12,15' becomes [12, 15].
 */
const idsIn = ({ data }: Call) => need(data, { id: '请选择要删除的数据' }).id.split(',').map(Number)
const deleted = () => new Reply('删除成功', { msg: '删除成功' })
/** A tab's value is 1, 0, or -1 for both. */
const fits = (tab = '-1', isSo: boolean) => tab === '-1' || Number(tab) === Number(isSo)

function dayOf({ time }: { time: string }) {
  // Both times are cut to the start of their day, so calendar days are counted and not spans of 24
  // hours. A visit at 23:50 read at 00:10 gives 1 and stands under 昨天. From 2 on the lookup finds
  // nothing and the date is written out.
  const days = dayjs().startOf('day').diff(dayjs(time).startOf('day'), 'day')
  return ['今天', '昨天'][days] ?? dayjs(time).format('YYYY 年 M 月 D 日')
}

function userRecord(call: Call) {
  const member = memberOf(call)
  // Income counts paid orders for the member's own articles, at the price kept in the order. Sales
  // of an article that no longer exists fall out with `withArticles`.
  const sales = withArticles(headlines().orders).filter(({ isPaid, article }) => isPaid && article.author === member.id)
  return {
    ...authorView(member.id),
    mobile_security: masked(member.phone),
    balance: held(member, 'balance').toFixed(2),
    contribute: held(member, 'contribute').toFixed(2),
    income: sales.reduce((sum, { price }) => sum + price, 0).toFixed(2),
  }
}

export const account: Service['paths'] = {
  'user/tokenuserinfo': userRecord,
  'order/index': forMember(({ id }, { data }) => {
    const own = headlines().orders.filter(({ buyer, isPaid }) => buyer === id && fits(data.pay_status, isPaid))
    return pageOf(withArticles(own).map(({ id, article, price }) => ({
      id,
      sales_user: authorView(article.author),
      items: [{ images: article.cover, title: article.title, price: price.toFixed(2) }],
    })), data)
  }),
  'articlebrowse/mylist': forMember((member, { data }) => {
    const visits = withArticles(headlines().visits.filter(visit => visit.member === member.id))
    // What the member can't read is removed before the visits are grouped by day, and the page is
    // cut after grouping.
    return pageOf(groupedBy(visits.filter(({ article }) => canRead(member, article)), dayOf, keptView), data)
  }),
  'articlebrowse/delete': forMember(({ id }, call) => {
    const ids = idsIn(call)
    // Takes out all of the member's visits to the named articles. Other members' visits to them
    // stay.
    headlines().visits = headlines().visits.filter(({ member, article }) => member !== id || !ids.includes(article))
    return deleted()
  }),
  'article/myfavorlist': forMember((member, { data }) => {
    // Favourites are stored on the article, so each is turned into a row of its own that carries
    // the fields of the favourite. This lets `newestFirst` sort by when it was kept.
    const kept = headlines().articles
      .filter(article => canRead(member, article) && (!data.type || article.kind === data.type))
      .flatMap(article => article.favouredBy.filter(by => by.member === member.id).map(by => ({ ...by, article })))
    return pageOf(newestFirst(kept).map(keptView), data)
  }),
  'article/favordelete': forMember(({ id }, call) => {
    for (const article of idsIn(call).map(articleById)) {
      // An id without an article is passed over, and the reply is the same as for a full success.
      if (article) article.favouredBy = article.favouredBy.filter(({ member }) => member !== id)
    }
    return deleted()
  }),
  'message/index': forMember(({ id }, { data }) => {
    // A `from` above 0 is a member and gives type 1; 0 is the system and gives type 0. The filter
    // and the reply use the same test, so the tabs agree with the rows.
    const own = headlines().messages.filter(({ to, from }) => to === id && fits(data.type, from > 0))
    return pageOf(withArticles(own).map(({ from, time, text, article }) => ({
      type: Number(from > 0),
      op_user: from
        ? { avatar: authorView(from)?.avatar ?? '', name: authorView(from)?.user_name_view ?? '已注销用户' }
        : { avatar: 'sandbox://images/icon-bell.png', name: '系统通知' },
      add_time_text: timeText(time),
      detail: text,
      article: { id: article.id, type: article.kind, cover: article.cover },
    })), data)
  }),
}
