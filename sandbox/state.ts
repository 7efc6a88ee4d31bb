/** What the stand-ins keep over a restart: one file for each name in a folder that git ignores. */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

export const folder = process.env.SANDBOX_FOLDER ?? '.sandbox'

// Kept on the process: an edited stand-in is loaded anew while the server runs.
const kept = (globalThis as { sandboxState?: Map<string, unknown> }).sandboxState ??= new Map()

/** The object kept under a name; `start` makes it the first time. Change it in place. */
export function state<T extends object>(name: string, start: () => T): T {
  if (!kept.has(name)) kept.set(name, read(name) ?? start())
  return kept.get(name) as T
}

function read(name: string): unknown {
  try {
    return JSON.parse(readFileSync(join(folder, `${name}.json`), 'utf8'))
  } catch {
    return undefined
  }
}

let timer: NodeJS.Timeout | undefined
export function save() {
  timer ??= setTimeout(() => {
    timer = undefined
    mkdirSync(folder, { recursive: true })
    for (const [name, value] of kept) writeFileSync(join(folder, `${name}.json`), JSON.stringify(value, null, 1))
  }, 200)
}
