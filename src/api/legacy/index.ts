/** The legacy backend: dotted routes in `r`, an envelope and a sign-in screen of its own. */
import { inSession, interrupt, ServiceFailure, type ServiceReply } from '@/api/call'
import { hosts } from '@/config'
import { Failure } from '@/platform/failures'
import { request, type Response, unanswered } from '@/platform/request'
import { store, stored } from '@/platform/storage'
import { isOnline, system } from '@/platform/system'
import { rememberScreen } from './return-road'

/** The payload stands beside `error`: 0 success, 401 sign-in required. */
export type LegacyReply<T = object> = { error: number | string, message?: string, code?: number | string } & T

export interface LegacyPage<Row> {
  list?: Row[]
  total?: number
}

const version = '5.0'
store('versionCode', version)

const entryFile = `${hosts.legacy}/app/krn_api.php?i=1`
export const $uploadUrl = `${entryFile}&r=util.uploader.upload&file=file`
export const $uploadVideo = `${entryFile}&r=dsp.issue.integration&file=file`

const signIn = () => interrupt('/pages/login/login', rememberScreen)

/** Waits for what a reply says; 401 is an expired session, which leads to the backend's own sign-in. */
export async function heard<Said extends Partial<LegacyReply>>(sending: Promise<Response<Said | null>>) {
  const isOver = ({ data }: Response<Said | null>) => [data?.code, data?.error].some(code => Number(code) === 401)
  const { route, status, data } = await inSession(sending, isOver, signIn)
  if (typeof data !== 'object' || !data) throw unanswered(route, `HTTP ${status}`)
  return data
}

/** Gives the reply whatever its `error` says. */
export async function $request<T = object>(
  query = '',
  data: object = {},
  method = 'POST',
  contentType = 'application/json;',
  extraPath = '',
): Promise<LegacyReply<T>> {
  if (!isOnline()) throw new Failure('请检查网络连接')
  const isPost = method === 'POST'
  const own = { app_version: version, device_brand: system.brand }
  return heard(request<LegacyReply<T>>({
    url: extraPath
      ? `${hosts.legacy}/app.php${extraPath}`
      : `${entryFile}${query}${isPost ? `&token=${stored('token') ?? ''}` : ''}`,
    method,
    headers: { 'Content-Type': contentType },
    data: isPost
      ? { uniappData: { ...data, ...own } }
      : { openid: stored('openid'), app_version: version, ...data, device_brand: system.brand },
  }))
}

export const isRefused = (reply: LegacyReply) => Number(reply.error) !== 0

/** A reply in the form of the other services: anything but a success fails. */
export function asServiceReply<T>(reply: LegacyReply<T>): ServiceReply<T> {
  if (isRefused(reply)) throw new ServiceFailure(reply.message || '操作失败')
  return { code: 0, msg: reply.message || '操作成功', data: reply }
}

export const $get = <T = object>(query: string, data?: object) => $request<T>(query, data, 'GET')
export const $post = <T = object>(query: string, data?: object) => $request<T>(query, data, 'POST')

/** The usual way to ask: an action by its route, whose refusal fails. */
export const legacy = {
  get: <T = object>(route: string, query?: object) => $get<T>('', { r: route, ...query }).then(asServiceReply),
  post: <T = object>(route: string, data?: object) => $post<T>(`&r=${route}`, data).then(asServiceReply),
}

/** Asks the second entry file. */
export const $requestAdditional = <T = object>(extraPath: string, data?: object, method = 'POST') =>
  $request<T>('', data, method, '', extraPath)
