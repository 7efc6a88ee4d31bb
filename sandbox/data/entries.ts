/** Makes the entries of any service's menus. */
import { type Look, tile } from './pictures'

/** A route opens in the app; anything else is a web page. */
export const opens = (target: string) => ({ event_type: target.startsWith('/') ? 1 : 0, event_value: target })

type Entry = [name: string, icon: string, tone: Look['tone'], target: string]

export const entries = (from: number, rows: Entry[]) => rows.map(([name, icon, tone, target], at) =>
  ({ id: from + at, name, images_url: tile({ icon, tone }), ...opens(target) }))

/** A bottom menu. Screens know their own entry by its place. */
export const tabs = (rows: [name: string, icon: string, target: string][]) => rows.map(([name, icon, target], at) => ({
  id: 1 + at,
  name,
  images_url: `sandbox://images/tab-${icon}.png`,
  cover: `sandbox://images/tab-${icon}-off.png`,
  bg_color: '#6b7278',
  bg_active_color: '#0f7a7e',
  ...opens(target),
}))
