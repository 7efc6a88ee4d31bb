import { computed } from 'vue'
import { on } from '@/platform/events'
import { useScreen } from '@/platform/screens'

/** By the area's folder. Its red dots are the member's. */
const last = new Map<string, unknown>()
on('memberLeft', () => last.clear())

/** An area's bottom menu: the last one stays until the screen's `own` has come. */
export function useAreaMenu<Menu>(own: () => Menu | undefined) {
  const [, area = ''] = useScreen().route.split('/')
  // Apart: a screen that is merely drawn anew would bring the last member's back.
  const given = computed(own)
  return computed(() => {
    const menu = given.value ?? last.get(area) as Menu | undefined
    last.set(area, menu)
    return menu
  })
}
