/** What the services have in common, and their client. Each service has its own instances in its folder. */
import { tell } from '@/platform/failures'
import { type Screen, topScreen } from '@/platform/screens'
import { isSignedIn } from '@/store/member'
import { ask, expire, type Expiry, interrupt, ServiceFailure, type ServiceReply, SessionOver, usualHeaders } from './call'

export { askToSignIn, ServiceFailure, type ServiceReply } from './call'

/** Services send an id as a number or as its text. */
export type Id = number | string
/** 1 or 0, as a number or a text. */
export type Flag = number | string
/** An amount, as a number or a text. */
export type Money = number | string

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

/** What a service tells of a page that is to be shared. */
export interface PageShare {
  url: string
  title: string
  content: string
  /** Address of the thumbnail. */
  image: string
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

const methods = ['options', 'get', 'post', 'put', 'head', 'delete', 'trace', 'connect'] as const

interface CallOptions {
  /** False leaves the header `application` out. */
  platform?: boolean
  /** False sends no token. */
  noToken?: boolean
  /** True lets a service that asks for a stored token first do without. */
  noAuth?: boolean
  /** A code that this call takes as an answer, as it does 0. */
  answer?: number
  /** What a refusal without a reason reads. */
  refusal?: string
  headers?: Record<string, string>
}

type Call = <T = unknown>(path: string, data?: object, options?: CallOptions) => Promise<ServiceReply<T>>
export type ServiceClient = Record<typeof methods[number], Call>

interface Service extends Expiry {
  /** The caller's path follows it as it stands. */
  address: string
  /** Names the character set of what it sends. */
  charset?: boolean
  /** The sign-in that opens when no token is stored. The call goes out unless it is `heldBack`. */
  signInFirst?: Expiry & { heldBack?: boolean }
  /** Runs on a refusal, with the screen that has asked. */
  refused?: (failure: ServiceFailure, screen?: Screen) => void
}

/** A service's client. What fails is told by whoever began it: the screen that loads, or the handler of failed taps. */
export function service({ address, charset, signInFirst, refused, ...expiry }: Service) {
  async function call<T>(method: string, path: string, data?: object, options: CallOptions = {}) {
    const { platform = true, noToken = true, noAuth, answer, refusal } = options
    if (signInFirst && !noAuth && !isSignedIn()) {
      expire(signInFirst)
      if (signInFirst.heldBack) throw new SessionOver('登录失效')
    }
    const { token, application, ...usual } = usualHeaders()
    const headers = {
      ...options.headers,
      ...usual,
      ...charset && { 'content-type': 'application/json;charset=UTF-8' },
      ...platform && { application },
      ...noToken && token && { token },
    }
    const screen = topScreen.value
    try {
      return await ask<T>({ url: address + path, method, data, headers, expiry, answer, refusal })
    } catch (failure) {
      if (failure instanceof ServiceFailure) refused?.(failure, screen)
      throw failure
    }
  }

  return Object.fromEntries(methods.map(method =>
    [method, (...args: Parameters<Call>) => call(method.toUpperCase(), ...args)])) as ServiceClient
}

/**
 * Waits for a call that the service refuses while the member lacks something, such as her company's card: "请先…". That
 * leads to the screen where she gets it, above the one in use.
 */
export async function needing<T>(call: Promise<T>, route: string) {
  const screen = topScreen.value
  return call.catch((failure: unknown) => {
    if (failure instanceof ServiceFailure && failure.message.startsWith('请先') && topScreen.value === screen) {
      tell(failure)
      void interrupt(route)
    }
    throw failure
  })
}
