/** The shop service as screens call it with a whole address. */
import { askToSignIn, ServiceFailure, type ServiceReply } from '@/api/service'
import { appConfig, portalSettings } from '@/config'
import { $platform } from '@/platform/client'
import { toast } from '@/platform/feedback'
import { request, type RequestOptions, type Response } from '@/platform/request'
import { stored } from '@/platform/storage'

export * from './company-lists'
export * from './front'
export * from './portal'

/** Callers append a controller and action. */
export const $url = appConfig.shopURL

interface Options<T> extends RequestOptions {
  doneCallback?: (response: Response<ServiceReply<T>>) => void
}

/** Succeeds with the whole response; its `data` is the reply. */
export async function apiRequest<T = unknown>({ url, method, data, headers, doneCallback }: Options<T>) {
  const token = stored('token')
  const response = await request<ServiceReply<T>>({
    url: `${url}&platform=${$platform}`,
    method,
    data,
    headers: { ...headers, 'Content-Type': 'application/json', ...token && { Authorization: `Bearer ${token}` } },
  })
  if (response.data?.code === 401) {
    toast('token已过期', { icon: 'error' })
    void askToSignIn('shop', '/pages/KRvideo/my/my', 1500)
    throw new ServiceFailure('token已过期')
  }
  doneCallback?.(response)
  return response
}

/** A refusal is told by nobody: it fails with the service's message, and silence with `NoReply`. */
export async function askShop<T>(path: string, data: object, method?: string) {
  const { data: reply } = await apiRequest<T | null>({ url: $url + path, method, data })
  if (reply?.code !== 0) throw new ServiceFailure(reply?.msg || '系统错误')
  return reply.data
}

export interface Headline {
  id: number
  title: string
  /** HTML. */
  content: string
}

/** What the portals' notice rows show. */
export const headlines = async () =>
  (await askShop<{ data?: Headline[] }>('article/datalist', { id: portalSettings.headlines }))?.data ?? []
