/** Tells of services that a build has forgotten. */
import { readFileSync } from 'node:fs'

/** @type {string[]} */
export const names = Array.from(
  readFileSync('.env.example', 'utf8').matchAll(/^#?(VITE_\w+_HOST)=/gm),
  ([, name]) => name,
).filter(name => !name.endsWith('_SOCKET_HOST'))

/** The hosts that are not set while others are. With none at all, the sandbox answers for every service. */
export function missingHosts(settings) {
  const missing = names.filter(name => !settings[name])
  return missing.length < names.length ? missing : []
}

/** @type {import('vite').Plugin} */
export const hostCheck = {
  name: 'host-check',
  apply: 'build',
  configResolved({ env, logger }) {
    const missing = missingHosts(env)
    if (!missing.length) return
    logger.warn(`No host is set for ${missing.join(', ')}: calls to them, tokens included, go to the app's own server.`)
  },
}
