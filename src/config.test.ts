/*
 * Checks, address by address, which of four rights or labels the config grants. `rules` sets the
 * hosts through the environment, loads the config afresh and returns a function that joins the
 * words that apply; the table pairs each address with the expected words.
 */
import { afterEach, expect, test, vi } from 'vitest'

afterEach(() => {
  vi.unstubAllEnvs()
  vi.resetModules()
})

/** The rules of a build with a host for some services. The others are the sandbox's, at the app's own origin. */
async function rules() {
  for (const name of ['SHARED', 'VIDEO', 'SHOP', 'STORAGE', 'IMAGES', 'REGIONS', 'BOSS_SITE', 'CHAT_GROUP']) {
    vi.stubEnv(`VITE_${name}_HOST`, `https://${name.toLowerCase()}.example`)
  }
  // Listed among the hosts but not https, so its row shows that a matching origin alone isn't
  // enough.
  vi.stubEnv('VITE_LEGACY_HOST', 'http://old.example')
  // The config reads its settings while it loads, so a cached module would still hold the earlier
  // hosts.
  vi.resetModules()
  const { foreignHost, isServicePage, maySteer, mayHoldUpdate } = await import('./config')
  return (address: string) => [
    isServicePage(address) && 'gets the token',
    maySteer(address) && 'steers',
    mayHoldUpdate(address) && 'brings updates',
    foreignHost(address) && 'is named',
  ].filter(Boolean).join(', ')
}

// An empty expectation means that none of the four applies. `a%2Esv%67` decodes to `a.svg` and so
// counts as a file; a lone `%` can't be decoded and counts as one too. A `blob:` address shares
// the origin of the address inside it, but fails on its protocol, and has no host to name.
test.each<[address: string, may: string]>([
  ['https://shop.example', 'gets the token, steers'],
  ['https://shop.example/index.html#/?token=1.svg', 'gets the token, steers'],
  ['https://shop.example/?s=chat/token/a.b', 'gets the token, steers'],
  ['https://shop.example/index.php/chat/upload.html', 'gets the token, steers'],
  ['HTTPS://CHAT_GROUP.example:443/a/b', 'gets the token, steers'],
  ['https://boss_site.example/s/chat.html', 'gets the token, steers'],
  [`${location.origin}/services/chat_ip/`, 'gets the token, steers'],
  ['https://shared.example/page.php?a=1', 'gets the token, brings updates'],
  ['https://video.example/', 'gets the token'],
  ['https://storage.example/app.apk', 'brings updates, is named'],
  ['https://images.example/', 'brings updates, is named'],
  ['https://regions.example/', 'is named'],
  // An upload on the host of a service
  ['https://shop.example/upload/a.svg', 'is named'],
  ['https://shop.example/upload/a%2Esv%67?b=.html', 'is named'],
  ['https://shop.example/upload/%', 'is named'],
  ...['uploads/a.html', 'public/static/upload/a', 'attachment/images/a.html', 'images/1/2026/a', 'a.htm', 'a.svg/', 'a.svg.', 'a.svg;a', 'a.svg;.html', 'a.svg%20', 'a.svg%00.html', 'a.svg/index.php', 'a.svg%2Findex.php', 'a%5Cuploads%5Ca'].map((path): [string, string] => [`https://shop.example/${path}`, 'is named']),
  ['http://shop.example/', 'is named'],
  ['http://old.example/app/index.php', 'is named'],
  ['https://shop.example:8443/', 'is named'],
  ['https://shop.example.evil.example/', 'is named'],
  ['https://shop.example@evil.example/', 'is named'],
  ['https://evil.example/https://shop.example', 'is named'],
  ['blob:https://shop.example/1', ''],
  [`blob:${location.origin}/1`, ''],
  ['javascript:"https://shop.example/"', ''],
  ['null', ''],
  ['', ''],
])('what "%s" may do: %s', async (address, may) => {
  expect((await rules())(address)).toBe(may)
})
