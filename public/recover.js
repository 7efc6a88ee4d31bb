/**
 * Runs beside the app. A server may have sent its page in place of a script or style that wasn't there yet, for the
 * phone to keep for good: such a file is fetched past the browser's cache, and the app then starts anew.
 */
const parts = document.querySelectorAll('script[crossorigin], link[crossorigin]')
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
  if ((await Promise.all(Array.from(parts, recover))).includes(true)) location.reload()
})
