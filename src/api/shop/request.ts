/** The shop service, asked with a path or with a whole address. */
import { answered, expire, inSession, type ServiceReply } from '@/api/call'
import { service } from '@/api/service'
import { appConfig } from '@/config'
import { $platform } from '@/platform/client'
import { request as send, type RequestOptions, type Response } from '@/platform/request'
import { stored } from '@/platform/storage'

const session = { word: 'shop', home: '/pages/KRvideo/my/my' }

export const request = service({ address: appConfig.shopURL, ...session })

/** Callers append a controller and action. */
export const $url = appConfig.shopURL

interface Options<T> extends RequestOptions {
  doneCallback?: (response: Response<ServiceReply<T>>) => void
}

/** Succeeds with the whole response; its `data` is the reply. */
export async function apiRequest<T = unknown>({ url, method, data, headers, doneCallback }: Options<T>) {
  const token = stored('token')
  const response = await inSession(send<ServiceReply<T>>({
    url: `${url}&platform=${$platform}`,
    method,
    data,
    headers: { ...headers, 'Content-Type': 'application/json', ...token && { Authorization: `Bearer ${token}` } },
  }), ({ data: reply }) => reply?.code === 401, () => expire({ ...session, keepsToken: true, text: 'token已过期' }))
  doneCallback?.(response)
  return response
}

/** Gives what a reply that says yes carries. */
export const askShop = async <T>(path: string, data: object, method?: string) =>
  (await answered<T | null>(apiRequest({ url: $url + path, method, data }))).data
