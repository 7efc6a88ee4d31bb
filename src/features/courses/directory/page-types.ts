/** What the directory lists, by the `pagetype` of its route. */
import type { CourseCategory, DirectoryPage, DirectoryQuery } from '@/api/courses'
import type { Id, ServiceReply } from '@/api/service'
import type { Portal } from '../platforms'

interface PageType {
  title: string
  tabs: (pid?: Id) => Promise<CourseCategory[] | undefined>
  rows: (query: DirectoryQuery) => Promise<ServiceReply<DirectoryPage>>
  /** A row's `id` follows it. */
  opens: string
  /** Its place in the foot menu, where it has one. */
  place?: number
}

/**
 * Titles, calls and routes all come from the portal, so each platform gets its own map with the
 * same keys.
 */
export function pageTypesOf({ name, word, routes, catalogue, portal, directory }: Portal) {
  // Shared by three page types, which differ in their titles alone.
  const enterprises: Omit<PageType, 'title'> = {
    // Each service names its categories differently: `shop_category` here, `category_list` for
    // articles and `category` for courses. `tabs` hides that, and gives undefined where the answer
    // has no data.
    tabs: async pid => (await catalogue.goodsShopGategory({ pid })).data?.shop_category,
    rows: directory.enterprises,
    opens: `${routes.enterprise}?id=`,
  }
  const articles: Omit<PageType, 'title'> = {
    tabs: async pid => (await portal.articleindex({ pid })).data?.category_list,
    rows: portal.articledatalist,
    opens: `${routes.article}?moduletype=${word}&id=`,
  }
  // The keys are `unknown` so that a raw value from the route can be looked up as it is. A
  // `pagetype` that isn't listed gives undefined, even a word like 'constructor', which a plain
  // object would answer.
  return new Map<unknown, PageType>(Object.entries<PageType>({
    union: { title: `${name}联盟`, ...enterprises },
    control: { title: `${name}管控`, ...enterprises },
    service: { title: `${name}服务`, ...enterprises },
    course: {
      title: `${name}课程`,
      tabs: async pid => (await portal.goodscategory({ pid })).data?.category,
      rows: directory.courses,
      opens: `${routes.detail}?id=`,
    },
    market: { title: '行情', ...articles, place: 1 },
    case: { title: '案例', ...articles, place: 3 },
  }))
}
