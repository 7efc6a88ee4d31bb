/** The shop service as screens call it with a whole address. */
import { askToSignIn, ServiceFailure, type ServiceReply } from '@/api/service'
import { appConfig } from '@/config'
import { $platform } from '@/platform/client'
import { toast } from '@/platform/feedback'
import { request, type RequestOptions, type Response } from '@/platform/request'
import { stored } from '@/platform/storage'

export * from './company-lists'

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

export interface Headline {
  id: number
  title: string
  /** HTML. */
  content: string
}

/** What the portals' notice rows show. */
export async function headlines() {
  const { data: reply } = await apiRequest<{ data?: Headline[] }>({ url: `${$url}article/datalist`, data: { id: 27 } })
  if (reply?.code !== 0) throw new ServiceFailure(reply?.msg)
  return reply.data?.data ?? []
}
