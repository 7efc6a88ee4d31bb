/**
 * Keeps the app's code on the phone: what the start needs at once, all screens when the app asks for it. It keeps only
 * files of the build, never what a service has sent. The next start or reload brings a new version; what is open of the
 * old one goes on with its files.
 */

/** Filled in by `scripts/worker-files.ts`; the addresses are relative to the app's folder. */
const { version, start, list, reference } = __BUILD__

const folder = self.registration.scope
const address = file => new URL(file, folder).href

/** All that the phone has of this version. It goes with it. */
const versionCache = `${folder} version ${version}`
/** Where each version keeps the list of its screens. */
const screensList = address('assets/files.json')

/** Many servers send their page in place of a file that they lack. Kept, it would hide the file for good. */
const isFile = reply => reply.ok && !/html/.test(reply.headers.get('content-type'))

/** The browser itself may have kept such a page, which is then passed by. */
async function ask(request, options) {
  const reply = await fetch(request, options)
  return isFile(reply) ? reply : fetch(request, { ...options, cache: 'reload' })
}

async function add(cache, file, options) {
  const reply = await ask(address(file), options)
  if (!isFile(reply)) throw new Error(`The server lacks ${file}`)
  await cache.put(address(file), reply)
}

/** With `screens`, a version has its page only once these are there too. */
async function keepStart(screens) {
  const reply = await fetch(folder, { cache: 'reload' })
  const page = await reply.text()
  // While a new version is being put on the server, the page may still be the old one's.
  if (!reply.ok || !page.includes(start[0])) throw new Error('The page is of another version')
  const cache = await caches.open(versionCache)
  await Promise.all(start.map(file => add(cache, file)))
  if (screens) await fetchAll()
  // Last, as the app then starts from here. As a copy, since browsers refuse a kept page that came by a redirect.
  await cache.put(folder, new Response(page, { headers: reply.headers }))
  // Where the server has gone back to this version, later ones have been withdrawn.
  const versions = await caches.keys()
  const later = versions.slice(versions.indexOf(versionCache) + 1)
  await Promise.all(later.map(async name => (await caches.open(name)).delete(folder)))
}

async function dropOldVersions() {
  const old = (await caches.keys()).filter(name => name.startsWith(`${folder} `) && name !== versionCache)
  await Promise.all(old.map(name => caches.delete(name)))
}

/**
 * A file whose imports have moved has a new address too, though all else in it is the same. It is made from its
 * earlier self, or a change in what all screens share would make the phone fetch every screen anew.
 */
async function keepScreen(cache, { file, rest, names }, earlier) {
  const same = await caches.match(address(file))
  if (same) return cache.put(address(file), same)
  const old = await caches.match(earlier.get(rest) ?? '')
  if (!old) return navigator.connection?.saveData ? undefined : add(cache, file, { priority: 'low' })
  let at = 0
  const code = (await old.text()).replace(new RegExp(reference, 'g'), () => names[at++])
  await cache.put(address(file), new Response(code, { headers: { 'content-type': old.headers.get('content-type') } }))
}

/**
 * The list of the version in use, whose cache is the oldest, if the phone keeps its screens. Its text is always read:
 * the browser doesn't free the room of a dropped version while a reply from there lies unread.
 */
const earlierScreens = async () => (await caches.match(screensList))?.json()

/** Goes on where it was interrupted. */
async function keepScreens() {
  const cache = await caches.open(versionCache)
  const reply = await cache.match(screensList) ?? await ask(address(list))
  const screens = await reply.clone().json()
  const kept = new Set((await cache.keys()).map(({ url }) => url))
  const missing = screens.filter(({ file }) => !kept.has(address(file)))
  const earlier = new Map((await earlierScreens() ?? []).filter(({ rest }) => rest)
    .map(({ file, rest }) => [rest, address(file)]))
  // First: the next version can use what is there by then.
  await cache.put(screensList, reply)
  const keepInTurn = async () => {
    for (let next = missing.pop(); next; next = missing.pop()) await keepScreen(cache, next, earlier)
  }
  await Promise.all([keepInTurn(), keepInTurn(), keepInTurn()])
}

let keeping
/** Several windows ask for it, and an update does by itself. */
const fetchAll = () => keeping ??= keepScreens().finally(() => keeping = undefined)

/** Without room for two versions, the new one comes from its server until the old one has gone. */
function goOnWithoutRoom(error) {
  if (error.name !== 'QuotaExceededError') throw error
}

/** Where the browser can't read what it has kept, the app comes from its server. */
const find = (request, options) => caches.match(request, options).catch(() => undefined)

/** The server has lacked a file: it has a newer version, which may not be on the phone yet. */
let isBehind = false

/** The newest version's, whose worker may still wait until all that is open of the old one has closed. */
async function answerPage(event) {
  const latest = isBehind && await fetch(event.request).catch(() => undefined)
  if (latest?.ok) {
    isBehind = false
    return latest
  }
  let found
  const versions = await caches.keys().catch(() => [])
  for (const cacheName of versions.reverse()) found ??= await find(folder, { cacheName })
  if (found) return found
  event.waitUntil(keepStart().catch(() => undefined)) // the member has cleared it
  return fetch(event.request)
}

async function answerFile(event) {
  // The app's own pictures are kept under an address that also tells their version.
  const found = await find(event.request, { ignoreSearch: true, ignoreVary: true })
  if (found) return found
  const reply = await ask(event.request)
  if (!event.request.url.startsWith(address('assets/'))) return reply
  isBehind ||= reply.status === 404 || reply.ok && !isFile(reply)
  if (isFile(reply)) {
    const copy = reply.clone()
    event.waitUntil(caches.open(versionCache).then(cache => cache.put(event.request, copy)).catch(() => undefined))
  }
  return reply
}

// Where the phone keeps the screens of a version, the next one waits until its own are there.
self.addEventListener('install', event =>
  event.waitUntil(earlierScreens().then(keepStart).catch(goOnWithoutRoom)))
self.addEventListener('activate', event => event.waitUntil(dropOldVersions().then(() => self.clients.claim())))
self.addEventListener('message', event => {
  // What fails now goes on with the next start.
  if (event.data === 'fetch all') event.waitUntil(fetchAll().catch(() => undefined))
})

self.addEventListener('fetch', event => {
  const { method, mode, url, headers } = event.request
  const [place] = url.split(/[?#]/)
  if (method !== 'GET' || headers.has('range') || !place.startsWith(folder)) return
  const file = place.slice(folder.length)
  if (mode === 'navigate' && ['', 'index.html'].includes(file)) event.respondWith(answerPage(event))
  else if (/^(assets|icons|static)\/|^recover\.js$/.test(file)) event.respondWith(answerFile(event))
})
