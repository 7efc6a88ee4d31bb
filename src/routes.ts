/** Every screen of the app. Each area declares its own in its `screens.ts`; a screen's file has its route's path. */
import type { Route } from '@/platform/screens'

type Table = Record<string, Partial<Route>>
const tables = import.meta.glob<Table>('./pages/*/screens.ts', { eager: true, import: 'default' })

export const screenFiles = () => import('./screen-files')
const fileOf = (route: string) => async () => {
  const load = (await screenFiles()).files[`./${route}.vue`]
  if (!load) console.error(`No file src/${route}.vue`)
  return load!()
}

export const routes: Record<string, Route> = {}
for (const [route, settings] of Object.values(tables).flatMap(Object.entries<Partial<Route>>)) {
  routes[route] = { ...settings, load: settings.load ?? fileOf(route) }
}

// Every control with sample data, for those who build the app.
if (import.meta.env.DEV) routes.gallery = { title: '控件', load: () => import('./pages/gallery/index.vue') }
