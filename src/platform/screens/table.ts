import type { Component } from 'vue'
import type { Route, WindowSettings } from './stack'

interface Declared extends WindowSettings {
  /** Where several routes are one behaviour: the screen they share, and what tells them apart. */
  component?: () => Promise<{ default: Component }>
  props?: Record<string, unknown>
}

/** Declares an area's screens. The screen of a route is the .vue file of the same path, unless it names another. */
export const screens = (area: string, table: Record<string, Declared>) =>
  Object.fromEntries(Object.entries(table).map(([name, { component, ...route }]) =>
    [`${area}/${name}`, { ...route, load: component } satisfies Partial<Route>]))
