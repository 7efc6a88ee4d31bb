/** WebKit, the engine of every browser on an iPhone: the GTK build, driven by WebDriver in a phone-sized window. */
import { spawn, spawnSync } from 'node:child_process'
import { once } from 'node:events'
import { createServer } from 'node:net'
import { setTimeout as wait } from 'node:timers/promises'
import { fileURLToPath } from 'node:url'
import { keep } from './sign-in.mjs'

/** Debian's packages. The last one has the usual formats of videos. */
export const webkitPackages = ['webkit2gtk-driver', 'xvfb', 'gstreamer1.0-libav']

export const hasWebKit = () => ['WebKitWebDriver', 'Xvfb'].every(name => !spawnSync(name, ['-help']).error)

/** An iPhone's own word for itself, for whatever asks. */
const agent = 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) '
  + 'Version/18.5 Mobile/15E148 Safari/604.1'

/** How WebDriver names an element in what it takes and gives. */
const elementKey = 'element-6066-11e4-a52e-4f735466cecf'

const settings = fileURLToPath(new URL('webkit', import.meta.url))

async function freePort() {
  const server = createServer().listen(0, '127.0.0.1')
  await once(server, 'listening')
  const { port } = server.address()
  server.close()
  return port
}

/** @typedef {Awaited<ReturnType<typeof openWebKit>>} WebKit */

/**
 * Opens a window that fills a screen of this size, which nobody sees.
 * @param {{ width?: number, height?: number }} size
 */
export async function openWebKit({ width = 390, height = 844 } = {}) {
  const screen = spawn('Xvfb', ['-displayfd', '3', '-screen', '0', `${width}x${height}x24`, '-nolisten', 'tcp'], {
    stdio: ['ignore', 'ignore', 'ignore', 'pipe'],
  })
  const display = `:${String(await once(screen.stdio[3], 'data')).trim()}`
  const port = await freePort()
  const driver = spawn('WebKitWebDriver', [`--port=${port}`], {
    stdio: 'ignore',
    env: { ...process.env, DISPLAY: display, GDK_BACKEND: 'x11', XDG_CONFIG_DIRS: settings },
  })
  const endPrograms = () => [driver, screen].forEach(program => program.kill())
  process.once('exit', endPrograms)

  let address = `http://127.0.0.1:${port}`
  /**
   * One command of the WebDriver standard.
   * @param {'GET' | 'POST' | 'DELETE'} method
   * @param {string} path
   * @param {object} [fields]
   */
  async function command(method, path, fields) {
    const reply = await fetch(address + path, { method, body: fields && JSON.stringify(fields) })
    const { value } = await reply.json()
    if (!reply.ok) throw new Error(`${value.error}: ${value.message}`)
    return value
  }

  for (let tries = 0; !await fetch(`${address}/status`).catch(() => false); tries++) {
    if (tries > 200) throw new Error('WebKitWebDriver does not start')
    await wait(50)
  }
  const { sessionId } = await command('POST', '/session', {
    capabilities: {
      alwaysMatch: {
        'webkitgtk:browserOptions': {
          args: ['--automation', '--full-screen', `--user-agent=${agent}`, `--time-zone=${process.env.TZ ?? 'Asia/Shanghai'}`],
        },
      },
    },
  })
  address += `/session/${sessionId}`
  await command('POST', '/window/rect', { x: 0, y: 0, width, height })

  /** @param {string} url */
  const goto = url => command('POST', '/url', { url })
  /**
   * Runs a function in the page, and waits where it gives a promise. An element comes as a handle to it.
   * @template T, [A=undefined]
   * @param {(argument: A) => T | Promise<T>} run
   * @param {A} [argument]
   * @returns {Promise<T>}
   */
  const evaluate = (run, argument) =>
    command('POST', '/execute/sync', { script: `return (${run})(...arguments)`, args: [argument] })

  return {
    command,
    evaluate,
    /**
     * Starts the app at its address.
     * @param {string} url
     * @param {Record<string, unknown>} stored what storage holds beforehand
     */
    async start(url, stored) {
      await goto(new URL('/icons/veldra.svg', url).href)
      await evaluate(keep, stored)
      await goto(url)
      await evaluate(() => {
        globalThis.faults = []
        addEventListener('error', ({ message }) => globalThis.faults.push(message))
        addEventListener('unhandledrejection', ({ reason }) => globalThis.faults.push(String(reason)))
      })
    },
    /** What the page has reported since the app's start. */
    faults: () => evaluate(() => /** @type {string[]} */ (globalThis.faults)),
    /**
     * Taps an element that `evaluate` gave, as a finger does: what lies over it gets in the way.
     * @param {Element | null} element
     */
    click: element => command('POST', `/element/${element[elementKey]}/click`, {}),
    /**
     * Types into it, or picks the files of these paths, a line each.
     * @param {Element | null} element
     * @param {string} text
     */
    type: (element, text) => command('POST', `/element/${element[elementKey]}/value`, { text }),
    screenshot: async () => Buffer.from(await command('GET', '/screenshot'), 'base64'),
    async close() {
      await command('DELETE', '').catch(() => undefined)
      endPrograms()
      process.off('exit', endPrograms)
    },
  }
}
