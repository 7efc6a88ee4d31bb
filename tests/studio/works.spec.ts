/*
 * Covers the lists of generated pictures and videos: generating again, downloading, deleting and
 * reporting. Each test first has the service furnish the member with works, then opens a list and
 * counts its articles to see what an action changed. Downloads are followed through the array from
 * watchAlbum, which grows as files are saved, so its length is a running total within a test.
 * Failures are brought about on purpose to show that no success is announced for them.
 */
import { expect, test } from '../app'
import { watchAlbum } from '../devices'

const studio = '/pages/AIvideo'
const furnish = 'aivideo/api.php?s=sandbox/furnish'

test('pictures are generated again and saved; one failing download is no success', async ({ app, page }) => {
  await app.call(furnish)
  await app.open(`${studio}/imagegenerationlist`, { member: true })
  const works = page.getByRole('article')
  const ofNewest = (name: string) => works.first().getByRole('button', { name })
  await expect(works).toHaveCount(3)

  await app.refuse('digitai/virtualimg', { once: true })
  await ofNewest('再次生成').click()
  await app.tap('确认生成')
  await app.sees('服务繁忙')
  await expect(works).toHaveCount(3)
  await ofNewest('再次生成').click()
  await app.sees('预计消耗8算力')
  await app.tap('确认生成')
  await expect(works).toHaveCount(4)
  await app.hasSent('digitai/virtualimg', { content: '清晨的茶山，薄雾，柔和的光', ratio: '1:1', style: '写实' })

  const saved = watchAlbum(page)
  const tick = (name: string) => page.getByRole('checkbox', { name })
  const download = page.locator('.foot-bar').getByText('下载')
  await ofNewest('下载').click()
  await works.nth(1).getByRole('button', { name: '下载' }).click()
  // Picking is open for the newest work alone; the second work's button must not add checkboxes of
  // its own.
  await expect(works.nth(1).getByRole('checkbox')).toHaveCount(0)
  // 图片1 is ticked beforehand, so this click clears it and leaves nothing to download.
  await tick('图片1').click()
  await download.click()
  await app.sees('请勾选你需要下载的图片')

  // The first picture fails, and only after the others are saved.
  const first = /generated-\d+-1\.png/
  await page.route(first, async route => {
    // The picture shown on the page is let through; only the request that fetches the file for
    // saving gets the 404.
    if (route.request().resourceType() === 'image') return route.fallback()
    await expect.poll(() => saved).toHaveLength(3)
    await app.sees('正在下载图像...')
    await route.fulfill({ status: 404 })
  })
  await tick('全选').click()
  await download.click()
  await app.sees('图片下载失败')
  // Just the failed picture stays ticked, so the next download fetches that one and not the three
  // already saved: 3 + 1 = 4 below.
  await expect(page.getByRole('checkbox', { name: /^图片/, checked: true })).toHaveCount(1)

  await page.unroute(first)
  await download.click()
  await app.sees('图片下载成功')
  await app.seesNo('全选')
  expect(saved).toHaveLength(4)

  await ofNewest('图片2').click()
  await app.hasSent('digitai/virtualimgdetail', { img_id: '2' })
  await page.getByRole('button', { name: '下载原图' }).click()
  // The fifth file is the original from the detail screen, on top of the four saved from the list.
  await expect.poll(() => saved).toHaveLength(5)
  await page.getByRole('button', { name: '生成视频' }).click()
  await expect.poll(app.route).toMatch(/imagegenerate\?type=videogenerate&listid=\d+&imgid=2$/)
})

test('a generated video is saved and deleted; a report is thanked for only once it has arrived', async ({ app, page }) => {
  await app.call(furnish)
  await app.open(`${studio}/imagevideoalllist`, { member: true })
  const works = page.getByRole('article')
  await expect(works).toHaveCount(5)
  await app.tap('视频生成列表')
  await expect(works).toHaveCount(2)
  await expect(works.first().locator('footer button')).toHaveText(['下载', '分享', '数字人生成'])

  const saved = watchAlbum(page)
  await app.tap('下载')
  await app.sees('视频下载成功')
  await app.tap('播放视频')
  await page.getByRole('button', { name: '下载视频' }).click()
  await expect.poll(() => saved).toHaveLength(2)
  await app.back()

  await app.tap('更多')
  await app.tap('删除')
  await app.sees('选择删除后将不可恢复')
  await page.getByRole('alertdialog').getByRole('button', { name: '删除' }).click()
  await app.sees('删除成功')
  // An array of one pattern also demands exactly one article: of the two videos, the other one is
  // left.
  await expect(works).toHaveText([/镜头缓缓掠过湖面/])
  await app.tap('更多')
  await app.tap('反馈与举报')
  await expect.poll(app.route).toContain('/pages/webview/index?title=&type=app&url=')

  await app.open(`${studio}/reportimage`)
  await app.tap('提交')
  await app.sees('请选择举报原因')
  await app.tap('违法犯罪')
  await app.type('描述你举报的原因及问题...', '冒用商标')
  // The counter goes by characters, and 冒用商标 has four.
  await app.sees('4/500')
  await app.refuse('feedback/index', { once: true })
  await app.tap('提交')
  await app.sees('服务繁忙')
  // Checked after the error is on screen, so a thank-you shown too early would be caught here.
  await app.seesNo('提交成功')
  await app.tap('提交')
  await app.sees('仅用于问题排查')
  await app.hasSent('feedback/index', { content: '举报AI生成内容（违法犯罪）：冒用商标' })
})
