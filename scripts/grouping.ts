/**
 * Says in which file of the build a module lies, so that the first visit of a screen fetches few files. It follows from
 * the folders, and from how many screens need a module: no list has to be kept.
 *
 * packages, core   what the start needs
 * common           what many screens share; fetched soon after the start
 * pages/<area>     what the screens of an area share; the same for a feature or a folder of controls
 * seldom           what several of those share, and few screens need
 * styles           a sheet for the start, one for what areas share, one for each area
 * A screen's own code has a file of its own, and so has a big package with the controls that need it. Those of an area
 * or feature lie apart from what its other screens need.
 */
import type { Rolldown } from 'vite'

type Modules = Pick<Rolldown.PluginContext, 'getModuleInfo'>

/** A module comes with `common` if four screens need it, and it has no more characters than this for each of them. */
const worthPerScreen = 420
const bigPackage = 30_000

/**
 * What stays with its entry. These name the files of all others and change with every release, so nothing that others
 * import may lie with them.
 */
const staysApart = /\/(index\.html|src\/(main|routes|App|screen-files|worker|pages\/[^/]+\/screens)\.\w+)$/

const folderOf = (id: string, layers: string) => new RegExp(`/src/((?:${layers})/[^/]+)/`).exec(id)?.[1]
const packageOf = (id: string) => /.*\/node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(id)?.[1]?.replace(/\W/g, '')
const isStyle = (id: string) => id.endsWith('.css')

/** Remembers what it found for a module. In a circle of imports, `meanwhile` stands for what is not known yet. */
function once<T>(meanwhile: T, find: (id: string) => T) {
  const found = new Map<string, T>()
  return (id: string): T => {
    if (!found.has(id)) {
      found.set(id, meanwhile)
      found.set(id, find(id))
    }
    return found.get(id)!
  }
}

export function fileOfStart(id: string) {
  if (staysApart.test(id)) return null
  return isStyle(id) ? 'styles/core' : packageOf(id) ? 'packages' : 'core'
}

/** For all that the start doesn't need. */
export function fileByUse() {
  let modules: Modules
  const read = (id: string) => modules.getModuleInfo(id)!

  /** How many screens, and other things loaded on demand, need a module; no end of them where all do. */
  const users = once(0, id => {
    const needing = new Set([id])
    let count = 0
    for (const one of needing) {
      const { isEntry, importers, dynamicImporters } = read(one)
      if (isEntry || one.endsWith('/src/common.ts')) return Infinity
      if (dynamicImporters.length) count++
      importers.forEach(importer => needing.add(importer))
    }
    return count
  })

  /** Only with all that it imports, or `common` would bring other files along. */
  const isCommon: (id: string) => boolean = once(true, id => users(id) === Infinity
    || !folderOf(id, 'pages')
    && users(id) >= Math.max(4, read(id).code!.length / worthPerScreen)
    && read(id).importedIds.every(needed => isStyle(needed) || isCommon(needed)))

  const needsBig: (id: string) => string | undefined = once<string | undefined>(undefined, id => {
    if (users(id) === Infinity) return undefined
    const own = read(id).code!.length > bigPackage ? packageOf(id) : undefined
    return own ?? read(id).importedIds.map(needsBig).find(Boolean)
  })

  /** What lies beneath the areas, features and controls goes with the only one of them that uses it. */
  const place: (id: string) => string | undefined = once<string | undefined>(undefined, id => {
    const own = [folderOf(id, 'pages|features'), needsBig(id)].filter(Boolean).join('-') || folderOf(id, 'components')
    if (own) return own
    const places = new Set(read(id).importers.map(place).filter(Boolean))
    return places.size === 1 ? [...places][0] : 'seldom'
  })

  return (id: string, context: Modules) => {
    modules = context
    if (staysApart.test(id)) return null
    // One sheet for each area and one for all beneath: whichever screen comes first, an area's rules win.
    if (isStyle(id) && packageOf(id) !== 'quill') return folderOf(id, 'pages')?.replace('pages', 'styles') ?? 'styles/common'
    if (users(id) < 2) return null
    return isCommon(id) ? 'common' : place(id) ?? null
  }
}
