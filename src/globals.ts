/** What every screen's template can use without importing it. */
import { type App } from 'vue'
import { $get, $post, $request, $requestAdditional, $uploadUrl, $uploadVideo } from '@/api/legacy'
import { $url, apiRequest } from '@/api/shop'
import * as $store from '@/store'
import { $getCurrentEnvironment, $platform, $unitType } from '@/utils/client'
import { $objArrDe } from '@/utils/lists'

export const globals = {
  $store,
  $apiRequest: apiRequest,
  $url,
  $platform,
  /** Asks the version check for test versions. */
  $debug: false,
  $request,
  $get,
  $post,
  $requestAdditional,
  $uploadUrl,
  $uploadVideo,
  $getCurrentEnvironment,
  $unitType,
  $objArrDe,
}

type Globals = typeof globals
declare module 'vue' {
  interface ComponentCustomProperties extends Globals {}
}

export function registerControls(app: App) {
  void app
}
