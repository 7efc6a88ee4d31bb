/** The content security policy that README.md gives to whoever serves the app. The bundled journeys run under it. */
import { readFileSync } from 'node:fs'

const [policy] = /default-src .+/.exec(readFileSync(new URL('../README.md', import.meta.url), 'utf8'))

/** The sandbox answers over http, at the app's own origin, where services speak https. */
export const testedPolicy = policy.replaceAll('https:', '\'self\' https:')
