/*
 * Drives the older posting form as a member: the first test walks from an empty submission to a
 * stored work and an emptied form, and the second follows a published work into the feed. Both
 * pick a category through one shared helper, and what was sent is checked beside what is seen.
 */
import { type App, expect, test } from '../app'

const route = '/pages/KRvideo/postVideos'

async function chooseFirstCategory(app: App) {
  await app.tap('点击选择视频分类')
  await app.sees('美食')
  await app.tap('确定')
}

test('the form names what is missing, waits for its uploads and is emptied for the next work', async ({ app }) => {
  await app.open(route, { member: true })
  await app.tap('提交')
  await app.sees('请选择分类')
  await chooseFirstCategory(app)
  await app.tap('提交')
  await app.sees('请选择视频再提交!')
  await app.pick('选择视频', 'a.mp4')
  await app.tap('提交')
  await app.sees('请选择视频封面图片再提交!')

  await app.type('请输入', '新店开张')
  // With the upload held, the submission tapped next has to wait. The empty list after the quiet
  // spell proves that nothing went out before the release.
  const release = await app.hold('util.uploader.upload')
  await app.pick('选择封面', 'a.png')
  await app.sees('上传中')
  await app.tap('提交')
  await app.quiet()
  expect(app.sent('dsp.show.issue')).toEqual([])
  release()
  await app.sees('继续发布')
  // Stepping back from the question, too, leaves no form that could publish the work twice.
  await app.back()
  const stored = expect.stringContaining('/services/files/')
  await app.hasSent('dsp.show.issue', { uniappData: { pdes: '新店开张', classid: 2, fvideo: stored, fvpic: stored } })
  await app.sees('点击选择视频分类')
  await app.sees('选择封面')
  await expect(app.page.getByPlaceholder('请输入')).toHaveValue('')
})

test('a published work is shown in the feed', async ({ app }) => {
  await app.open(route, { member: true })
  await chooseFirstCategory(app)
  await app.pick('选择视频', 'a.mp4')
  await app.pick('选择封面', 'a.png')
  await app.tap('提交')
  await app.tap('浏览作品')
  await expect.poll(app.route).toMatch(/^\/pages\/KRvideo\/videoHome\/videoHome\?uid=\d+&tid=\d+&index=1&classid=2$/)
  await app.hasSent('video/list', { category: '2' })
})
