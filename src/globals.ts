/** What every screen's template can use without importing it. */
import { type App, type Component, defineAsyncComponent } from 'vue'
import { $get, $post, $request, $requestAdditional, $uploadUrl, $uploadVideo } from '@/api/legacy'
import { $url, apiRequest } from '@/api/shop'
import { $debug } from '@/config'
import { $examineUrl, $logicJump, $toroute } from '@/links'
import { useShareSheet } from '@/platform/share-sheet'
import * as $store from '@/store'
import { $getCurrentEnvironment, $platform, $unitType } from '@/platform/client'
import { $objArrDe } from '@/utils/lists'

/**
 * `useShareSheet()` runs once, when this module loads, so templates share its one result under
 * `$shareSheet`.
 */
export const globals = {
  $store,
  $apiRequest: apiRequest,
  $url,
  $platform,
  $debug,
  $request,
  $get,
  $post,
  $requestAdditional,
  $uploadUrl,
  $uploadVideo,
  $getCurrentEnvironment,
  $unitType,
  $objArrDe,
  $toroute,
  $logicJump,
  $examineUrl,
  $shareSheet: useShareSheet(),
}

/**
 * Each control's code loads when a template first renders it. The key is the tag name that
 * templates use, and a new control needs a line in `GlobalComponents` too, or its tag goes without
 * type checks.
 */
const controls: Record<string, Component> = {
  MyTaber: defineAsyncComponent(() => import('@/components/bars/MyTaber.vue')),
  TopNavigationbar: defineAsyncComponent(() => import('@/components/bars/TopNavigationbar.vue')),
  Service: defineAsyncComponent(() => import('@/components/floating/Service.vue')),
  Korvanshipin: defineAsyncComponent(() => import('@/components/floating/Korvanshipin.vue')),
}

/**
 * Taken from the object itself, so a key added to `globals` is typed in templates without a second
 * entry.
 */
type Globals = typeof globals
declare module 'vue' {
  interface ComponentCustomProperties extends Globals {}
  /** Not derived from `controls`: their own templates are checked against this list. */
  interface GlobalComponents {
    MyTaber: typeof import('@/components/bars/MyTaber.vue').default
    TopNavigationbar: typeof import('@/components/bars/TopNavigationbar.vue').default
    Service: typeof import('@/components/floating/Service.vue').default
    Korvanshipin: typeof import('@/components/floating/Korvanshipin.vue').default
  }
}

/**
 * Has to run before the app mounts: Vue looks a tag up by name while rendering, and one not yet
 * registered ends up as an unknown element. It doesn't install `globals`.
 */
export function registerControls(app: App) {
  for (const [name, control] of Object.entries(controls)) app.component(name, control)
}
