import { onBeforeUnmount, watch } from 'vue'

/**
 * Moves a row that scrolls sideways to and fro, 60 px each second, to show that it holds more. Gives what ends that
 * for good, as the member's first touch should.
 */
export function useWander(element: () => HTMLElement, entries: () => unknown[]) {
  let step = 60
  let isTouched = false
  let timer: ReturnType<typeof setInterval> | undefined

  function wander() {
    const row = element()
    if (row.scrollLeft <= 0) step = Math.abs(step)
    else if (row.scrollLeft + row.clientWidth >= row.scrollWidth - 1) step = -Math.abs(step)
    row.scrollTo({ left: row.scrollLeft + step, behavior: 'smooth' })
  }

  function stop() {
    isTouched = true
    clearInterval(timer)
  }

  watch(entries, ({ length }) => {
    clearInterval(timer)
    if (length && !isTouched) timer = setInterval(wander, 1000)
  }, { immediate: true })
  onBeforeUnmount(stop)
  return stop
}
