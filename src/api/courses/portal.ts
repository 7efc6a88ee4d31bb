/** What only the legal-affairs and finance services answer. */
import { plugin } from '@/api/paths'
import { type Id, ServiceFailure, type ServiceReply, type ServiceRequestModule } from '@/api/service'
import { request as send } from '@/platform/request'
import { stored } from '@/platform/storage'
import type * as Is from './types'

export const portalCalls = (request: ServiceRequestModule<Record<string, string>>) => ({
  bannerindex: <List>(data: { func: number | string }) => request.get<List | null>('', { s: 'banner/index', ...data }),
  goodscategory: (data: { pid?: Id }) =>
    request.get<{ category?: Is.CourseCategory[] } | null>('', { s: 'goods/category', ...data }),
  articleindex: (data: { pid?: Id }) =>
    request.get<{ category_list?: Is.CourseCategory[] } | null>('', { s: 'article/index', ...data }),
  articledatalist: (data: Is.DirectoryQuery) => request.get<Is.DirectoryPage>('', { s: 'article/datalist', ...data }),
  usertokenuserinfo: () => request.get<Is.CourseMember | null>('', { s: 'user/tokenuserinfo' }),
  personalsave: (data: Is.Profile) => request.post('?s=personal/save', data),
})

/** Calls that go past the clients: they tell nothing, and no reply of theirs opens the sign-in. */
export function plainCalls(root: string) {
  async function ask<T>(path: string, data: object) {
    const token = stored('token')
    const headers = { ...token && { token }, 'content-type': 'application/json', 'application': 'app' }
    return (await send<ServiceReply<T> | undefined>({ url: `${root}/api.php?s=${path}`, data, headers })).data
  }

  /** A page counts whatever the reply's code says. */
  const pages = (path: string) => async (data: Is.DirectoryQuery) => {
    const reply = await ask<Is.DirectoryPage>(path, data)
    if (!reply || !Array.isArray(reply.data?.data)) throw new ServiceFailure(reply?.msg || '系统错误')
    return reply
  }

  return {
    courses: pages(plugin('goods', 'list')),
    enterprises: pages(plugin('index', 'shopList')),
    async article(data: { id?: Id }) {
      const reply = await ask<{ data?: Is.PortalArticle } | null>('article/detail', data)
      if (String(reply?.code) !== '0') throw new ServiceFailure(reply?.msg || '系统错误')
      return reply?.data?.data
    },
  }
}
