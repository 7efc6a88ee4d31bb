/**
 * The screen stack and the browser's history, kept in step.
 *
 * Position 0 of the history is a doorstep below the first screen: a step onto it tells that the member wants back
 * from the bottom of the stack. After a reload only the top screen comes back; the entries below it in the history
 * then have no screen, and back leads home.
 */
import { type Component, computed, nextTick, reactive, ref, shallowReactive } from 'vue'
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
  buttons?: { text: string, color: string, background: string, width: string, fontSize: string }[]
  /** Back on this screen leaves the app. */
  quitOnBack?: boolean
  /** For a phone shell: draw the screen with native views. */
  native?: boolean
  /** For a phone shell: no button of its own at the right of the title bar. */
  hideRightButton?: boolean
}

export interface Route extends WindowSettings {
  load: () => Promise<{ default: Component }>
  props?: Record<string, unknown>
}

export interface Screen {
  id: number
  /** Without a leading slash. */
  route: string
  /** As it was opened, with the query. */
  url: string
  query: Query
  title: string
  /** Nothing where the address names no screen of the app. */
  declared?: Route
  /** The member has typed, ticked or picked something on it. */
  hasInput?: boolean
  /** What the screen lets others call and set. */
  exposed?: Record<string, unknown>
  /** Closers of what lies open over the screen, the latest last. */
  layers: (() => void)[]
  backPress: BackPress[]
  pullDown: (() => unknown)[]
  reachBottom: (() => unknown)[]
  scroll: ((top: number) => unknown)[]
  titleButton: ((index: number) => unknown)[]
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

function makeScreen(url: string): Screen {
  const { route, query } = readAddress(url)
  const declared = Object.hasOwn(routes, route) ? routes[route] : undefined
  return reactive({
    id: nextId++,
    route,
    url,
    query,
    declared,
    // A link from a service may bring a title of its own.
    title: decode(query.pagetitle ?? '') || (declared?.title ?? 'Veldra'),
    layers: [],
    backPress: [],
    pullDown: [],
    reachBottom: [],
    scroll: [],
    titleButton: [],
  })
}

const isDeclared = (url: string) => url.startsWith('/') && Object.hasOwn(routes, readAddress(url).route)

// One navigation at a time: the browser moves in its history only after the script that asked for it has ended.
let last: Promise<unknown> = Promise.resolve()
function inTurn<T>(step: () => T | Promise<T>): Promise<T> {
  const done = last.then(step)
  last = done.catch(() => undefined)
  return done
}

/** History position just below the first screen of the stack. */
let floor = 0
const position = () => floor + stack.length

/** The browser escapes what it shows in the address, so the exact text is kept beside it. */
const entry = (url: string, position: number) => [{ url, position }, '', `#${url}`] as const
/** Nothing for an address typed by hand. */
const here = () => history.state as { url: string, position: number } | null
const typedUrl = () => fromHash(location.hash).replace(/^\/?$/, `/${home}`)

/**
 * Moves in the browser's history, as far as it reaches: the browser drops the oldest of many entries. A web page in a
 * frame adds steps of its own; only the newer interface passes them by.
 */
async function travel(steps: number) {
  if (!steps) return
  const { navigation } = globalThis as { navigation?: Navigation }
  const target = navigation?.entries()[Math.max(0, (navigation.currentEntry?.index ?? 0) + steps)]
  const arrival = target
    ? navigation!.traverseTo(target.key).finished
    : new Promise(resolve => {
        addEventListener('popstate', resolve, { once: true })
        history.go(steps)
      })
  await new Promise(resolve => {
    // A browser that stays where it is must not stop the app.
    const patience = setTimeout(resolve, 1000)
    void Promise.resolve(arrival).catch(() => undefined).then(resolve).then(() => clearTimeout(patience))
  })
}

/** Opens a screen on top of the current one. */
export async function openScreen(url: string): Promise<Outcome> {
  if (!openGuards.every(guard => guard(url))) return 'refused'
  if (!isDeclared(url)) return 'failed'
  return inTurn<Outcome>(() => {
    stack.push(makeScreen(url))
    history.pushState(...entry(url, position()))
    return 'opened'
  })
}

/** Puts a screen in the place of the current one. */
export async function redirectTo(url: string): Promise<Outcome> {
  if (!isDeclared(url)) return 'failed'
  return inTurn<Outcome>(() => {
    stack.splice(-1, 1, makeScreen(url))
    history.replaceState(...entry(url, position()))
    return 'opened'
  })
}

/** Closes every screen and opens one. */
export async function relaunch(url: string): Promise<Outcome> {
  if (!isDeclared(url)) return 'failed'
  return inTurn<Outcome>(async () => {
    await travel(-position())
    restart(url)
    return 'opened' as const
  })
}

/** Leaves the screen on top alone on the stack, as a reload does: back leads home. */
export const closeScreensBeneath = () => inTurn(() => {
  floor += stack.splice(0, stack.length - 1).length
})

/** Closes every screen and opens the entry screen. */
export const goHome = () => relaunch(`/${home}`)

function restart(url: string) {
  floor = here()?.position ?? 0
  stack.splice(0, stack.length, makeScreen(url))
  history.pushState(...entry(url, position()))
}

/** Fails always: the app has no tab screens. What listens to the call has run by then. */
export async function switchTab(url: string): Promise<Outcome> {
  tabListeners.forEach(listener => listener(url))
  return 'failed'
}

/** Steps back, by one unless a number is given; past the first screen, home. */
export const goBack = (steps?: unknown) => inTurn(async () => {
  if (isHeld('app')) return
  if (stack.length > 1) {
    const closing = Math.min(Number(steps) || 1, stack.length - 1)
    await travel(-closing)
    stack.splice(-closing)
  } else if (currentRoute() !== home) {
    await travel(-position())
    restart(`/${home}`)
  }
})

/** Whether something open takes the step back for itself. */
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
async function follow() {
  const state = here()
  if (!state) {
    const url = typedUrl()
    stack.push(makeScreen(url))
    history.replaceState(...entry(url, position()))
    return
  }
  const steps = position() - state.position
  if (steps < 0) {
    stack.push(makeScreen(state.url))
    floor = state.position - stack.length
  } else if (steps && isHeld('phone')) {
    await travel(steps)
  } else if (steps < stack.length) {
    stack.splice(stack.length - steps)
  } else if (stack.length === 1 && topScreen.value?.declared?.quitOnBack) {
    floor = state.position - 1 // where the browser has nothing to go back to, the next step back closes the app
    history.go(-state.position - 1)
  } else {
    await travel(-state.position)
    restart(`/${home}`)
  }
}

/**
 * Opens the screen of the browser's address, or the entry screen. `beforeEntry` runs first; the screens it opens
 * come to lie above.
 */
export function startScreens(table: Record<string, Route>, entryRoute: string, beforeEntry: () => void) {
  routes = table
  home = entryRoute
  void inTurn(() => {
    const kept = here()
    const url = kept?.url ?? typedUrl()
    if (!kept?.position) {
      history.replaceState(...entry(`/${home}`, 0))
      history.pushState(...entry(url, 1))
    } else {
      floor = kept.position - 1
    }
    stack.push(makeScreen(url))
  })
  beforeEntry()
  addEventListener('popstate', () => void inTurn(follow))
  document.addEventListener('input', noteInput, true)
  document.addEventListener('visibilitychange', () => inForeground.value = !document.hidden)
}

/** Resolves once the navigation under way has been drawn. */
export const settled = () => inTurn(() => nextTick())
