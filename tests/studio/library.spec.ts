/*
 * Checks the works kept in the studio: renaming, deleting and restoring them, playing and saving
 * them, and listing those of a shop. The first test takes three kinds through the same steps, each
 * from its own list to the bin and back. The others cover sound and video and a listing whose
 * first request fails. Watchers of sounds and saved files are set up before the taps that they
 * observe.
 */
import { expect, test } from '../app'
import { watchAlbum, watchSounds } from '../devices'

const studio = '/pages/AIvideo'
const furnish = 'aivideo/api.php?s=sandbox/furnish'

/**
 * `path` completes the service names, so 'video' leads to digitai/videoupdate and
 * digitai/videodeltag. `tab` is the label expected to be selected in the bin.
 */
const kinds = [
  { screen: 'mydigitpeople?type=1', name: '门店导购', path: 'video', tab: '数字人', question: '确定删除此数字人？' },
  { screen: 'mydigitpeople?type=3', name: '春茶上新', path: 'create', tab: '合成数字人', question: '确定删除此数字人？' },
  { screen: 'mysound', name: '沉稳播报', path: 'voiceclone', tab: '声音', question: '确定删除此录制声音？' },
]

test('a work of each kind is renamed, deleted and restored', async ({ app, page }) => {
  // Triples the time limit, as one test goes through all the kinds.
  test.slow()
  await app.call(furnish)
  const entry = (name: string) => page.getByRole('article', { name })
  const inBin = page.getByRole('button', { name: '恢复' })

  for (const { screen, name, path, tab, question } of kinds) {
    await test.step(tab, async () => {
      await app.open(`${studio}/${screen}`, { member: true })
      await entry(name).getByRole('button', { name: '改名' }).click()
      await expect(page.getByLabel('新名称')).toBeFocused()
      await app.tap('保存')
      await app.sees('名称不能为空')
      await app.type('新名称', '甲&乙')
      // The reply to this one save gets lost, yet the list must end up with the new name once and
      // without the old one.
      await app.loseReply(`digitai/${path}update`, { once: true })
      await app.tap('保存')
      await expect(entry('甲&乙')).toHaveCount(1)
      await expect(entry(name)).toHaveCount(0)

      await entry('甲&乙').getByRole('button', { name: '删除' }).click()
      await app.sees(question)
      // Keeps the deletion pending, so that the second tap comes while the first is under way;
      // just one request may result.
      const release = await app.hold(`digitai/${path}deltag`)
      await app.doubleTap('确定')
      await release()
      await expect(entry('甲&乙')).toHaveCount(0)
      expect(app.sent(`digitai/${path}deltag`)).toHaveLength(1)

      await app.tap('查看回收站')
      await expect(page.getByRole('tab', { selected: true })).toHaveText(tab)
      // One of the two was deleted above and the other was in the bin already. The restored one is
      // the first, and one remains.
      await expect(inBin).toHaveCount(2)
      await inBin.first().click()
      await app.sees('已恢复！')
      await expect(inBin).toHaveCount(1)

      // Opened afresh, so that the entry comes from the service and not from what the screen
      // remembered.
      await app.open(`${studio}/${screen}`)
      await expect(entry('甲&乙')).toHaveCount(1)
    })
  }
})

test('voices are heard one at a time, and a finished video is played, shared and saved', async ({ app, page }) => {
  const sounds = await watchSounds(page)
  await app.open(`${studio}/mysound`, { member: '13800138000' })
  const listen = page.getByRole('button', { name: '试听' })
  await listen.nth(0).click()
  await listen.nth(1).click()
  // Two voices were started, and only the second may still be playing.
  await expect.poll(sounds).toEqual([expect.stringContaining('/12.mp3')])
  await app.tap('删除')
  await app.sees('确定删除此录制声音？')
  // A click beside the question closes it without deleting.
  await page.mouse.click(20, 120)
  await app.seesNo('确定删除此录制声音？')
  await app.tap('查看回收站')
  await expect.poll(sounds).toEqual([])

  await app.open(`${studio}/mydigitpeople?type=3`)
  await app.sees('我的合成数字人')
  const watch = (name: string) => page.getByRole('article', { name }).getByRole('button', { name: '查看视频' })
  await expect(watch('新品上线预告')).toBeDisabled()
  await watch('春茶上新').click()
  await app.hasSent('digitai/createdetail', { create_id: '21' })
  // The duration is NaN until the video's metadata has loaded, and NaN is not greater than 0, so
  // the poll goes on until then.
  await expect.poll(() => page.locator('video').evaluate((video: HTMLVideoElement) => video.duration)).toBeGreaterThan(0)

  await app.tap('分享')
  await app.sees('微信朋友圈')
  await app.back()
  await app.seesNo('微信朋友圈')

  const saved = watchAlbum(page)
  // Only the download fails: requests by the player have the type 'media' and pass, so the video
  // itself keeps working.
  await page.route(/\.mp4/, route => route.request().resourceType() === 'media' ? route.fallback() : route.fulfill({ status: 404 }))
  await app.tap('下载视频')
  await app.sees('下载失败')
  await page.unroute(/\.mp4/)
  await app.tap('下载视频')
  await app.sees('保存成功')
  // The failed attempt must leave nothing in the album, so the one file is that of the second try.
  await expect.poll(() => saved).toEqual([expect.stringMatching(/\.mp4$/)])
  await app.tap('再次生成')
  await app.isOn(`${studio}/synthesisdigitvideo?create_id=21`)
})

test('a shop\'s videos are found by its sealed number', async ({ app }) => {
  // Without the sealed number the list must not be requested at all, rather than be asked for with
  // the plain one. After the mend, a retry from the screen fetches both.
  const mend = await app.drop('digitai/encrypt')
  await app.open(`${studio}/shop_digital_person?shop_name=${encodeURIComponent('静怡茶业')}&mobile=13800138000`)
  await app.sees('静怡茶业')
  await app.sees('加载失败')
  expect(app.sent('digitai/createlist')).toEqual([])

  await mend()
  await app.tap('加载失败，点击重试')
  await app.sees('商友沙龙邀请')
  await app.hasSent('digitai/createlist', { mobile: expect.not.stringContaining('13800138000'), page: 1, page_size: 10 })
  await app.seesNo('已经到底啦')
  await app.tap('春茶上新')
  await expect.poll(app.route).toMatch(/^\/pages\/webview\/index\?url=.*presenter0\.mp4$/)
})
