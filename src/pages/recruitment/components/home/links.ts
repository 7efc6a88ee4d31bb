import type { MenuItem } from '@/api/service'
import { openScreen } from '@/platform/screens'
import { openWebPage } from '@/utils/menu'

/** Unlike the menus elsewhere, these take whatever isn't of type 0 for a route. */
export function followLink({ event_type: type, event_value: target }: MenuItem) {
  if (target) return Number.parseInt(String(type)) === 0 ? openWebPage(target) : openScreen(target)
}
