/** Whether the member can see something: what moves by itself rests while nobody looks. */
import { computed, inject, onBeforeUnmount, onMounted, type Ref, ref } from 'vue'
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
