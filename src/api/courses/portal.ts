/** What only the legal-affairs and finance services answer. */
import { plugin } from '@/api/paths'
import { ask, usualHeaders } from '@/api/call'
import type { Id, ServiceClient } from '@/api/service'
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
  function call<T>(path: string, data: object) {
    const { token, application, 'content-type': type } = usualHeaders()
    const headers = { ...token && { token }, 'content-type': type, application }
    return ask<T>({ url: `${root}/api.php?s=${path}`, data, headers })
  }

  return {
    courses: (data: Is.DirectoryQuery) => call<Is.DirectoryPage>(plugin('goods', 'list'), data),
    enterprises: (data: Is.DirectoryQuery) => call<Is.DirectoryPage>(plugin('index', 'shopList'), data),
    article: async (data: { id?: Id }) => (await call<{ data?: Is.PortalArticle } | null>('article/detail', data)).data?.data,
  }
}
