/**
 * The screen stack and the browser's history, kept in step.
 *
 * Each screen has an entry in the history, which also names the screens beneath: after a reload the stack is made anew
 * from it. Below them lies a doorstep: a step onto it tells that the member wants back from the lowest that has one.
 * A web page in a frame adds entries of its own, which are told apart by nothing but the history's length. Once that
 * is full it doesn't tell: the stack's entries then begin anew on top, and all beneath them count as the doorstep.
 */
import { type Component, computed, nextTick, reactive, ref, shallowReactive } from 'vue'
import { store, stored } from '../storage'
import { decode, fromHash, type Query, readAddress } from './address'

/** How the system draws the frame of a screen. */
export interface WindowSettings {
  title?: string
  /** The screen draws its own title bar, or none. */
  ownBar?: boolean
  barColour?: string
  pullDown?: boolean
  /** Distance from the end, in px, at which a list asks for more. */
  reachBottom?: number
  /** A button at the right of the title bar. */
  button?: { text: string, color: string }
  /** Back on this screen leaves the app. */
  quitOnBack?: boolean
}

export interface Route extends WindowSettings {
  load: () => Promise<{ default: Component }>
  props?: Record<string, unknown>
}

/** Something that a screen has asked its services for. */
export interface ScreenLoad {
  /** Asks anew; what is there stays until the next one comes. Never rejects. */
  load: () => Promise<unknown>
  /** It is asked anyway each time the screen comes into sight. */
  comesOnShow?: boolean
  /** Asks again for what has failed alone, such as a later page. */
  retry?: () => Promise<unknown>
  readonly hasFailed: boolean
  readonly isUnderWay?: boolean
}

export interface Screen {
  id: number
  /** Of its entry in the browser's history, counted from 1; 0 for none. */
  position: number
  /** From before a reload: drawn only once the screens above it have closed. */
  isAsleep?: boolean
  /** It was open before a reload. */
  isRestored?: boolean
  /** What is entered on it is on its way: it takes no changes meanwhile. */
  isResting?: boolean
  /** Without a leading slash. */
  route: string
  /** As it was opened, with the query. */
  url: string
  /** The same for the browser to show. */
  shownUrl: string
  query: Query
  title: string
  /** Nothing where the address names no screen of the app. */
  declared?: Route
  /** The member has typed, ticked or picked something on it. */
  hasInput?: boolean
  /** How often the member has tapped it. */
  taps: number
  /** Something on it was made for a guest. */
  isForGuest?: boolean
  /** What the screen lets others call and set. */
  exposed?: Record<string, unknown>
  /** Closers of what lies open over the screen, the latest last. */
  layers: (() => void)[]
  backPress: BackPress[]
  loads: ScreenLoad[]
  reachBottom: (() => unknown)[]
  scroll: ((top: number) => unknown)[]
  pageEnd: (() => unknown)[]
  titleButton: (() => unknown)[]
}

/** Who steps back: the phone (its key, an edge swipe, the browser's button) or the app itself. */
export type BackSource = 'phone' | 'app'
/** True keeps the screen. */
export type BackPress = (from: BackSource) => boolean | undefined

/** A refused opening was cancelled before it began: whoever asked for it has nothing left to do. */
export type Outcome = 'opened' | 'refused' | 'failed'

let routes: Record<string, Route> = {}
let home = ''
let nextId = 1

export const stack = shallowReactive<Screen[]>([])
/** Closers of what lies open over every screen, such as a modal. */
export const appLayers: (() => void)[] = []
export const inForeground = ref(true)

export const topScreen = computed(() => stack.at(-1))
export const currentRoute = () => topScreen.value?.route ?? ''

export function noteInput() {
  if (topScreen.value) topScreen.value.hasInput = true
}

const openGuards: ((url: string) => boolean)[] = []
const tabListeners: ((url: string) => void)[] = []

/** Runs before every opening on top of the stack; false refuses it. */
export const beforeOpen = (guard: (url: string) => boolean) => openGuards.push(guard)
export const beforeSwitchTab = (listener: (url: string) => void) => tabListeners.push(listener)

/** The session's token would go with every bookmark and shared link. */
function withoutToken(url: string) {
  const token = stored('token')
  if (!token) return url
  // An address within an address is escaped once more.
  const escaped = token.replace(/\W/g, sign => `(?:\\${sign}|%(?:25)*${sign.charCodeAt(0).toString(16)})`)
  return url.replace(new RegExp(escaped, 'gi'), '')
}

function makeScreen(url: string, position = 0): Screen {
  const { route, query } = readAddress(url)
  const declared = Object.hasOwn(routes, route) ? routes[route] : undefined
  return reactive({
    id: nextId++,
    position,
    route,
    url,
    shownUrl: withoutToken(url),
    query,
    declared,
    // A link may name what has no title of its own, such as a web page.
    title: declared?.title || decode(query.pagetitle) || (declared ? '' : 'Veldra'),
    taps: 0,
    layers: [],
    backPress: [],
    loads: [],
    reachBottom: [],
    scroll: [],
    pageEnd: [],
    titleButton: [],
  })
}

/** Whether an address leads to a screen of the app. */
export const isDeclared = (url: string) => url.startsWith('/') && Object.hasOwn(routes, readAddress(url).route)

// One navigation at a time: the browser moves in its history only after the script that asked for it has ended.
let last: Promise<unknown> = Promise.resolve()
function inTurn<T>(step: () => T | Promise<T>): Promise<T> {
  const done = last.then(step)
  last = done.catch(() => undefined)
  return done
}

/** What the browser keeps with an entry of its history: nothing more than its address with the doorstep's. */
interface Entry extends Pick<Screen, 'url' | 'position'> {
  beneath: Pick<Screen, 'url' | 'position'>[]
  doorstep: number
  begun: number
  owner: number
}

/** What the app has closed, no step forward brings back: it may be a form that has been saved. */
const deadEnd = { isDeadEnd: true }

/** Position of the browser's present entry, 0 for none of the stack's. WebKit's `history.state` may be out of date. */
let at = 0
/** Where the app's first entry lies, counted like the others. */
let doorstep = 0
/** When the stack's entries began, which tells them from those beneath. */
let begun = 0

/** Goes with all that is stored of a member: what the browser still holds of her screens then opens no more. */
function owner() {
  const kept = stored('historyOwner') ?? Date.now()
  store('historyOwner', kept)
  return kept
}

const typedUrl = () => fromHash(location.hash).replace(/^\/?$/, `/${home}`)

/** Writes a screen into the browser's present entry. */
function note(screen = topScreen.value!) {
  const beneath = stack.slice(0, stack.indexOf(screen)).map(({ url, position }) => ({ url, position }))
  const { url, shownUrl, position } = screen
  // The browser also escapes what it shows, so the exact text is kept beside it.
  history.replaceState({ url, position, beneath, doorstep, begun, owner: owner() } satisfies Entry, '', `#${shownUrl}`)
}

/** Where a new entry stands: it ends the history, whose length tells that unless the oldest were dropped. */
const lastPosition = () => Math.max(history.length, at + 1)

/** Gives the screen on top the entry that has just been added. */
function settle() {
  at = topScreen.value!.position = lastPosition()
  if (stack.length === 1) doorstep = at - 1
  note()
}

function makeDoorstep() {
  at = 0
  history.replaceState({ url: `/${home}` }, '', `#/${home}`)
}

/** Lets the stack's entries begin here, with a doorstep and the screen on top. One beneath gets its own on its turn. */
function begin() {
  makeDoorstep()
  stack.forEach(screen => screen.position = 0)
  begun = Date.now()
  history.pushState(null, '')
  settle()
}

/** Adds an entry for the screen on top. */
async function add() {
  if (!at) return stack.length > 1 ? begin() : startWith(topScreen.value!)
  history.pushState(null, '')
  settle()
}

/** False from a browser that stays where it is, which must not stop the app. */
const go = (steps: number) => new Promise<boolean>(resolve => {
  const patience = setTimeout(resolve, 1000, false)
  addEventListener('popstate', () => (clearTimeout(patience), resolve(true)), { once: true })
  history.go(steps)
})

/**
 * Goes down in the history from the entries of screens that have just closed, to a position or else to the doorstep.
 * Their frames leave the document first: otherwise the browser would step back in these.
 */
async function retreat(position?: number) {
  const frames = window.length
  await nextTick()
  // Browsers keep 50 entries or more. From there on the links that were followed can't be counted.
  if (position && window.length < frames && history.length >= 50) return void (at = 0)
  if (frames || !at) {
    history.pushState(deadEnd, '')
    at = lastPosition()
  }
  const steps = Math.max((position || doorstep) - at, 1 - history.length)
  if (steps < 0) await go(steps)
}

/** Closes the screens from `first` to before `end`. */
async function close(first: number, end: number) {
  const isCovered = end < stack.length
  const [lowest] = stack.splice(first, end - first)
  if (isCovered) return note()
  await retreat(lowest!.position || at)
  await passClosed()
}

/** Steps down to the entry of the screen on top, from that of one just closed and past those closed under others. */
async function passClosed() {
  while (at > topScreen.value!.position) {
    history.replaceState(deadEnd, '')
    // The browser drops the oldest of many entries.
    if (!await go(-1)) at = 0
  }
  if (!at) await add()
}

/** Puts a screen in the place of another. */
async function replace(index: number, url: string) {
  const { position } = stack[index]!
  const hasFrames = index === stack.length - 1 && window.length > 0
  stack.splice(index, 1, makeScreen(url, position))
  if (!hasFrames) return note()
  await retreat(position - 1)
  await add()
}

/** Leaves one screen, with nothing behind it in the history and nothing ahead. */
async function startWith(screen: Screen) {
  stack.splice(0, stack.length, screen)
  await retreat()
  begin()
}

/** Opens a screen on top of the current one. */
export async function openScreen(url: string): Promise<Outcome> {
  if (!openGuards.every(guard => guard(url))) return 'refused'
  if (!isDeclared(url)) return 'failed'
  return inTurn(async (): Promise<Outcome> => {
    stack.push(makeScreen(url))
    await add()
    return 'opened'
  })
}

/** Puts a screen in the place of the current one. */
export async function redirectTo(url: string): Promise<Outcome> {
  if (!isDeclared(url)) return 'failed'
  return inTurn(async (): Promise<Outcome> => {
    await replace(stack.length - 1, url)
    return 'opened'
  })
}

/**
 * Goes on from a screen whose work is done, such as a saved form: neither back nor forward leads to it again. Where the
 * address lies beneath already, that screen comes up as it is; otherwise a new one takes the place of `from` and, where
 * `since` names the route of a screen beneath, of all from there on: also after an early step back to that one.
 */
export async function proceedTo(url: string, last: Screen, since?: string): Promise<Outcome> {
  const from = stack.includes(last) ? last : stack[stack.map(({ route }) => `/${route}`).lastIndexOf(since ?? '')]
  if (!from || !openGuards.every(guard => guard(url))) return 'refused'
  if (!isDeclared(url)) return 'failed'
  return inTurn<Outcome>(async () => {
    const index = stack.indexOf(from)
    if (index < 0) return 'refused'
    const same = stack.slice(0, index).map(screen => screen.url).lastIndexOf(url)
    if (same >= 0) {
      await close(same + 1, index + 1)
      return 'opened'
    }
    const first = stack.slice(0, index).map(({ route }) => `/${route}`).lastIndexOf(since ?? '')
    if (first >= 0) await close(first, index)
    await replace(stack.indexOf(from), url)
    return 'opened'
  })
}

/** Closes every screen and opens one. */
export async function relaunch(url: string): Promise<Outcome> {
  if (!isDeclared(url)) return 'failed'
  return inTurn(async (): Promise<Outcome> => {
    await startWith(makeScreen(url))
    return 'opened'
  })
}

/** Leaves the screen on top alone, as it is: back leads home. */
export const closeScreensBeneath = () => inTurn(() => startWith(topScreen.value!))

/**
 * After a sign-in: a screen that was made for a guest is made anew once it is in sight. Where the guest has entered
 * something it stays.
 */
export function renewScreens() {
  for (const [index, { isForGuest, hasInput, url, position }] of stack.entries()) {
    if (isForGuest && !hasInput) stack[index] = Object.assign(makeScreen(url, position), { isAsleep: true })
  }
}

/** Closes every screen and opens the entry screen. */
export const goHome = () => relaunch(`/${home}`)

/** Fails always: the app has no tab screens. What listens to the call has run by then. */
export async function switchTab(url: string): Promise<Outcome> {
  tabListeners.forEach(listener => listener(url))
  return 'failed'
}

/**
 * Steps back, by one unless a number is given; past the first screen, home. A step that belongs to a screen names it:
 * where others cover that one it closes beneath them, and once it has been closed nothing happens.
 */
export const goBack = (steps?: unknown, screen?: Screen) => inTurn(async () => {
  const index = screen ? stack.indexOf(screen) : stack.length - 1
  if (index < 0 || index === stack.length - 1 && isHeld('app')) return
  const first = Math.max(index + 1 - (Number(steps) || 1), Math.min(index, 1))
  if (stack.length > 1) await close(first, index + 1)
  else if (!isEnd()) await startWith(makeScreen(`/${home}`))
})

/** Whether there is nothing to go back to. The phone's key then leaves the app, which its own arrow never does. */
const isEnd = () => stack.length === 1 && !!topScreen.value?.declared?.quitOnBack

/** Whether something takes the step back for itself. What lies open over a screen is for the phone's key to close. */
function isHeld(from: BackSource) {
  const top = topScreen.value
  const layers = appLayers.length ? appLayers : top?.layers ?? []
  if (from === 'phone' && layers.length) {
    layers.at(-1)?.()
    return true
  }
  return top?.backPress.some(press => press(from)) ?? false
}

/** Follows the browser to where the member has gone in its history. */
async function follow(url: string, position: number) {
  if (position !== at) return // a later step has overtaken this one
  const top = topScreen.value!.position
  const staying = stack.filter(screen => screen.position <= at).length
  if (at > top) {
    stack.push(makeScreen(url, at))
  } else if (staying < stack.length && isHeld('phone')) {
    if (!at) return begin()
    await go(top - at)
  } else if (staying) {
    stack.splice(staying)
    await passClosed()
  } else if (isEnd()) {
    // Where the browser has nothing to go back to, the next step back closes the app.
    makeDoorstep()
    history.go(-1)
    return
  } else {
    return startWith(makeScreen(`/${home}`))
  }
  note()
}

function openTyped() {
  stack.push(makeScreen(typedUrl()))
  settle()
}

/** Makes the stack anew from the entry that the browser has kept over a reload. */
function restore({ url, position, beneath, ...kept }: Entry) {
  const below = beneath.map(place => Object.assign(makeScreen(place.url, place.position), { isAsleep: true }))
  stack.push(...below, makeScreen(url, position))
  for (const screen of stack) screen.isRestored = true
  at = position
  doorstep = kept.doorstep
  begun = kept.begun
}

/**
 * Opens the screen of the browser's address, or the entry screen. `beforeEntry` runs first; the screens it opens
 * come to lie above.
 */
export function startScreens(table: Record<string, Route>, entryRoute: string, beforeEntry: () => void) {
  routes = table
  home = entryRoute
  void inTurn(() => {
    const kept = history.state as Partial<Entry> | null
    const isHers = kept?.owner === owner()
    if (isHers) return restore(kept as Entry)
    stack.push(makeScreen(kept ? `/${home}` : typedUrl()))
    begin()
  })
  beforeEntry()
  addEventListener('popstate', ({ state }: PopStateEvent) => {
    const reached = state as Entry | typeof deadEnd | null
    if (!reached) return void inTurn(openTyped)
    if ('isDeadEnd' in reached) return history.back()
    at = reached.begun === begun ? reached.position : 0
    void inTurn(() => follow(reached.url, at))
  })
  addEventListener('pagehide', () => stack.forEach(screen => screen.pageEnd.forEach(run => run())))
  document.addEventListener('input', noteInput, true)
  document.addEventListener('click', () => void (topScreen.value && topScreen.value.taps++), true)
  document.addEventListener('visibilitychange', () => inForeground.value = !document.hidden)
}

/** Resolves once the navigation under way has been drawn. */
export const settled = () => inTurn(() => nextTick())
