/** The shop of a page: its owner's goods, with the other pages as its supply chain. */
import { goodsOf, pageAsked, publishedPages, routeOf, sectionRoute, shownSlides } from '../../data/ip'
import { card } from '../../data/pictures'
import type { Call, Service } from '../../service'
import { groupsOf } from '../union/supply'

/**
 * Presents the goods of a page's owner as a shop, in two layouts. Both handlers go through
 * shopAsked, which finds the page, prepares the front part they have in common and has groupsOf
 * arrange the goods on the one shelf declared here. shop/index/supply adds links and flattens the
 * groups into a plain list, while shop/index/detail2 returns the groups as they are.
 */
const shelves = [{ id: 1, name: '热销推荐', sort: 1 }]

function shopAsked(call: Call) {
  const page = pageAsked(call, call.data.id)
  // Compares by identity, so pageAsked and publishedPages must hand out the same objects; with
  // copies the page would be listed among its own suppliers.
  const others = publishedPages().filter(other => other !== page)
  const front = {
    base: {},
    shop: {
      id: page.id,
      name: page.sections.name,
      apply_image: card({ icon: 'square-pen', tone: 'teal' }, '我要开店', '先做一页自己的IP'),
      info_image: card({ icon: 'book-open-text', tone: 'amber' }, '店铺介绍', '了解我们的故事'),
      merchants: others.slice(0, 10).map(({ id, sections }) => ({ id, name: sections.name })),
      merchants_count: others.length,
    },
    slider: shownSlides(page).map(({ type, images_url }) => ({ type: Number(type), images_url })),
  }
  return { page, front, groups: groupsOf({ goods: goodsOf(page.owner), shelves }, call) }
}

export const supply: Service['paths'] = {
  'shop/index/supply'(call) {
    const { page, front, groups } = shopAsked(call)
    // Both entries open under the second navigation item, which has no address of its own.
    const more = [{ name: '项目案例', url: sectionRoute(page, 'project_case') }, { name: '采购须知', url: 'sandbox://web/采购须知' }]
    return {
      ...front,
      links: { join_url: '/pages/ipmake/ipmakelist', introduce_url: sectionRoute(page, 'introduction') },
      shop_navigation: [{ name: 'IP主页', url: routeOf(page), items: [] }, { name: '了解更多', url: '', items: more }],
      data: groups.flatMap(({ goods }) => goods).map(({ title, images }) => ({ title, images, shop_id: page.id })),
    }
  },
  'shop/index/detail2'(call) {
    const { front, groups } = shopAsked(call)
    return { ...front, data: groups }
  },
}
