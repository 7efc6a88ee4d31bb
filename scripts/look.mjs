/** Opens screens in the sandbox at phone size, tells what went wrong on the way, and saves a picture of them. */
import { chromium } from '@playwright/test'
import { mkdirSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { parseArgs } from 'node:util'
import { chromiumPath, fakeDevices } from './browser.mjs'
import { chooseFiles } from './files.mjs'
import { Network } from './network.mjs'
import { startServer } from './server.mjs'
import { keep, signIn } from './sign-in.mjs'
import { hasWebKit, openWebKit, webkitPackages } from './webkit.mjs'

const help = `npm run look -- [routes] [options]

  npm run look -- /pages/group/user/index /pages/home/index --member 13800138000
  npm run look -- --do "tap=扫一扫" --do "type=输入关键词搜索:合同" --do wait=500 --out /tmp/search.png

Several routes are laid on one sheet; the options hold for each of them.

  --member <phone>    signed in as this member; an unknown number makes a new one
  --stored <key>=<v>  what storage holds beforehand, as JSON or a plain text
  --refuse <path>     the service turns this path down, such as user/center; "*" is every path
  --drop <path>       no reply comes
  --hold <path>       the reply keeps the screen waiting
  --empty <path>      the reply is {"code":0,"data":null}
  --requests          prints the calls of services, with their fields and how they ended
  --size <w>x<h>      of the window, 390x844 unless told
  --platform <name>   stands in for the phone's platform: android, ios …
  --guide             as on the first start, with the guide
  --webkit            draws it in the iPhone's engine; without steps, disturbed calls, --requests and --full
  --out <file>        where the picture goes, .look/screen.png unless told
  --full              the whole screen, not only what the window shows
  --do <step>         any number of them, in order:
      tap=<text>            taps what reads or is labelled so
      press=<css selector>  taps what has no text
      type=<field>:<text>   fills the field with this placeholder or label
      pick=<text>:<files>   taps, and picks sample files in the chooser: pick=上传:a.png,b.mp4
      refuse=, drop=, hold=, empty=<path>   from here on
      mend                  ends all of those
      back                  steps back as the phone's key does
      offline, offline=no   cuts the network, brings it back
      wait=<ms>

Every run starts a server of its own; LOOK_AT names one that is already up, such as http://localhost:5173.`

/**
 * An unknown option or a missing value makes parseArgs throw. The exit code 2 tells such a wrong
 * call from a run that failed, which ends with 1.
 */
function readArguments() {
  // Options that may be repeated start as an empty list, so the loops over them need no check.
  const [text, flag, list] = [{ type: 'string' }, { type: 'boolean' }, { type: 'string', multiple: true, default: [] }]
  try {
    return parseArgs({
      allowPositionals: true,
      options: {
        member: text,
        platform: text,
        stored: list,
        refuse: list,
        drop: list,
        hold: list,
        empty: list,
        do: list,
        requests: flag,
        full: flag,
        guide: flag,
        webkit: flag,
        size: { ...text, default: '390x844' },
        out: { ...text, default: '.look/screen.png' },
        help: { ...flag, short: 'h' },
      },
    })
  } catch (error) {
    console.error(`${error.message}\n\n${help}`)
    process.exit(2)
  }
}

const { values: asked, positionals } = readArguments()
if (asked.help) {
  console.log(help)
  process.exit()
}

/** Parts a text at the first of a sign. */
const parted = (text, sign) => [text.split(sign)[0], text.split(sign).slice(1).join(sign)]

/**
 * `seen=true` gives a boolean and `count=5` a number, while `name=Tea` is no JSON and stays a
 * text. Any further "=" belongs to the value.
 */
function storedValue(pair) {
  const [key, value] = parted(pair, '=')
  try {
    return [key, JSON.parse(value)]
  } catch {
    return [key, value]
  }
}

/**
 * Later entries win, so a key given with --stored replaces the same key of the session or the
 * guide. It is a function because `address` is only set further down, once the server is up.
 */
const storedBefore = async () => ({
  ...!asked.guide && { guidePage: true },
  ...asked.member && await signIn(address, asked.member),
  ...Object.fromEntries(asked.stored.map(storedValue)),
})

/**
 * The platform stands before the "#", in the page's query and not in the route:
 * `/?platform=ios#/pages/home/index`.
 */
const addressOf = route => `${address}/${asked.platform ? `?platform=${asked.platform}` : ''}#${route}`

/**
 * The keys are the step names as typed after --do. `walk` also finds the options refuse, drop,
 * hold and empty here by the same names, so renaming a key changes the command line.
 */
function stepsOn(network) {
  const { page } = network
  // Screens lie on top of each other and may hold the same text. This takes the last match in the
  // document that is visible and not inside an inert element.
  const uppermost = found => found.and(page.locator(':not([inert] *)')).filter({ visible: true }).last()
  const exact = { exact: true }
  const tap = text => uppermost(page.getByText(text, exact).or(page.getByLabel(text, exact))).click()
  // Collects the functions that end each disturbance. `mend` empties the list as it calls them, so
  // a second `mend` ends only what was begun since.
  const ends = []
  return {
    tap,
    press: selector => uppermost(page.locator(selector)).click(),
    // A part of the placeholder or label is enough here, while `tap` wants the whole text. Only
    // the first colon divides: `note:at 10:30` types "at 10:30".
    type(value) {
      const [field, text] = parted(value, ':')
      return uppermost(page.getByPlaceholder(field).or(page.getByLabel(field))).fill(text)
    },
    // The tap is handed over as a function, because chooseFiles has to listen for the chooser
    // before it opens. Without names the list is empty, and one sample picture is chosen.
    pick(value) {
      const [text, names] = parted(value, ':')
      return chooseFiles(page, () => tap(text), names.split(',').filter(Boolean))
    },
    refuse: async path => ends.push(await network.refuse(path)),
    drop: async path => ends.push(await network.drop(path)),
    hold: async path => ends.push(await network.hold(path)),
    empty: async path => ends.push(await network.answer(path, null)),
    mend: () => ends.splice(0).forEach(end => end()),
    back: () => page.goBack(),
    offline: value => page.context().setOffline(value !== 'no'),
    // Without a number, or with 0, it waits 500 ms.
    wait: value => page.waitForTimeout(Number(value) || 500),
  }
}

async function walk(network, route) {
  const { page } = network
  const steps = stepsOn(network)
  // Storage belongs to an origin, so an icon from the same server is opened first. There it can be
  // filled before any code of the app runs.
  await page.goto(`${address}/icons/veldra.svg`)
  await page.evaluate(keep, await storedBefore())
  page.on('pageerror', error => console.log('page error:', error.message))
  page.on('console', message => ['error', 'warning'].includes(message.type()) && console.log('console:', message.text()))
  page.on('requestfailed', request => console.log('failed request:', request.url().slice(0, 120)))
  // These are in place before the app opens, so they also meet the calls of its start. The steps
  // of --do come only after the screen has settled.
  for (const name of ['refuse', 'drop', 'hold', 'empty']) for (const path of asked[name]) await steps[name](path)
  await page.goto(addressOf(route))
  await page.locator('.screen').first().waitFor({ state: 'attached', timeout: 30_000 })
  await network.quiet()
  for (const step of asked.do) {
    const [name, value] = parted(step, '=')
    // The throw ends the walk of this route only; `shoot` catches it, and the next route begins
    // anew with the same steps.
    if (!steps[name]) throw new Error(`There is no step "${step}"; --help lists them`)
    await steps[name](value)
  }
  await network.quiet()
  await page.waitForTimeout(400)
}

async function tellCalls({ calls }) {
  for (const { request, path, pathname, fields } of calls) {
    // `responseEnd` is -1 as long as no reply is complete. Asking such a request for its response
    // would wait, perhaps without end where a reply is held or dropped.
    const isAnswered = request.timing().responseEnd >= 0
    const response = isAnswered && await request.response()
    const reply = response && await response.json().catch(() => ({ msg: `HTTP ${response.status()}, not JSON` }))
    // Replies name their outcome in two ways: `{ code: 0, msg: 'ok' }` prints "0 ok", and `error`
    // with `message` fill the same places.
    const outcome = reply ? `${reply.code ?? reply.error ?? ''} ${reply.msg ?? reply.message ?? ''}` : 'no reply'
    // JSON.stringify leaves out what is undefined, so these three fields are not printed, and the
    // recorded call keeps them.
    const own = { ...fields, s: undefined, r: undefined, application_client_type: undefined }
    console.log(`${request.method()} ${path || pathname} ${JSON.stringify(own).slice(0, 400)} → ${outcome}`)
  }
}

/** A screen scrolls inside the window, so the window grows by what is hidden. */
async function showAll(page) {
  // `evaluateAll` doesn't wait for a match: a screen without such a body gives an empty list, and
  // 0 as the hidden height.
  const hidden = await page.locator('.screen:not(.covered) .screen-body')
    .evaluateAll(([body]) => body ? body.scrollHeight - body.clientHeight : 0)
  // With 800 pixels hidden, a window of 844 grows to 1644. It never grows by more than 4000, so a
  // very long list is cut there.
  await page.setViewportSize({ width, height: height + Math.min(hidden, 4000) })
  await page.waitForTimeout(300)
}

/**
 * Each route has a page with a browser context of its own, so neither storage nor disturbances
 * carry over to the next one.
 */
async function shoot(route) {
  const page = await browser.newPage({
    viewport: { width, height },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
  })
  page.setDefaultTimeout(8000)
  page.setDefaultNavigationTimeout(30_000)
  const network = new Network(page)
  try {
    await walk(network, route)
  } catch (error) {
    // The picture still shows how far it went.
    console.log('stopped:', error.message)
    // Only the code is set, so that the other routes are still drawn. The `process.exit()` at the
    // end takes no argument and therefore keeps it.
    process.exitCode = 1
  }
  if (asked.full) await showAll(page)
  const picture = await page.screenshot({ timeout: 30_000 })
  // The calls are told while the page is open, as the bodies of replies are still fetched from it.
  if (asked.requests) await tellCalls(network)
  for (const fault of new Set(network.sandboxFaults)) console.log('sandbox:', fault)
  // Steps may have led to another screen, so the address is asked of the page and not taken from
  // `route`.
  const shown = await page.evaluate(() => history.state?.url ?? location.href)
  console.log(`${shown} → ${asked.out}`)
  await page.close()
  return { shown, picture }
}

async function shootInWebKit(route) {
  const webkit = await openWebKit({ width, height })
  await webkit.start(addressOf(route), await storedBefore())
  // Runs inside the page, so it can use nothing from this module.
  const isDrawn = () => document.querySelector('.screen-content') && !document.querySelector('.spinner')
    && [...document.images].every(({ complete }) => complete)
  // The screen has to look finished eight times in a row, 50 ms apart; a spinner that comes back
  // sets the count to 0 again. After 200 turns, ten seconds or more, the picture is taken as
  // things are.
  for (let calm = 0, turns = 0; calm < 8 && turns < 200; turns++) {
    await new Promise(resolve => setTimeout(resolve, 50))
    calm = await webkit.evaluate(isDrawn) ? calm + 1 : 0
  }
  const picture = await webkit.screenshot()
  for (const fault of await webkit.faults()) console.log('page error:', fault)
  const shown = await webkit.evaluate(() => history.state?.url ?? location.href)
  console.log(`${shown} → ${asked.out}`)
  await webkit.close()
  return { shown, picture }
}

async function sheetOf(shots) {
  // Up to five pictures share a row, up to ten fill two, and more go in rows of five: 7 pictures
  // make 4 columns, 12 make 5 columns in three rows.
  const columns = shots.length <= 5 ? shots.length : Math.min(Math.ceil(shots.length / 2), 5)
  // The width covers the columns, the gaps and both margins: two pictures of 390 need 2 × 402 + 12
  // = 816. The height hardly matters, as the sheet is taken with `fullPage`.
  const page = await browser.newPage({ viewport: { width: columns * (width + 12) + 12, height: 100 } })
  const figures = shots.map(({ shown, picture }) => `<div><p>${shown.replace('/pages/', '').replaceAll('<', '&lt;')}</p>
    <img width="${width}" src="data:image/png;base64,${picture.toString('base64')}"></div>`)
  await page.setContent(`<style>
    body { display: grid; grid-template-columns: repeat(${columns}, ${width}px); gap: 12px; margin: 12px; background: #39424a }
    p { margin: 0 0 6px; overflow: hidden; color: #fff; font: 15px sans-serif; white-space: nowrap }
  </style>${figures.join('')}`)
  return page.screenshot({ fullPage: true })
}

// A list counts by its length, since an empty array would pass as true; a flag has no length and
// counts by itself.
if (asked.webkit && ['do', 'refuse', 'drop', 'hold', 'empty', 'requests', 'full'].some(name => asked[name]?.length ?? asked[name])) {
  console.error('--webkit only draws a screen as it opens.')
  process.exit(2)
}
if (asked.webkit && !hasWebKit()) {
  console.error(`WebKit is missing (on Debian: apt install ${webkitPackages.join(' ')}).`)
  process.exit(1)
}
/**
 * With LOOK_AT, `server` stays undefined and is not closed at the end, so a server started
 * elsewhere keeps running.
 */
const server = process.env.LOOK_AT ? undefined : await startServer()
const address = process.env.LOOK_AT ?? server.address
const browser = await chromium.launch({ executablePath: chromiumPath(), args: fakeDevices })
/**
 * The functions above read `address`, `browser`, `width` and `height` from here, so none of those
 * that draw may be called earlier.
 */
const [width, height] = asked.size.split('x').map(Number)

const shots = []
for (const route of positionals.length ? positionals : ['/pages/home/index']) shots.push(await (asked.webkit ? shootInWebKit : shoot)(route))
mkdirSync(dirname(asked.out), { recursive: true })
// A single picture is saved as it was taken, at twice the pixel density; a sheet shows its
// pictures at the width of the window.
writeFileSync(asked.out, shots.length > 1 ? await sheetOf(shots) : shots[0].picture)
await browser.close()
await server?.close()
process.exit()
