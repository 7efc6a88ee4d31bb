/**
 * Runs beside the app. While a script or style isn't there yet, a server may send a page in its place, for the browser
 * to keep for good. Such a file is asked for once more, past the browser's cache; if it comes, the app starts anew.
 */
const isPage = reply => /html/.test(reply?.headers.get('content-type'))

async function recover({ src, href }) {
  const file = src ?? href
  const kept = await fetch(file, { cache: 'only-if-cached', mode: 'same-origin' }).catch(() => undefined)
  if (!isPage(kept)) return false
  const reply = await fetch(file, { cache: 'reload' })
  await reply.blob() // the browser keeps only what has come whole
  return !isPage(reply)
}

addEventListener('load', async () => {
  const files = document.querySelectorAll('script[crossorigin], link[crossorigin]')
  if ((await Promise.all(Array.from(files, recover))).includes(true)) location.reload()
})
