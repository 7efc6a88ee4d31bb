/** What the phone or browser says of itself. */
import { store, stored } from './storage'

const isOnHomeScreen = matchMedia('(display-mode: standalone)').matches || 'standalone' in navigator && !!navigator.standalone

const agent = navigator.userAgent
const systems: [name: string, pattern: RegExp][] = [
  ['ios', /(?:iPhone|iPad|iPod).*? OS ([\d_]+)/],
  ['android', /Android ([\d.]+)/],
  // An iPad calls itself a Mac, but no Mac has a touch screen.
  ...navigator.maxTouchPoints > 1 ? [['ios', /Mac OS X ([\d_.]+)/] as [string, RegExp]] : [],
  ['windows', /Windows NT ([\d.]+)/],
  ['mac', /Mac OS X ([\d_.]+)/],
]
const [osName = 'other', osVersion = ''] = systems.flatMap(([name, pattern]) => {
  const found = pattern.exec(agent)
  return found ? [name, found[1]!.replaceAll('_', '.')] : []
})

/** In development the address may name the platform: `?platform=android` before the "#". */
const pretended = import.meta.env.DEV ? new URLSearchParams(location.search).get('platform') : null

const runsOn = (isApp: boolean) => pretended ?? (isApp ? osName : 'devtools')
const hasShell = !!globalThis.veldraPhone

/** Tells this phone from others without naming it. */
function deviceId() {
  const id = stored('deviceId') ?? Math.random().toString(36).slice(2, 14)
  store('deviceId', id)
  return id
}

export const system = {
  /**
   * "android", "ios", "windows" … in a phone shell, "devtools" in a browser, whether the app is installed or not. By it
   * services offer what only a shell can do.
   */
  platform: runsOn(hasShell),
  /** The same for what the app shows, where a web app on the home screen counts as one in a shell. */
  installedOn: runsOn(hasShell || isOnHomeScreen),
  userAgent: agent,
  osName,
  osVersion,
  brand: /; ([^;)]+?)(?: Build|\))/.exec(agent)?.[1] ?? osName,
  deviceId,
}

export const isOnline = () => navigator.onLine

/** A length in the design's units, 750 to the window's width, for styles that are worked out at run time. */
export const rpx = (units: number) => `calc(${units} * var(--rpx))`

/** The part of the window that the app takes, in px. */
export const appSize = (): { width: number, height: number } =>
  document.getElementById('app')!.getBoundingClientRect()

export const origin = location.origin
/** The whole address in the browser, also what another site has put before the app's own part. */
export const pageAddress = () => location.href
