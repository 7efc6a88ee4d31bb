/** Tells of services whose hosts a build has forgotten, or that it would ask at a wrong address. */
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

/** The hosts that the app's policy refuses, or that would get addresses with "//". */
export const wrongHosts = settings => names.filter(name => settings[name] && !/^https:\/\/.*[^/]$/.test(settings[name]))

/** @type {import('vite').Plugin} */
export const hostCheck = {
  name: 'host-check',
  apply: 'build',
  configResolved({ env, logger }) {
    const missing = missingHosts(env).join(', ')
    if (missing) logger.warn(`No host is set for ${missing}: calls to them, tokens included, go to the app's own server.`)
    const wrong = wrongHosts(env).join(', ')
    if (wrong) logger.warn(`Wrong: ${wrong}. A host begins with "https://" and has no "/" at its end.`)
  },
}
