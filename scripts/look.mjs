/**
 * Opens a screen in the sandbox at phone size, prints page errors and failed requests, and saves a picture.
 *
 *   npm run look -- /pages/group/user/index --member 13800138000 --size 390x844 --out me.png
 *   npm run look -- /pages/home/index --do "tap=扫一扫" --do "type=输入关键词搜索:合同" --do "wait=500"
 *
 * Every run starts a server of its own on a free port; LOOK_AT names one that is already up.
 */
import { chromium } from '@playwright/test'
import { mkdirSync } from 'node:fs'
import { dirname } from 'node:path'
import { parseArgs } from 'node:util'

const { values: asked, positionals: [route = '/pages/home/index'] } = parseArgs({
  allowPositionals: true,
  options: {
    member: { type: 'string' },
    size: { type: 'string', default: '390x844' },
    out: { type: 'string', default: '.look/screen.png' },
    platform: { type: 'string' },
    do: { type: 'string', multiple: true, default: [] },
    full: { type: 'boolean' },
    guide: { type: 'boolean' },
  },
})

let server
async function startServer() {
  process.env.SANDBOX_FOLDER ??= `.look/state-${process.pid}`
  const { createServer } = await import('vite')
  server = await createServer({ server: { port: 0, strictPort: false, hmr: false }, logLevel: 'error' })
  await server.listen()
  return `http://localhost:${server.httpServer.address().port}`
}

const address = process.env.LOOK_AT ?? await startServer()
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
const [width, height] = asked.size.split('x').map(Number)
const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: 2, hasTouch: true })
page.setDefaultTimeout(5000)
page.on('pageerror', error => console.log('page error:', error.message))
page.on('console', message => message.type() === 'error' && console.log('console:', message.text()))
page.on('requestfailed', request => console.log('failed request:', request.url().slice(0, 120)))

/** Signs in as a member would, with the code that the sandbox sends. */
async function signIn(phone) {
  const service = `${address}/services/shared/group/api.php?s=`
  const sent = await fetch(`${service}user/loginverifysend&accounts=${phone}&type=sms`)
  const code = /\d{4}/.exec(decodeURIComponent(sent.headers.get('x-sandbox-sms') ?? ''))?.[0]
  const reply = await (await fetch(`${service}user/login&accounts=${phone}&verify=${code}&type=sms&user_type=person`)).json()
  if (reply.code !== 0) throw new Error(`No sign-in: ${reply.msg}`)
  return reply.data
}

const kept = asked.guide ? {} : { guidePage: true }
if (asked.member) {
  const userinfo = await signIn(asked.member)
  Object.assign(kept, { token: userinfo.token, boss_token: userinfo.token, userinfo, refreshTime: Date.now() })
}
await page.addInitScript(values => {
  for (const [key, value] of Object.entries(values)) localStorage.setItem(key, JSON.stringify(value))
}, kept)

await page.goto(`${address}/${asked.platform ? `?platform=${asked.platform}` : ''}#${route}`)
await page.waitForLoadState('networkidle')
for (const step of asked.do) {
  const [, what, value] = /^(\w+)=?(.*)$/s.exec(step)
  const [field, text] = value.split(':')
  if (what === 'tap') await page.getByText(value, { exact: true }).last().click()
  else if (what === 'press') await page.locator(value).last().click()
  else if (what === 'type') await page.getByPlaceholder(field).last().fill(text)
  else if (what === 'back') await page.goBack()
  else if (what === 'offline') await page.context().setOffline(value !== 'no')
  else await page.waitForTimeout(Number(value) || 500)
}
await page.waitForTimeout(400)
mkdirSync(dirname(asked.out), { recursive: true })
await page.screenshot({ path: asked.out, fullPage: asked.full })
console.log(`${decodeURI(page.url().replace(address, ''))} → ${asked.out}`)
await browser.close()
await server?.close()
process.exit()
