/** Whether the member can see something: what moves by itself rests while nobody looks. */
import { computed, inject, onBeforeUnmount, onMounted, type Ref, ref, watch } from 'vue'
import { inForeground, topScreen } from './screens'
import { screenKey } from './screens/hooks'

export const prefersLessMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches

/** True while the element is scrolled into view, its screen uncovered and the app in the foreground. */
export function useInSight(element: Readonly<Ref<Element | null>>) {
  const screen = inject(screenKey, undefined)
  const isInView = ref(false)
  const observer = new IntersectionObserver(entries => isInView.value = entries.at(-1)!.isIntersecting)
  onMounted(() => element.value && observer.observe(element.value))
  onBeforeUnmount(() => observer.disconnect())
  return computed(() => isInView.value && inForeground.value && (!screen || screen === topScreen.value))
}

/** Runs each time an element is drawn in sight or comes into it, whatever it scrolls in. */
export function onSight(element: Readonly<Ref<Element | null>>, run: () => unknown) {
  watch(element, (drawn, _, onCleanup) => {
    if (!drawn) return
    const observer = new IntersectionObserver(entries => void (entries.at(-1)!.isIntersecting && run()))
    observer.observe(drawn)
    onCleanup(() => observer.disconnect())
  })
}

/** The height of an element while it is more than two screens away from what the member sees; nothing nearer by. */
export function useRoomFarAway(element: Readonly<Ref<Element | null>>) {
  const height = ref<string>()
  let observer: IntersectionObserver | undefined
  onMounted(() => {
    observer = new IntersectionObserver(entries => {
      const { isIntersecting, boundingClientRect } = entries.at(-1)!
      height.value = isIntersecting ? undefined : `${boundingClientRect.height}px`
    }, { root: element.value!.closest('.screen-body'), rootMargin: '200% 0px' })
    observer.observe(element.value!)
  })
  onBeforeUnmount(() => observer?.disconnect())
  return height
}
