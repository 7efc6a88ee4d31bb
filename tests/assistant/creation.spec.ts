/*
 * Drives the video-making screens, the work managers and the recycle bins from start to end.
 * Watchers on devices, sounds and saved files are attached before the first screen opens, and what
 * they return is polled later. The manager journey runs for two pairs of screens, which therefore
 * have to behave alike.
 */
import { expect, test } from '../app'
import { watchAlbum, watchDevices, watchSounds } from '../devices'

const at = (name: string) => `/pages/brain/HotTopic/${name}`

test('a video is made from a script with a pause, a figure and a recording', async ({ app, page }) => {
  const devicesOn = await watchDevices(page)
  // The clock has to be replaced before the page sets its timers, or runFor below could not push
  // them forward.
  await page.clock.install()
  await app.open(at('createIndex'))
  await app.sees('178/3000')
  await app.tap('制作视频')
  await app.isOn(at('createVideo'))
  await app.type('文案', '前后')
  // Moves the caret between the two characters, so the pause must go in at the caret and not at
  // the end.
  await page.keyboard.press('ArrowLeft')
  await app.tap('停顿')
  await app.tap('中停顿 (0.3s)')
  await expect(app.find('文案')).toHaveValue('前[停顿0.3秒]后')

  await app.tap('选择形象')
  await app.tap('公共形象')
  await app.tap('阳光男生')
  await app.tap('确定')
  await app.sees('更换')

  await app.tap('音频')
  await app.tap('立刻录音')
  await app.tap('点击录制，录制时长需要小于10秒')
  await expect(page.getByRole('timer')).toHaveText('1')
  // Eleven seconds exceed the ten-second limit, so the recording has to end without a second tap
  // and let go of the device.
  await page.clock.runFor(11_000)
  await app.sees('录制的声音')
  await expect.poll(devicesOn).toBe(0)

  await app.tap('生成数字人')
  await app.isOn(at('createVideoList'))
  await app.sees('工厂一日参观...')
  await app.tap('播放视频')
  await expect.poll(() => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0)
  await app.back()
  await expect(page.locator('video')).toHaveCount(0)

  // A double tap ends on what lay under the question, or under the player.
  await app.tap('删除')
  await app.doubleTap(page.getByRole('dialog').getByText('删除', { exact: true }))
  await app.tap('播放视频')
  await app.doubleTap('关闭')
  await expect(page.locator('video')).toHaveCount(0)
  await app.seesNo('年终致谢')
  await app.isOn(at('createVideoList'))
})

for (const [manager, bin] of [
  [at('figure?type=2'), at('AllRecycle')],
  ['/pages/AIbrain/brain_mywork', '/pages/AIbrain/brain_recyclebin'],
]) {
  test(`works are played, saved, deleted and restored on ${manager}`, async ({ app, page }) => {
    const sounds = await watchSounds(page)
    const saved = watchAlbum(page)
    await app.open(manager)
    await app.tap('音频作品')
    await app.tap('开场白')
    await app.tap('产品介绍')
    // Two works were tapped one after the other, so starting the second must have stopped the
    // first.
    await expect.poll(sounds).toHaveLength(1)
    await app.tap('下载')
    await app.sees('下载成功')
    await expect.poll(() => saved.length).toBe(1)

    await page.getByRole('button', { name: '删除' }).first().click()
    await app.sees('确定要删除?')
    await page.getByRole('dialog').getByText('删除', { exact: true }).click()
    await app.tap('草稿箱')
    await expect.poll(sounds).toHaveLength(0)
    await app.tap('音频作品')
    await app.sees('产品介绍')
    await app.seesNo('开场白')
    await app.tap('回收站')
    // Both managers lead to this same bin, so the pair's own bin is opened by its route below.
    await app.isOn(at('AllRecycle'))

    await app.open(bin)
    for (const title of ['工厂一日参...', '春茶上新']) {
      await app.tap('恢复')
      await app.tap('确定')
      await app.seesNo(title)
    }
    await app.sees('没有相关数据')
  })
}

test('works that share an id leave the bin together, and the showpieces stay whatever is confirmed', async ({ app, page }) => {
  const dialog = page.getByRole('dialog')
  await app.open(at('AudioRecycle'))
  await expect(page.getByText('活动通知')).toHaveCount(5)
  await page.getByRole('button', { name: '彻底删除' }).last().click()
  await app.tap('确定')
  await expect(page.getByRole('button', { name: '彻底删除' })).toHaveCount(2)

  await app.open('/pages/AIbrain/brain_imageandsound')
  await app.tap('我的声音')
  await app.sees('创建时间：2025年02月10日')
  await app.tap('改名')
  await expect(app.find('名称')).toBeFocused()
  await app.tap('保存')
  await expect(app.find('名称')).toHaveValue('开场白')
  await app.tap('取消')
  await app.tap('删除')
  // Confirming leaves the dialog open and the showpiece in place, which is why a cancel has to
  // follow.
  await dialog.getByText('删除', { exact: true }).click()
  await dialog.getByText('取消').click()
  await app.sees('开场白')
})
