/** What passes between a page and the services: noted, and disturbed at will. For the journeys and for `look`. */
import { readPath } from '../sandbox/path.mjs'

/**
 * @typedef {import('@playwright/test').Request} Request
 * @typedef {string | RegExp} Path As a stand-in names it ("user/login"), the end of an address ("citys.json"), "*" for
 *   all calls, or a pattern of the whole address.
 * @typedef {{ once?: boolean }} Times
 */

/** @param {Request} request */
const isCall = request => ['fetch', 'xhr'].includes(request.resourceType()) && request.url().includes('/services/')

/** @param {Request} request */
function read(request) {
  const { pathname, searchParams } = new URL(request.url())
  let body
  try {
    body = request.postDataJSON()
  } catch { /* an upload */ }
  /** @type {Record<string, unknown>} */
  const sent = { ...Object.fromEntries(searchParams), ...body }
  return { request, pathname, ...readPath(sent) }
}

const fits = (wanted, { request, pathname, path }) => typeof wanted === 'string'
  ? ['*', path.toLowerCase()].includes(wanted.toLowerCase()) || pathname.endsWith(`/${wanted}`)
  : wanted.test(request.url())

export class Network {
  /**
   * Every call of a service so far.
   * @type {ReturnType<typeof read>[]}
   */
  calls = []
  /**
   * Paths without a stand-in, and stand-ins that threw.
   * @type {string[]}
   */
  sandboxFaults = []
  #underWay = new Set()

  /** @param {import('@playwright/test').Page} page */
  constructor(page) {
    this.page = page
    page.on('request', request => {
      if (request.isNavigationRequest() && !request.frame().parentFrame()) this.#underWay.clear()
      if (request.resourceType() !== 'media') this.#underWay.add(request)
      if (isCall(request)) this.calls.push(read(request))
    })
    page.on('requestfinished', request => this.#underWay.delete(request))
    page.on('requestfailed', request => this.#underWay.delete(request))
    page.on('response', response => {
      const fault = new URLSearchParams(response.headers()['x-sandbox-fault']).get('fault')
      if (fault) this.sandboxFaults.push(fault)
    })
  }

  /**
   * The fields of each request to a path so far, address and body together.
   * @param {Path} path
   */
  sent = path => this.calls.filter(call => fits(path, call)).map(call => call.fields)

  /**
   * The service turns a path down, in its own form. This and the next four give the function that ends it.
   * @param {Path} path
   * @param {Times & { message?: string, code?: number }} options
   */
  refuse = (path, { message = '服务繁忙', code = -1, once } = {}) => this.#meet(path, once, route => route.fallback({
    headers: { ...route.request().headers(), 'x-sandbox-refuse': encodeURIComponent(JSON.stringify([message, code])) },
  }))

  /**
   * No reply comes.
   * @param {Path} path
   * @param {Times} options
   */
  drop = (path, { once } = {}) => this.#meet(path, once, route => route.abort())

  /**
   * The service does what is asked, and its reply is lost.
   * @param {Path} path
   * @param {Times} options
   */
  loseReply = (path, { once } = {}) => this.#meet(path, once, async route => {
    await route.fetch()
    await route.abort()
  })

  /**
   * A success with this `data` comes in place of the stand-in's reply.
   * @param {Path} path
   * @param {unknown} data
   * @param {Times} options
   */
  answer = (path, data, { once } = {}) => this.#meet(path, once, route => route.fulfill({ json: { code: 0, data } }))

  /**
   * Requests wait on their way to the service, and go on when it is ended.
   * @param {Path} path
   * @param {Times} options
   */
  async hold(path, { once } = {}) {
    let release
    const released = new Promise(resolve => release = resolve)
    const end = await this.#meet(path, once, async route => {
      this.#underWay.delete(route.request())
      await released
      await route.fallback()
    })
    return () => {
      end()
      release()
    }
  }

  /** Resolves when no request is under way, those held aside; after ten seconds at the latest. */
  async quiet() {
    for (let calm = 0, turns = 0; calm < 3 && turns < 250; turns++) {
      await new Promise(resolve => setTimeout(resolve, 40))
      calm = this.#underWay.size ? 0 : calm + 1
    }
  }

  async #meet(path, once, act) {
    let isOver = false
    await this.page.route(/\/services\//, route => {
      if (isOver || !isCall(route.request()) || !fits(path, read(route.request()))) return route.fallback()
      isOver = !!once
      return act(route)
    })
    return () => void (isOver = true)
  }
}
