/*
 * Follows a knowledge entry from publishing to its detail page, once through the web view of a
 * phone shell and once through the app's own screen in a browser. The first test fills in the form
 * inside an iframe and then looks the entry up in the member's list. The second holds back an
 * upload to see that the post waits for it.
 */
import { expect, test } from '../app'
import { asLegacyMember } from './session'

// A phone's web view is a page of its own. Its stand-in lies within the app's page, whose policy would hold for it too.
test.use({ bypassCSP: true })

test('a member publishes a knowledge entry with a picture, and opens it', async ({ app }) => {
  await app.open('/pages/memberCenter/memberCenter', { ...asLegacyMember(app), platform: 'android' })
  await app.tap('我的知识')
  await app.sees('暂无内容')
  await app.back()

  // Listening starts before the tap, as the web view's first request could otherwise pass
  // unnoticed.
  const asked = app.page.waitForRequest(/index\.php.*r=knowledge\.issue/)
  await app.tap('发布知识')
  expect((await asked).url()).toMatch(/&mid=\d+$/)
  expect((await asked).headers()).toMatchObject({ http_token: await app.stored('token'), http_user_agent: 'KRN2.0' })
  await app.hasSent('dsp.show.base')
  const page = app.page.frameLocator('iframe')
  await page.getByLabel('标题').fill('验货的三个要点')
  await page.getByLabel('正文').fill('先看包装\n再点数量')
  await app.pick(page.getByLabel('附件'), 'goods.png')
  await page.getByRole('button', { name: '发布' }).click()
  await expect(page.getByRole('status')).toHaveText('已提交审核')

  await app.back()
  await expect(app.page.locator('iframe')).toHaveCount(0)
  await app.tap('我的知识')
  await app.sees('没有更多了~')
  await app.tap('验货的三个要点')
  await app.sees('审核状态：审核中')
  await app.sees('再点数量')
  // An image that failed to load has a natural width of 0, so this proves that the uploaded
  // picture arrives, beyond its tag being there.
  await expect(app.page.locator('.html-view img')).not.toHaveJSProperty('naturalWidth', 0)
})

test('outside the app the screen publishes a video, and only once its files have arrived', async ({ app }) => {
  await app.open('/pages/knowledgeBase/postFile', asLegacyMember(app))
  await app.tap('提交')
  await app.sees('请选择分类')
  await app.tap('点击选择视频分类')
  await app.quiet()
  await app.tap('确定')
  await app.pick('选择视频', 'clip.mp4')
  await app.quiet()

  // With the cover's upload held, submitting must show progress and send no post until release()
  // lets the upload finish.
  const release = await app.hold('util.uploader.upload')
  await app.pick('选择封面', 'cover.png')
  await app.tap('提交')
  await app.sees('上传中')
  expect(app.sent('dsp.show.issue')).toEqual([])
  await release()
  await app.tap('浏览作品')
  await app.isOn('/pages/KRvideo/videoHome/videoHome')
  // The post carries the address that the upload returned, which is known only after the upload
  // has ended.
  expect(JSON.stringify(app.sent('dsp.show.issue'))).toMatch(/"fvpic":"http[^"]*\/files\//)
})
