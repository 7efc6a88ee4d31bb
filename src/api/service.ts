/** The two forms of a service's client. Each service has its own instances in its folder. */
import { appConfig } from '@/config'
import { toast } from '@/platform/feedback'
import { request } from '@/platform/request'
import { currentRoute, openScreen } from '@/platform/screens'
import { forget, stored } from '@/platform/storage'
import { commit } from '@/store'

/** Services send an id as a number or as its text. */
export type Id = number | string
/** 1 or 0, as a number or a text. */
export type Flag = number | string
/** An amount, as a number or a text. */
export type Money = number | string

export interface ServiceReply<T = unknown> {
  code: number
  msg: string
  data: T
}

/** An entry of a menu, a banner or a bar. */
export interface MenuItem {
  id: number | string
  name: string
  /** The icon of the current entry of a bar; elsewhere the entry's picture or video. */
  images_url: string
  /** The icon of a bar's other entries, or a video's cover. */
  cover?: string
  /** 1: `event_value` is a route of the app, otherwise a web address. */
  event_type: number | string
  event_value: string
}

/** Asks for a page of a list, counted from 1. */
export interface PageQuery {
  page: number
  /** The service has a usual size. */
  page_size?: number
}

/** The same, for the services that call the size `pagenum`. */
export interface PagenumQuery {
  page: number
  pagenum: number
}

/** A page of a list. */
export interface Page<T> {
  data: T[]
  total?: number
  page_total?: number
}

/** A call that the service refused, or that never reached it. Its message is fit for the member. */
export class ServiceFailure extends Error {
  override name = 'ServiceFailure'
}

const methods = ['options', 'get', 'post', 'put', 'head', 'delete', 'trace', 'connect'] as const

type Call<Extra> = <T = unknown>(path: string, data?: object, extra?: Extra) => Promise<ServiceReply<T>>
export type ServiceRequestModule<Extra> = Record<typeof methods[number], Call<Extra>>

type AnyCall<Extra> = (method: string, path: string, data?: object, extra?: Extra) => Promise<unknown>

const withEachMethod = <Extra>(call: AnyCall<Extra>) =>
  Object.fromEntries(methods.map(method =>
    [method, (...args: Parameters<Call<Extra>>) => call(method.toUpperCase(), ...args)])) as ServiceRequestModule<Extra>

interface Service {
  /** The caller's path follows it as it stands. */
  address: string
  /** Service word and screen that the sign-in screen is opened with. */
  word: string
  home: string
}

const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time))

const signIn = 'pages/loginAndRegister/login'
let isSignInDue = false
/** Several expired replies at once lead to one sign-in screen. */
export async function askToSignIn(word: string, home: string, delay = 0) {
  if (isSignInDue) return
  isSignInDue = true
  await wait(delay)
  try {
    if (currentRoute() !== signIn) await openScreen(`/${signIn}?pagename=${word}&tourl=${home}`)
  } finally {
    isSignInDue = false
  }
}

export interface RequestOptions {
  /** False leaves the header `application` out. */
  platform?: boolean
  /** False sends no token. */
  noToken?: boolean
  /** True lets a service that asks for a stored token first do without. */
  noAuth?: boolean
  /** A code that this call takes as an answer, as it does 0. */
  answer?: number
}

interface TellingService extends Service {
  /** What an expired session clears besides. */
  expired?: { session?: boolean, token?: boolean }
  /** Word and screen of the sign-in that opens when no token is stored. The call goes out unless it is `heldBack`. */
  signInFirst?: { word: string, home: string, session?: boolean, heldBack?: boolean }
}

/** A client that tells the member of every failure: screens handle success alone. */
export function tellingService({ address, word, home, expired = {}, signInFirst }: TellingService) {
  const tell = (text: string) => toast(text, { duration: 2000 })

  function endSession({ session, token }: { session?: boolean, token?: boolean }) {
    if (session) commit('LOGOUT')
    if (token) forget('token')
    tell('登录失效')
  }

  return withEachMethod<RequestOptions>(async (method, path, data, options = {}) => {
    const { platform = true, noToken = true, noAuth, answer } = options
    const token = stored('token')
    if (signInFirst && !noAuth && !token) {
      endSession({ session: signInFirst.session, token: true })
      void askToSignIn(signInFirst.word, signInFirst.home, 2000)
      if (signInFirst.heldBack) throw new ServiceFailure('登录失效')
    }
    const headers: Record<string, string> = {
      'content-type': 'application/json;charset=UTF-8',
      ...platform && { application: appConfig.port },
      ...noToken && token && { token },
      'packageinfo': appConfig.version,
    }
    const { data: reply } = await request<ServiceReply | undefined>({ url: address + path, method, data, headers })
      .catch(() => {
        tell('请求失败')
        throw new ServiceFailure('请求失败')
      })
    const code = parseInt(String(reply?.code))
    if (code === 0 || code === answer) return reply
    if (code === -400) {
      endSession(expired)
      void askToSignIn(word, home, 2000)
    } else {
      tell(reply?.msg || '系统错误')
    }
    throw new ServiceFailure(reply?.msg || '系统错误')
  })
}

interface QuietService extends Service {
  /** An expired session leaves the stored token where it is. */
  keepToken?: boolean
  /** The code may be the text "0", too. */
  zeroAsText?: boolean
  /** Runs on a refusal other than an expired session. */
  refused?: (reply: Partial<ServiceReply>) => void
}

/** A client that leaves most failures to the screen. */
export const quietService = ({ address, word, home, keepToken, zeroAsText, refused }: QuietService) =>
  withEachMethod<Record<string, string>>(async (method, path, data, headers) => {
    const token = stored('token')
    const { data: reply } = await request<Partial<ServiceReply>>({
      url: address + path,
      method,
      data,
      headers: {
        ...headers,
        ...token && { token },
        'content-type': 'application/json',
        'application': appConfig.port,
        'packageinfo': appConfig.version,
      },
    })
    if (reply?.code === 0 || zeroAsText && String(reply?.code) === '0') return reply
    if (Number(reply?.code) === -400) {
      if (!keepToken) forget('token')
      void askToSignIn(word, home)
      throw new ServiceFailure('登录失效')
    }
    refused?.(reply ?? {})
    throw new ServiceFailure(reply?.msg || '系统错误')
  })

/** For `refused`: shows the message of a reply that says -1. */
export function tellRefusal({ code, msg }: Partial<ServiceReply>) {
  if (code === -1) toast(msg || '系统错误', { duration: 2000 })
}
