/** For unit tests: a screen to set things up on, and calls that the test answers when it likes. */
import { onTestFinished } from 'vitest'
import { createApp, nextTick, reactive, type VNode } from 'vue'
import { type Screen, screenKey, stack } from '@/platform/screens'

let nextId = 0

/**
 * Mounts a real component, so that `setup` can inject the screen and use lifecycle hooks. `made`
 * is what `setup` returned, and `more` overrides the fields of the screen.
 */
export function onScreen<T>(setup: () => T, draw?: (made: T) => VNode | null, more: Partial<Screen> = {}) {
  const lists = { layers: [], backPress: [], loads: [], pageEnd: [] }
  const screen = reactive({ id: nextId++, route: 'pages/test', shownUrl: '/pages/test', ...lists, ...more }) as Screen
  const place = document.createElement('div')
  let made!: T
  const app = createApp({
    setup() {
      made = setup()
      return () => draw?.(made)
    },
  })
  // The screen is on the stack before mounting, so `setup` already finds it there.
  stack.push(screen)
  app.provide(screenKey, screen).mount(place)
  function close() {
    // A test may close the screen itself, and the end of the test closes it again; the second time
    // does nothing.
    if (!stack.includes(screen)) return
    stack.splice(stack.indexOf(screen), 1)
    app.unmount()
  }
  onTestFinished(close)
  return { made, place, screen, close }
}

/** Lets promises and drawing come to rest, also under fake timers. */
export async function settle() {
  for (let turn = 0; turn < 20; turn++) await nextTick()
}

/**
 * Each call stays pending in `calls` until the test answers or fails it, in whatever order it
 * likes. Both wait for the screen to settle, so await them before asserting.
 */
export function heldCalls<Answer, Args extends unknown[] = []>() {
  const calls: { args: Args, answer: (answer: Answer) => Promise<void>, fail: () => Promise<void> }[] = []
  const call = (...args: Args) => new Promise<Answer>((resolve, reject) => {
    calls.push({
      args,
      answer: answer => (resolve(answer), settle()),
      fail: () => (reject(new Error('请求失败')), settle()),
    })
  })
  return { call, calls }
}

export const replyOf = <T>(data: T) => ({ code: 0, msg: '', data })
