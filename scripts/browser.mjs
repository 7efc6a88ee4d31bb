/** The browser of the tools and tests: the system's own Chromium. */
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

// The one without a window does the same work with far less of the machine.
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

/** Its path: the setting CHROMIUM, or the first one on the PATH. */
export const chromiumPath = () => process.env.CHROMIUM
  || (process.env.PATH ?? '').split(delimiter).flatMap(folder => names.map(name => join(folder, name))).find(existsSync)

/** A camera and a microphone of Chromium's own making, permitted without a question; their stream needs no network. */
export const fakeDevices = [
  '--use-fake-device-for-media-stream',
  '--use-fake-ui-for-media-stream',
  '--allow-loopback-in-peer-connection',
]
