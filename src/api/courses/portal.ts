/** What only the legal-affairs and finance services answer. */
import { answered, type ServiceReply, usualHeaders } from '@/api/call'
import { plugin } from '@/api/paths'
import type { Id, ServiceClient } from '@/api/service'
import { request } from '@/platform/request'
import type * as Is from './types'

export const portalCalls = (request: ServiceClient) => ({
  bannerindex: <List>(data: { func: number | string }) => request.get<List | null>('', { s: 'banner/index', ...data }),
  goodscategory: (data: { pid?: Id }) =>
    request.get<{ category?: Is.CourseCategory[] } | null>('', { s: 'goods/category', ...data }),
  articleindex: (data: { pid?: Id }) =>
    request.get<{ category_list?: Is.CourseCategory[] } | null>('', { s: 'article/index', ...data }),
  articledatalist: (data: Is.DirectoryQuery) => request.get<Is.DirectoryPage>('', { s: 'article/datalist', ...data }),
  usertokenuserinfo: () => request.get<Is.CourseMember | null>('', { s: 'user/tokenuserinfo' }),
  personalsave: (data: Is.Profile) => request.post('?s=personal/save', data),
})

/** Calls that go past the clients: no reply of theirs opens the sign-in. */
export function plainCalls(root: string) {
  function send<T>(path: string, data: object) {
    const { token, application, 'content-type': type } = usualHeaders()
    const headers = { ...token && { token }, 'content-type': type, application }
    return request<ServiceReply<T> | undefined>({ url: `${root}/api.php?s=${path}`, data, headers })
  }

  /** A page counts whatever the reply's code says. */
  const pages = (path: string) => (data: Is.DirectoryQuery) => answered<Is.DirectoryPage>(
    send<Is.DirectoryPage | null>(path, data)
      .then(reply => Array.isArray(reply.data?.data?.data) ? { ...reply, data: { ...reply.data, code: 0 } } : reply),
  )

  return {
    courses: pages(plugin('goods', 'list')),
    enterprises: pages(plugin('index', 'shopList')),
    article: async (data: { id?: Id }) =>
      (await answered<{ data?: Is.PortalArticle } | null>(send('article/detail', data))).data?.data,
  }
}
