import { ask } from '@/api/call'
import type { UpdateInfo } from '@/api/group'
import { appConfig, picture } from '@/config'
import { $platform, hasShell } from '@/platform/client'

export const upgradePicture = picture('static/upgrade.png?t=012')

/** A web app is offered none: it has no use for packages, and brings its new versions itself. */
export async function askVersion(withTestVersions = false) {
  if (!hasShell()) return
  const url = `${appConfig.groupURL}version/update${withTestVersions ? '&is_test=1' : ''}&platform=${$platform}`
  return (await ask<UpdateInfo | null>({ url })).data
}

const numbers = (version: string) => String(version).match(/\d+/g)?.map(Number) ?? []

/** Number by number: "10.0.0" is newer than "5.0.0", and "5.0" is the same. */
export function isNewer(offered: string, installed: string) {
  const own = numbers(installed)
  return (numbers(offered).map((number, at) => number - (own[at] ?? 0)).find(Boolean) ?? 0) > 0
}
