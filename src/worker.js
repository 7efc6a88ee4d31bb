/**
 * Keeps the app's code on the phone: what the start needs at once, all screens when the app asks for it. It keeps only
 * files of the build, never what a service has sent. A new version takes over once no screen of the old one is open.
 */

/** Filled in by the build; the addresses are relative to the app's folder. */
const { version, start, list } = __BUILD__

const folder = self.registration.scope
const startCache = `${folder} start ${version}`
const codeCache = `${folder} code`
const address = file => new URL(file, folder).href

async function keepStart() {
  const page = await fetch(folder, { cache: 'reload' })
  // While a new version is being put on the server, the page may still be the old one's.
  if (!page.ok || !(await page.clone().text()).includes(start[0])) throw new Error('The page is of another version')
  const cache = await caches.open(startCache)
  await cache.put(folder, page)
  await cache.addAll(start.map(address))
}

async function dropOldStarts() {
  const names = await caches.keys()
  await Promise.all(names.filter(name => name.startsWith(`${folder} start `) && name !== startCache)
    .map(name => caches.delete(name)))
}

/** Where a file names another one. */
const reference = /(?<=["'`])\.{1,2}\/[\w./-]+\.(?:js|css)(?=["'`])/g

/**
 * A file whose imports have moved has a new address too, though all else in it is the same. It is made from its
 * earlier self, or a change in what all screens share would make the phone fetch every screen anew.
 */
async function keep(cache, { file, rest, names }, earlier) {
  const old = await cache.match(earlier.get(rest) ?? '')
  if (!old) return cache.add(new Request(address(file), { priority: 'low' }))
  let at = 0
  const code = (await old.text()).replace(reference, () => names[at++])
  await cache.put(address(file), new Response(code, { headers: { 'content-type': old.headers.get('content-type') } }))
}

async function readLists(cache) {
  const lists = (await cache.keys()).filter(({ url }) => url.endsWith('.json'))
  const entries = await Promise.all(lists.map(async list => (await (await cache.match(list)).json()).screens))
  return new Map(entries.flat().filter(({ rest }) => rest).map(({ file, rest }) => [rest, address(file)]))
}

/** Goes on where it was interrupted: what is there already has kept its address since it was fetched. */
async function fetchAll() {
  if (!await caches.has(startCache)) await keepStart() // the member may have cleared it
  const cache = await caches.open(codeCache)
  const earlier = await readLists(cache)
  if (!await cache.match(address(list))) await cache.add(address(list))
  const { screens, others } = await (await cache.match(address(list))).json()
  const kept = (await cache.keys()).map(({ url }) => url)
  const missing = screens.filter(({ file }) => !kept.includes(address(file)))
  const fetchInTurn = async () => {
    for (let next = missing.pop(); next; next = missing.pop()) await keep(cache, next, earlier)
  }
  await Promise.all([fetchInTurn(), fetchInTurn(), fetchInTurn()])

  // Until the new version has taken over, the old one still needs its own.
  const isAlone = !self.registration.waiting && !self.registration.installing
  const current = new Set([list, ...others, ...screens.map(({ file }) => file)].map(address))
  if (isAlone) await Promise.all(kept.filter(url => !current.has(url)).map(url => cache.delete(url)))
}

async function find(request) {
  for (const name of [startCache, codeCache]) {
    // The app's own pictures are kept under an address that also tells their version.
    const found = await (await caches.open(name)).match(request, { ignoreSearch: true, ignoreVary: true })
    if (found) return found
  }
}

async function answer(event, request) {
  const found = await find(request)
  if (found) return found
  const reply = await fetch(event.request)
  if (reply.ok && request !== folder && request.url.startsWith(address('assets/'))) {
    const copy = reply.clone()
    event.waitUntil(caches.open(codeCache).then(cache => cache.put(request, copy)).catch(() => undefined))
  }
  return reply
}

self.addEventListener('install', event => event.waitUntil(keepStart()))
self.addEventListener('activate', event => event.waitUntil(dropOldStarts().then(() => self.clients.claim())))
self.addEventListener('message', event => {
  if (event.data === 'fetch all') event.waitUntil(fetchAll().catch(() => undefined)) // goes on with the next start
})
self.addEventListener('fetch', event => {
  const { method, mode, url, headers } = event.request
  const [place] = url.split(/[?#]/)
  if (method !== 'GET' || headers.has('range') || !place.startsWith(folder)) return
  const file = place.slice(folder.length)
  if (mode === 'navigate' && ['', 'index.html'].includes(file)) event.respondWith(answer(event, folder))
  else if (/^(assets|icons|static)\//.test(file)) event.respondWith(answer(event, event.request))
})
