/** The legacy backend: dotted routes in `r`, an envelope and a sign-in screen of its own. */
import { ServiceFailure, type ServiceReply } from '@/api/service'
import { hosts } from '@/config'
import { hideLoading, toast } from '@/platform/feedback'
import { request } from '@/platform/request'
import { currentRoute, redirectTo, topScreen } from '@/platform/screens'
import { store, stored } from '@/platform/storage'
import { isOnline, system } from '@/platform/system'
import { rememberScreen } from './return-road'

/** The payload stands beside `error`: 0 success, 401 sign-in required. */
export type LegacyReply<T = object> = { error: number | string, message?: string, code?: number | string } & T

const version = '5.0'
store('versionCode', version)

const entryFile = `${hosts.legacy}/app/krn_api.php?i=1`
export const $uploadUrl = `${entryFile}&r=util.uploader.upload&file=file`
export const $uploadVideo = `${entryFile}&r=dsp.issue.integration&file=file`

let reload: ReturnType<typeof setTimeout> | undefined

/**
 * Reopens the screen that the missing network left empty, once for all the calls of one offline spell. One on which
 * the member has entered something stays.
 */
function reloadSoon() {
  toast('请检查网络连接', { duration: 10_000 })
  reload ??= setTimeout(async () => {
    reload = undefined
    toast('请检查网络连接或退出重新进入')
    const { url, hasInput } = topScreen.value!
    if (!hasInput) await redirectTo(url)
  }, 3000)
}

/** Gives the reply whatever its `error` says, and nothing while there is no network. */
export async function $request<T = object>(
  query = '',
  data: object = {},
  method = 'POST',
  contentType = 'application/json;',
  extraPath = '',
): Promise<LegacyReply<T> | undefined> {
  if (!isOnline()) return void reloadSoon()
  clearTimeout(reload)
  reload = undefined

  const isPost = method === 'POST'
  const own = { app_version: version, device_brand: system.brand }
  const url = extraPath
    ? `${hosts.legacy}/app.php${extraPath}`
    : `${entryFile}${query}${isPost ? `&token=${stored('token') ?? ''}` : ''}`
  try {
    const { data: reply } = await request<LegacyReply<T>>({
      url,
      method,
      headers: { 'Content-Type': contentType },
      data: isPost
        ? { uniappData: { ...data, ...own } }
        : { openid: stored('openid'), app_version: version, ...data, device_brand: system.brand },
    })
    if ([reply?.code, reply?.error].some(code => Number(code) === 401)) await signIn()
    return reply
  } finally {
    hideLoading()
  }
}

async function signIn() {
  if (currentRoute() === 'pages/login/login') return
  rememberScreen()
  await redirectTo('/pages/login/login')
}

export const isSuccess = (reply?: LegacyReply) => Number(reply?.error) === 0
/** The backend has answered, and said no. */
export const isRefused = (reply?: LegacyReply) => !!reply && !isSuccess(reply)

/** A reply in the form of the other services, as lists and records take it: anything but a success fails. */
export function asServiceReply<T>(reply?: LegacyReply<T>): ServiceReply<T> {
  if (!reply || isRefused(reply)) throw new ServiceFailure(reply?.message)
  return { code: 0, msg: reply.message ?? '', data: reply }
}

export const $get = <T = object>(query: string, data?: object) => $request<T>(query, data, 'GET')
export const $post = <T = object>(query: string, data?: object) => $request<T>(query, data, 'POST')
/** Asks the second entry file. */
export const $requestAdditional = <T = object>(extraPath: string, data?: object, method = 'POST') =>
  $request<T>('', data, method, '', extraPath)
