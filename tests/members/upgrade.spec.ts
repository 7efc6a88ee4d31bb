/*
 * Plays through the update panel as one Android member to whom the sandbox offers a package:
 * installed, failed, put aside, forced, or moved to a foreign address. The tests steer each run at
 * two requests: the version check, whose reply they rewrite or drop, and the package download,
 * which they abort, hold or merely record. A route must stand before the request it is meant to
 * catch, so the rewritten checks are set up before the app opens. Since the tests share the
 * member, they run one after another in the order written.
 */
import { expect, test } from '../app'

/** A member whom the sandbox offers an update. */
const outdated = { platform: 'android', member: '13800138006' }
const package_ = /veldra-5\.1\.0/

test.describe.configure({ mode: 'default' }) // one sign-in of this member at a time

test('an update is installed and the app starts anew; once dismissed, none is offered again', async ({ app, page }) => {
  await app.open('/pages/home/index', outdated)
  await app.tap('立即更新')
  await app.sees('要安装此更新吗？')
  // The wait for the load begins before the tap; started afterwards, it could miss a quick restart
  // and hang.
  await Promise.all([page.waitForEvent('load'), app.tap('安装')])

  await app.tap('暂不更新')
  await app.seesNo('发现新版本')
  const check = page.waitForResponse(/version\/update/)
  await page.reload()
  // The absence below means something only once the check has been answered and the home screen
  // stands; asked earlier, it would hold for any app.
  await check
  await app.sees('扫一扫')
  await app.seesNo('发现新版本')
})

test('an update that fails says so and frees the panel; the browser is offered the full package', async ({ app, page }) => {
  await app.open('/pages/home/index', outdated)
  await app.tap('立即更新')
  await app.tap('取消')
  await app.sees('更新未安装')
  // Set only now, so the first attempt gets as far as the installation question and the second
  // breaks off during the download.
  await page.route(package_, route => route.abort())
  await app.tap('立即更新')
  await app.sees('下载失败')
  await app.tap('下载完整版')
  await app.sees('下载失败，跳转网页下载')
  await app.sees('在浏览器中打开？')
  await app.tap('取消')
  await app.tap('暂不更新')
  await app.seesNo('发现新版本')
})

test('an optional update is put aside while it runs: the app stays as it is, and offers it again', async ({ app, page }) => {
  await app.open('/pages/home/index', outdated)
  const release = await app.hold(package_)
  await app.tap('立即更新')
  await expect(page.getByRole('progressbar')).toBeVisible()
  await app.tap('暂不更新')
  await app.seesNo('发现新版本')
  release()
  // Gives the released download time to finish, so that a late installation question would have
  // had its chance to show.
  await app.quiet()
  await app.seesNo('要安装此更新吗？')
  await page.reload()
  await app.sees('发现新版本')
})

test('a forced update can be tried again when the phone never tells how the installation has ended', async ({ app, page }) => {
  await page.route(/version\/update/, async route => {
    const reply = await route.fetch()
    const { data, ...rest } = await reply.json()
    await route.fulfill({ response: reply, json: { ...rest, data: { ...data, is_force: '1' } } })
  })
  await page.clock.install()
  await app.open('/pages/home/index', outdated)
  await app.tap('立即更新')
  await app.sees('要安装此更新吗？') // and is never answered
  // Skips 61 seconds at once. This works because the page's clock was replaced before the app
  // opened and set its timers.
  await page.clock.fastForward(61_000)
  await app.sees('更新未安装')
  await expect(page.getByRole('progressbar')).toHaveCount(0)
  await app.seesNo('暂不更新')
})

test('a check that a tap has asked for tells its failure, and can be asked for again', async ({ app }) => {
  await app.open('/pages/memberCenter/accountSetting', outdated)
  await app.drop('version/update', { once: true })
  await app.tap('检查更新')
  await app.sees('请求失败')
  await app.tap('检查更新')
  await app.sees('发现新版本')
})

test('a package from elsewhere is neither loaded nor opened', async ({ app, page }) => {
  await page.route(/version\/update/, async route => {
    const reply = await route.fetch()
    // Swaps the host but keeps the file name, in the raw text, wherever the address stands. The
    // match can't run past a closing quote, so the reply stays valid JSON.
    const body = (await reply.text()).replace(/http:[^"]*(veldra-5\.1\.0\.\w+)/g, 'https://elsewhere.example/$1')
    await route.fulfill({ response: reply, body })
  })
  const asked: string[] = []
  page.on('request', request => package_.test(request.url()) && asked.push(request.url()))
  await app.open('/pages/home/index', outdated)
  for (const button of ['立即更新', '下载完整版']) {
    await app.tap(button)
    await app.sees('更新地址无效')
  }
  await app.seesNo('在浏览器中打开？')
  expect(asked).toEqual([])
})

test('the progress bar has the app\'s colour', async ({ app, page }) => {
  await app.open('/pages/home/index', outdated)
  // The release is never called, so the bar stays on screen for the screenshot.
  await app.hold(package_)
  await app.tap('立即更新')
  const bar = page.getByRole('progressbar')
  await bar.evaluate((element: HTMLProgressElement) => element.value = 100)
  // A browser doesn't tell the styles of the bar's inner parts.
  const colour = await page.evaluate(async bytes => {
    // The screenshot reaches the page as a plain list of numbers, because arguments are serialised
    // on the way. Here it becomes a picture again, and its middle pixel is read as red, green,
    // blue and opacity.
    const picture = await createImageBitmap(new Blob([new Uint8Array(bytes)]))
    const canvas = new OffscreenCanvas(picture.width, picture.height).getContext('2d')!
    canvas.drawImage(picture, 0, 0)
    return [...canvas.getImageData(picture.width / 2, picture.height / 2, 1, 1).data]
  }, [...await bar.screenshot()])
  expect(colour).toEqual([0x22, 0xa8, 0xac, 255])
})
