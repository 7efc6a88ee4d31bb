/** Every screen of the app. Each area declares its own in its `screens.ts`; a screen's file has its route's path. */
import type { Component } from 'vue'
import type { Route } from '@/platform/screens'

const tables = import.meta.glob<Record<string, Route>>('./pages/*/screens.ts', { eager: true, import: 'default' })
const files = import.meta.glob<{ default: Component }>([
  './pages/**/*.vue',
  '!./pages/**/components/**',
  '!./pages/gallery/**',
  '!./pages/home/index.vue',
])

export const routes: Record<string, Route> = {}
for (const [route, settings] of Object.values(tables).flatMap(Object.entries<Route>)) {
  routes[route] = { ...settings, load: settings.load ?? files[`./${route}.vue`] }
}

// Every control with sample data, for those who build the app.
if (import.meta.env.DEV) routes.gallery = { title: '控件', load: () => import('./pages/gallery/index.vue') }
