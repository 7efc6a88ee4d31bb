/** Menus, categories and the lists of articles. */
import { memberOf, visitorOf } from '../../data/members'
import { published } from '../../data/top'
import { categoryById, childrenOf, liesIn } from '../../data/top/categories'
import { adverts, menus } from '../../data/top/menus'
import type { Category } from '../../data/top/records'
import { pageOf, type Service } from '../../service'
import { menusFrom } from '../union/directory'
import { entryView } from './views'

/**
 * Calls itself for the children, so a category without any ends with an empty `child_data`. The
 * categories must not form a circle.
 */
const node = ({ id, name, kind, isSold }: Category): object =>
  ({ id, name, add_type: kind, is_buy: Number(isSold), child_data: childrenOf(id).map(node) })

/** An advert slot follows this many articles of a page. */
const beforeAdverts = 4

export const channels: Service['paths'] = {
  'banner/index': menusFrom(menus),
  'article/index': ({ data }) => childrenOf(Number(data.pid)).map(({ id, name }) => ({ id, name })),
  'article/articlecategorydata': () => childrenOf(0).map(node),

  'article/datalist'(call) {
    const { id, title = '', is_home_recommended, is_user, content_hidden, page } = call.data
    const isForMembers = is_user === '1'
    // The result isn't used; the call is there to turn away a request without a member before the
    // list for members is built.
    if (isForMembers) memberOf(call)
    else visitorOf(call)
    // A missing id or 0 means all categories, otherwise the article must lie in the given one. The
    // title is matched anywhere and without regard to case, and an empty search matches
    // everything.
    const found = published().filter(article => (!Number(id) || liesIn(article.category, Number(id)))
      && article.title.toLowerCase().includes(title.trim().toLowerCase())
      && (is_home_recommended !== '1' || article.isRecommended)
      && (!isForMembers || article.isForMembers))
    const { data, ...sizes } = pageOf(found, call.data)
    // The text is sent along when `content_hidden` is '0'. Otherwise the spread gets `false` and
    // adds nothing.
    const entries: object[] = data.map(article => ({ ...entryView(article), ...content_hidden === '0' && { content: article.content } }))
    const slot = { id: 0, adv: adverts[Number(page) % adverts.length] }
    // The advert goes in after paging, so `sizes` counts articles alone. Five articles become six
    // entries with the advert fifth, while a page of four gets none.
    if (entries.length > beforeAdverts) entries.splice(beforeAdverts, 0, slot)
    const share = {
      url: `sandbox://top/index.html?id=${Number(id) || 0}`,
      title: `Veldra ${categoryById(id)?.name ?? '头文'}`,
      content: '做生意的人，每天读一点',
      image: 'sandbox://images/icon-headlines.png',
    }
    return { ...sizes, data: entries, share }
  },
}
