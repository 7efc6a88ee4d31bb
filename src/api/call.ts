/** One call to a service, with all that every client and uploader has in common: headers, code, session. */
import { appConfig } from '@/config'
import { Failure } from '@/platform/failures'
import { toast } from '@/platform/feedback'
import { request, type RequestOptions, type Response, unanswered } from '@/platform/request'
import { openScreen, retryLater, type Screen, stack, topScreen } from '@/platform/screens'
import { forget, stored } from '@/platform/storage'
import { commit } from '@/store'
import { currentTurn } from '@/store/member'

export interface ServiceReply<T = unknown> {
  code: number
  msg: string
  data: T
}

/** The service has answered, and said no. */
export class ServiceFailure extends Failure {
  override name = 'ServiceFailure'
  constructor(message: string, readonly code?: number) {
    super(message)
  }
}

/** The session has ended, or was another member's: no answer to what was asked. */
export class SessionOver extends Failure {
  override name = 'SessionOver'
  override isTold = true
}

/** What an expired session of a service leads to. */
export interface Expiry {
  /** Service word and screen that the sign-in screen is opened with. */
  word: string
  home: string
  /** The stored token stays, or the latest session ends besides. */
  keepsToken?: boolean
  endsSession?: boolean
  /** What the member reads, where it is not "登录失效". */
  text?: string
}

const signIns = ['pages/loginAndRegister/login', 'pages/login/login']
/** Sign-ins, and what else she lacked, that lie on what the member was doing. */
const interruptions = new WeakSet<Screen>()
/** Screens that have been interrupted, and how often they had been tapped by then. */
const interrupted = new WeakMap<Screen, number>()
let isOpening = false

/**
 * Opens what the member needs first, mostly a sign-in, above the screen in use, once for several replies; `prepare`
 * runs just before. Who has stepped back from it is asked again after her next tap, not by what loads upon her return.
 */
export async function interrupt(route: string, prepare?: () => void) {
  const screen = topScreen.value
  if (isOpening || stack.some(({ route }) => signIns.includes(route))) return
  if (screen && interrupted.get(screen) === screen.taps) return
  if (screen) interrupted.set(screen, screen.taps)
  prepare?.()
  isOpening = true
  const outcome = await openScreen(route).finally(() => isOpening = false)
  if (outcome !== 'opened') return
  interruptions.add(topScreen.value!)
  // Who steps back from a sign-in is a guest by now, and sees what a guest may.
  if (screen) retryLater(screen)
}

/** The screen that another has interrupted and leads back to, unless another member has signed in. */
export const interruptedBy = (screen: Screen) =>
  interruptions.has(screen) ? stack[stack.indexOf(screen) - 1] : undefined

export const askToSignIn = (word: string, home: string, prepare?: () => void) =>
  interrupt(`/${signIns[0]}?pagename=${word}&tourl=${home}`, prepare)

export function expire({ word, home, keepsToken, endsSession, text = '登录失效' }: Expiry) {
  if (endsSession) commit('LOGOUT')
  if (!keepsToken) forget('token')
  void askToSignIn(word, home, () => toast(text, { duration: 2000 }))
}

/**
 * Waits for a reply to what this session asks. One that `isOver` ends the session, unless another has begun meanwhile;
 * one to a former member's call is nobody's any more.
 */
export async function inSession<T>(sending: Promise<T>, isOver: (reply: T) => boolean, end: () => unknown) {
  const [turn, token] = [currentTurn(), stored('token')]
  const reply = await sending.finally(() => {
    if (turn !== currentTurn()) throw new SessionOver('登录失效')
  })
  if (!isOver(reply)) return reply
  if (token === stored('token')) end()
  throw new SessionOver('登录失效')
}

interface Reading {
  /** Without it an expired session is a refusal like any other. */
  expiry?: Expiry
  /** A code that this call takes as an answer, as it does 0. */
  answer?: number
  /** What a refusal without a reason reads. */
  refusal?: string
}

/** Waits for a service's reply and gives one that says yes. Every other end is a failure. */
export async function answered<T>(sending: Promise<Response>, reading: Reading = {}): Promise<ServiceReply<T>> {
  const { expiry, answer = 0, refusal = '系统错误' } = reading
  const codeOf = ({ data }: Response) => parseInt(String((data as ServiceReply | null)?.code))
  const reply = await inSession(sending, found => !!expiry && codeOf(found) === -400, () => expire(expiry!))
  const code = codeOf(reply)
  // What stands in between, such as a proxy, has answered for the service.
  if (Number.isNaN(code)) throw unanswered(reply.route, `HTTP ${reply.status}`)
  const body = reply.data as ServiceReply<T>
  if (code === 0 || code === answer) return { ...body, msg: body.msg || '操作成功' }
  throw new ServiceFailure(body.msg || refusal, code)
}

/** The headers of a usual call. */
export function usualHeaders() {
  const token = stored('token')
  return {
    ...token && { token },
    'content-type': 'application/json',
    'application': appConfig.port,
    'packageinfo': appConfig.version,
  }
}

type Question = RequestOptions & Reading

/** Asks a service, with the usual headers unless others are given. */
export const ask = <T = unknown>({ expiry, answer, refusal, ...question }: Question) =>
  answered<T>(request({ headers: usualHeaders(), ...question }), { expiry, answer, refusal })
