/** The shop service as screens call it with a whole address. */
import { answered, expire, inSession, type ServiceReply } from '@/api/call'
import { appConfig, portalSettings } from '@/config'
import { $platform } from '@/platform/client'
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

const expiry = { word: 'shop', home: '/pages/KRvideo/my/my', keepsToken: true, text: 'token已过期' }

/** Succeeds with the whole response; its `data` is the reply. */
export async function apiRequest<T = unknown>({ url, method, data, headers, doneCallback }: Options<T>) {
  const token = stored('token')
  const response = await inSession(request<ServiceReply<T>>({
    url: `${url}&platform=${$platform}`,
    method,
    data,
    headers: { ...headers, 'Content-Type': 'application/json', ...token && { Authorization: `Bearer ${token}` } },
  }), ({ data: reply }) => reply?.code === 401, () => expire(expiry))
  doneCallback?.(response)
  return response
}

/** Gives what a reply that says yes carries. */
export async function askShop<T>(path: string, data: object, method?: string) {
  const asked = apiRequest<T | null>({ url: $url + path, method, data })
  return (await answered<T | null>(asked.then(response => response.data))).data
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
