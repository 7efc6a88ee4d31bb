/*
 * Feeds rich text to the app and checks what reaches the page. One part calls `cleanHtml` directly
 * and compares its output with `texts`; the others open articles, links, videos and tickers as a
 * reader would. Articles travel either in a service's reply or as encoded JSON in the route's
 * `item`, so both ways have to keep the text whole.
 */
import { expect, test } from '../app'

/** Texts that a hostile or careless sender may write, with what is left of them. */
const texts: [text: string, left: string][] = [
  ['<script>hit = 1</script>文', '文'],
  ['<img src=x onerror="hit = 1">', '<img src="x">'],
  ['<img src="x` `<script>hit = 1</script>"` `>', '<img>'],
  ['<svg><script>hit = 1</script><style><img src=x onerror=hit=1></style></svg>', '<img src="x">'],
  ['<math><mtext><table><mglyph><style><!--</style><img title="--&gt;&lt;img src=1 onerror=hit=1&gt;">', ''],
  ['<iframe srcdoc="<script>parent.hit = 1</script>"></iframe><object data="javascript:hit=1"></object>', ''],
  ['<video src="javascript:hit=1" autoplay onplay="hit = 1"></video>', '<video></video>'],
  ['<a href="javascript:hit=1">甲</a><a href=" java\tscript:hit=1">乙</a>', '<a>甲</a><a>乙</a>'],
  ['<a href="data:text/html,<script>hit=1</script>" target="_top">丙</a>', '<a>丙</a>'],
  ['<form action="https://evil.example"><input name="password"><button>登录</button></form>', '登录'],
  ['<style>#app { display: none }</style><link rel="stylesheet" href="https://evil.example">', ''],
  ['<base href="https://evil.example"><meta http-equiv="refresh" content="0;url=https://evil.example">', ''],
  ['<p style="position:fixed;inset:0;z-index:9999;color:red">盖</p>', '<p style="color:red">盖</p>'],
  ['<p style="color:red/*;*/position:fixed;\\70osition:fixed;POSITION : fixed">盖</p>', '<p style="color:red/*">盖</p>'],
  ['<p class="shade ql-align-center" id="app">盖</p>', '<p class="ql-align-center">盖</p>'],
]

test('what a service sends can neither run nor cover the app', async ({ app }) => {
  await app.open('/gallery?section=content')
  const cleaned = await app.page.evaluate(async dirty => {
    const { cleanHtml } = await veldra.richText()
    return dirty.map(text => {
      // The element is attached to the document, so that whatever is left in the markup would act
      // as it does in a real screen.
      const place = document.body.appendChild(document.createElement('div'))
      // The assignment yields the string from `cleanHtml`, not the markup read back from the
      // element. The comparison is therefore with its exact output, before the browser rewrites
      // anything.
      const left = place.innerHTML = cleanHtml(text)
      return left
    })
  }, texts.map(([text]) => text))
  expect(cleaned).toEqual(texts.map(([, left]) => left))
  await app.page.waitForTimeout(300) // the time that a broken picture takes to tell
  // The scripts and handlers in `texts` set one global, `hit`, from wherever they run, the frame
  // through `parent`. Its mere presence shows that one of them ran.
  expect(await app.page.evaluate(() => 'hit' in window)).toBe(false)
})

test('a text of endless elements within each other holds no phone', async ({ app, page }) => {
  await app.answer('shop/index/detail', { shop: { describe: `企业之始${'<b>'.repeat(130_000)}` } })
  await app.open('/pages/alliance/companyinfo?id=160')
  await app.sees('企业之始')
  // Of the 130,000 nested elements exactly 19,999 reach the page, while the words before them are
  // still shown.
  await expect(page.locator('.html-view b')).toHaveCount(19_999)
})

test('a link in a text opens on a screen of its own, whole', async ({ app }) => {
  await app.open('/gallery?section=content')
  await app.tap('模板中心')
  // The link's own "?" and "&" have to arrive as %3F and %26. Otherwise `c=2` would be read as a
  // parameter of the screen instead of a part of the link.
  await app.isOn('/pages/webview/index?url=https%3A%2F%2Fexample.com%2Fa%3Fb%3D1%26c%3D2')
})

test('a headline opens its article, which arrives whole', async ({ app }) => {
  // "%", "&" and "#" each have a meaning in an address and would cut or break the text if passed
  // on without encoding. The `&amp;` is markup and is read as "&".
  const article = { id: 1, title: '100% 新 & 旧 #1', content: '<p>a=1&amp;b=2 #3 50%?</p>' }
  await app.page.route('**/api.php?s=article/datalist**', route =>
    route.fulfill({ json: { code: 0, data: { data: [article] } } }))
  await app.open('/gallery?section=content')
  await app.tap(article.title)
  await app.sees('a=1&b=2 #3 50%?')
  // Memory is empty after a reload, so the article has to come back from somewhere that outlasts
  // the page.
  await app.page.reload()
  await app.sees(article.title)
  await app.sees('a=1&b=2 #3 50%?')
})

test('a missing picture leaves no hole in an article', async ({ app, page }) => {
  await page.route('**/missing.png', route => route.abort())
  const item = JSON.stringify({ content: '<p>甲</p><img src="/missing.png"><p>乙</p>' })
  await app.open(`/pages/article/index?item=${encodeURIComponent(item)}`)
  await app.sees('乙')
  await expect(page.locator('.html-view img')).toBeHidden()
})

test('only its button and the back key close a video', async ({ app }) => {
  await app.open('/gallery?section=content')
  await app.tap('播放视频')
  const video = app.page.locator('#myVideo')
  // The order matters: the player opens without controls and gets them a moment later. Once they
  // are there, this check could no longer pass.
  await expect(video).not.toHaveAttribute('controls')
  await expect(video).toHaveAttribute('controls')
  await app.page.mouse.click(10, 10)
  await expect(video).toBeVisible()
  await app.tap('关闭')
  await expect(video).toBeHidden()

  await app.tap('播放视频')
  await expect.poll(() => video.evaluate((player: HTMLVideoElement) => player.currentTime)).toBeGreaterThan(0)
  await app.back()
  await expect(video).toBeHidden()
  await app.isOn('/gallery')
})

test('titles turn by themselves, from the last back to the first, but not for who wants less motion', async ({ app }) => {
  // Has to come before the screen opens, so that the ticker's timers run on the clock that the
  // test moves.
  await app.page.clock.install()
  const ticker = app.page.locator('.title-ticker').first()
  const line = () => ticker.evaluate(({ scrollTop, clientHeight }) => scrollTop / clientHeight)

  await app.open('/gallery?section=content')
  await ticker.scrollIntoViewIfNeeded()
  await app.page.clock.runFor(5000)
  expect(await line()).toBe(0)

  await app.page.emulateMedia({ reducedMotion: 'no-preference' })
  await app.page.reload()
  await ticker.scrollIntoViewIfNeeded()
  await expect.poll(line).toBe(0)
  // Three titles: after the last one, index 2, comes the first again.
  for (const next of [1, 2, 0]) {
    await app.page.clock.runFor(4000)
    await expect.poll(line).toBe(next)
  }
})

test('a ";" in a picture\'s address ends no style, and smuggles none in', async ({ app }) => {
  // The address has a ";" of its own before `base64`. A style split at every ";" would lose the
  // picture.
  const picture = 'data:image/gif;base64,R0lGODlhAQABAAAAACw='
  // The first two paragraphs hold the address without and with quotes. In the third, `url(` is
  // only text within quotes, so the ";" after it does end the declaration, and `position:fixed`
  // has to be dropped as one of its own.
  const content = `<p style="background-image:url(${picture});color:#00f">甲</p>
    <p style="background-image:url('${picture}');color:#00f">乙</p>
    <p style="color:'url(';position:fixed;')'">丙</p>`
  await app.open(`/pages/article/index?item=${encodeURIComponent(JSON.stringify({ content }))}`)
  for (const text of ['甲', '乙']) {
    await expect(app.find(text)).toHaveCSS('background-image', `url("${picture}")`)
    await expect(app.find(text)).toHaveCSS('color', 'rgb(0, 0, 255)')
  }
  await expect(app.find('丙')).toHaveCSS('position', 'static')
})
