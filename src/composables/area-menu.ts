import { computed } from 'vue'
import { useScreen } from '@/platform/screens'

/** By the area's folder. The union's home lies among the IP pages. */
const last = new Map<string, unknown>()
const folder = /^pages\/(ipmake\/unionpage|\w+)/

/** An area's bottom menu: the last one stays until the screen's `own` has come. */
export function useAreaMenu<Menu>(own: () => Menu | undefined) {
  const [area = ''] = folder.exec(useScreen().route) ?? []
  return computed(() => {
    const menu = own() ?? last.get(area) as Menu | undefined
    last.set(area, menu)
    return menu
  })
}
