/** The browser of the tools and tests: the system's own Chromium. */
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

/** Its path: the setting CHROMIUM, or the first one on the PATH. */
export const chromiumPath = () => process.env.CHROMIUM
  || (process.env.PATH ?? '').split(delimiter).flatMap(folder => names.map(name => join(folder, name))).find(existsSync)
