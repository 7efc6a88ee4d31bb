/** What a screen, or a control on it, can hear and ask. */
import {
  inject,
  type InjectionKey,
  nextTick,
  onBeforeMount,
  onBeforeUnmount,
  onMounted,
  type Ref,
  toValue,
  watch,
} from 'vue'
import type { Query } from './address'
import { appLayers, type BackPress, inForeground, type Screen, stack, topScreen } from './stack'

export const screenKey: InjectionKey<Screen> = Symbol('screen')

/** The screen that the calling component stands on. */
export function useScreen() {
  const screen = inject(screenKey)
  if (!screen) throw new Error('Only a component on a screen can ask for its screen')
  return screen
}

export function onLoad(run: (query: Query) => unknown) {
  const { query } = useScreen()
  onBeforeMount(() => void run(query))
}

/** Runs each time the screen comes into sight: opened, uncovered, or with the app back in the foreground. */
export function onShow(run: () => unknown) {
  const screen = useScreen()
  onMounted(() => watch(() => isShown(screen), shown => void (shown && run()), { immediate: true }))
}

/** Runs when the screen is covered or the app goes to the background, not when the screen is closed. */
export function onHide(run: () => unknown) {
  const screen = useScreen()
  onMounted(() => watch(() => isShown(screen), shown => void (!shown && stack.includes(screen) && run())))
}

const isShown = (screen: Screen) => inForeground.value && topScreen.value === screen

export const onReady = (run: () => unknown) => onMounted(() => nextTick(run))
export const onUnload = (run: () => unknown) => onBeforeUnmount(() => void run())
/** Runs when the whole page ends, reloaded or closed. What it asks of a service still goes out. */
export const onPageEnd = (run: () => unknown) => listen(useScreen().pageEnd, run)

export const onReachBottom = (run: () => unknown) => listen(useScreen().reachBottom, run)
/** Tells how far down the screen is scrolled, in px. */
export const onPageScroll = (run: (top: number) => unknown) => listen(useScreen().scroll, run)
export const onTitleButton = (run: () => unknown) => listen(useScreen().titleButton, run)
export const onBackPress = (run: BackPress) => listen(useScreen().backPress, run)

function listen<T>(list: T[], run: T) {
  list.push(run)
  onBeforeUnmount(() => void list.splice(list.indexOf(run), 1))
}

/** Lets the phone's back key close what is open, a pop-up or a sheet, before it closes the screen. */
export function closeOnBack(isOpen: Ref<unknown> | (() => unknown), close: () => void) {
  const layers = inject(screenKey, undefined)?.layers ?? appLayers
  const leave = () => {
    const at = layers.indexOf(close)
    if (at >= 0) layers.splice(at, 1)
  }
  // One question may follow another without a moment in between.
  watch(() => !!toValue(isOpen), open => open ? layers.push(close) : leave(), { immediate: true })
  onBeforeUnmount(leave)
}

/** For a screen whose whole content has been exchanged. */
export const scrollToTop = (screen: Screen) => document.querySelector(`#screen-${screen.id} > .screen-body`)?.scrollTo(0, 0)

/**
 * For a screen that hands something back: what the one below exposes, operations to call and fields to set. It comes as
 * soon as that screen is drawn, also if this one has closed meanwhile.
 */
export function useScreenBeneath<T extends object>() {
  const screen = useScreen()
  const beneath = () => stack[stack.indexOf(screen) - 1]
  // After a reload it would be drawn only once the member is back on it.
  if (beneath()) beneath()!.isAsleep = false
  return () => new Promise<Partial<T>>(resolve => {
    const below = beneath()
    watch(() => below?.exposed, exposed => {
      if (!exposed) return
      below!.hasInput = true
      resolve(exposed as Partial<T>)
    }, { immediate: true })
  })
}
