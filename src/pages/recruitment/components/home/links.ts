import type { MenuItem } from '@/api/service'
import { openWebPage } from '@/links/menu'
import { openScreen } from '@/platform/screens'

/** Unlike the menus elsewhere, these take whatever isn't of type 0 for a route. */
export function followLink({ event_type: type, event_value: target }: MenuItem) {
  if (target) return Number.parseInt(String(type)) === 0 ? openWebPage(target) : openScreen(target)
}
