/** Opens a screen in the sandbox at phone size, tells what went wrong on the way, and saves a picture. */
import { chromium } from '@playwright/test'
import { mkdirSync } from 'node:fs'
import { dirname } from 'node:path'
import { parseArgs } from 'node:util'
import { chromiumPath } from './browser.mjs'
import { startServer } from './server.mjs'
import { signIn } from './sign-in.mjs'

const help = `npm run look -- [route] [options]

  npm run look -- /pages/group/user/index --member 13800138000
  npm run look -- --do "tap=扫一扫" --do "type=输入关键词搜索:合同" --do wait=500 --out /tmp/search.png

  --member <phone>    signed in as this member; an unknown number makes a new one
  --size <w>x<h>      of the window, 390x844 unless told
  --platform <name>   stands in for the phone's platform: android, ios …
  --guide             as on the first start, with the guide
  --out <file>        where the picture goes, .look/screen.png unless told
  --full              the whole page, not only what the window shows
  --do <step>         any number of them, in order:
      tap=<text>            taps what reads or is labelled so
      press=<css selector>  taps what has no text
      type=<field>:<text>   fills the field with this placeholder or label
      back                  steps back as the phone's key does
      offline, offline=no   cuts the network, brings it back
      wait=<ms>

Every run starts a server of its own; LOOK_AT names one that is already up, such as http://localhost:5173.`

function readArguments() {
  try {
    return parseArgs({
      allowPositionals: true,
      options: {
        member: { type: 'string' },
        size: { type: 'string', default: '390x844' },
        out: { type: 'string', default: '.look/screen.png' },
        platform: { type: 'string' },
        do: { type: 'string', multiple: true, default: [] },
        full: { type: 'boolean' },
        guide: { type: 'boolean' },
        help: { type: 'boolean', short: 'h' },
      },
    })
  } catch (error) {
    console.error(`${error.message}\n\n${help}`)
    process.exit(2)
  }
}

const { values: asked, positionals: [route = '/pages/home/index'] } = readArguments()
if (asked.help) {
  console.log(help)
  process.exit()
}

const steps = {
  tap: text => page.getByText(text, { exact: true }).or(page.getByLabel(text, { exact: true }))
    .filter({ visible: true }).last().click(),
  press: selector => page.locator(selector).filter({ visible: true }).last().click(),
  type(value) {
    const [field, ...text] = value.split(':')
    return page.getByPlaceholder(field).or(page.getByLabel(field)).filter({ visible: true }).last().fill(text.join(':'))
  },
  back: () => page.goBack(),
  offline: value => page.context().setOffline(value !== 'no'),
  wait: value => page.waitForTimeout(Number(value) || 500),
}

const server = process.env.LOOK_AT ? undefined : await startServer()
const address = process.env.LOOK_AT ?? server.address
const browser = await chromium.launch({ executablePath: chromiumPath() })
const [width, height] = asked.size.split('x').map(Number)
const page = await browser.newPage({
  viewport: { width, height },
  deviceScaleFactor: 2,
  hasTouch: true,
  locale: 'zh-CN',
  timezoneId: 'Asia/Shanghai',
})
page.setDefaultTimeout(5000)

async function walk() {
  const kept = { ...!asked.guide && { guidePage: true }, ...asked.member && await signIn(address, asked.member) }
  await page.goto(`${address}/icons/veldra.svg`)
  await page.evaluate(values => {
    for (const [key, value] of Object.entries(values)) localStorage.setItem(key, JSON.stringify(value))
  }, kept)
  page.on('pageerror', error => console.log('page error:', error.message))
  page.on('console', message => message.type() === 'error' && console.log('console:', message.text()))
  page.on('requestfailed', request => console.log('failed request:', request.url().slice(0, 120)))
  await page.goto(`${address}/${asked.platform ? `?platform=${asked.platform}` : ''}#${route}`)
  await page.waitForLoadState('networkidle')
  for (const step of asked.do) {
    const [, name, value] = /^(\w+)=?(.*)$/s.exec(step) ?? []
    if (!steps[name]) throw new Error(`There is no step "${step}"; --help lists them`)
    await steps[name](value)
  }
  await page.waitForTimeout(400)
}

try {
  await walk()
} catch (error) {
  // The picture still shows how far it went.
  console.log('stopped:', error.message)
  process.exitCode = 1
}
mkdirSync(dirname(asked.out), { recursive: true })
await page.screenshot({ path: asked.out, fullPage: asked.full })
console.log(`${await page.evaluate(() => history.state?.url ?? location.href)} → ${asked.out}`)
await browser.close()
await server?.close()
process.exit()
