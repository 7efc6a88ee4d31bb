/*
 * Walks through the making of a digital person on the studio's training screen: video, voice,
 * consent and the final start, then the voice road by itself, then the microphone. The tests drive
 * the screens through `app`, check what was sent to the service, and often let a first request
 * fail so that the retry is covered too. In the first test the steps build on each other, because
 * the start button stays disabled until all three parts are in. `vvid`, read from storage at the
 * outset, ties the requests of that road together.
 */
import { type App, expect, test } from '../app'
import { refuseDevices, watchDevices, watchSounds } from '../devices'
import { secondTapOn } from '../taps'

const studio = (screen: string) => `/pages/AIvideo/${screen}`
/**
 * Keeps to visible matches, since a hidden button of the same name would make the locator
 * ambiguous and the click fail.
 */
const button = (app: App, name: string | RegExp) => app.page.getByRole('button', { name }).filter({ visible: true })

/**
 * Stops only when the clock reads 00:01 to 00:09, so a recording has at least one counted second
 * before it ends.
 */
async function record(app: App) {
  await app.tap('点击录制')
  await app.sees('点击停止')
  await app.sees(/^00:0[1-9]$/)
  await app.tap('点击停止')
}

/** The service turns the first tap down, which the member is told. */
async function tapInVain(app: App, text: string, path: string) {
  // `once` confines the refusal to one request. The caller can therefore tap the same button again
  // right away and expect success.
  await app.refuse(path, { message: `${text}没有成功`, once: true })
  await app.tap(text)
  await app.sees(`${text}没有成功`)
}

/**
 * Ends with the confirmation of the price and doesn't wait for a result, because callers expect
 * different ones: success, or a refusal for want of credit.
 */
async function clone(app: App, buttonText: string, name: string) {
  await app.type('为你的声音取个名字吧', name)
  await button(app, buttonText).click()
  await app.sees('预计消耗20算力')
  await app.tap('确定')
}

test('the training road leads from the video over voice and consent to the start', async ({ app }) => {
  await app.open(studio('AItrain'), { member: true })
  await expect(button(app, '开始训练')).toBeDisabled()
  // The first request goes out with an empty vvid. The one found in storage afterwards is what
  // later requests must carry.
  await app.hasSent('digitai/createmain', { vvid: '' })
  const vvid = await app.stored('vvid')
  expect(vvid).toBeTruthy()

  await test.step('the video, whose first upload fails', async () => {
    await app.refuse('ueditor/index', { once: true })
    await app.pick('上传视频', 'me.mp4')
    await app.sees('服务繁忙')
    // Holding the retried upload keeps it unfinished for as long as the progress bar is being
    // looked for. Without the hold it could be over before the check.
    const release = await app.hold('ueditor/index', { once: true })
    await app.tap('重试')
    await expect(app.page.getByRole('progressbar', { name: '正在上传...' })).toBeVisible()
    await release()
    await app.isOn(studio('cropping'))
    await app.tap('3:4')
    await app.tap('完成')
    await app.tap('说话前嘴巴闭合1秒')
    await app.tap('口齿清晰，声音洪亮，表情自然')
    await expect(button(app, '我已确认')).toBeDisabled()
    await app.tap(/脸部没有遮挡/)
    await secondTapOn(app.find('重新上传'))
    await app.tap('我已确认')
    await secondTapOn(app.page.locator('.confirm-dialog'))
    await app.tap('保存')
    await app.sees('数字人名称不能为空！')
    await app.type('请填写数字人名称', '小薇')
    await tapInVain(app, '保存', 'digitai/videosave')
    await app.tap('保存')
    await app.sees('提交成功,审核中...')
    // The three conditions tapped above arrive as one JSON string, not as an array. The ratio is
    // the one chosen on the cropping screen.
    await app.hasSent('digitai/videosave', { vvid, video_name: '小薇', ratio: '3:4', condition: '[1,2,3]' })
    await app.tap('确定')
    await expect(button(app, '播放视频')).toBeVisible()
  })

  await test.step('the voice, taken from a video', async () => {
    await app.pick('请上传训练视频', 'speech.mp4')
    await app.isOn(studio('extract_trialtranscribe'))
    await app.hasSent('ueditor/index', { vvid, is_video_to_audio: '1' })
    await clone(app, '提交声音', '我的声音')
    await app.isOn(studio('extract_clonesound'))
    await tapInVain(app, '选用声音', 'digitai/voicecloneuse')
    await app.tap('选用声音')
    await app.isOn(studio('AItrain'))
    await app.sees('点击试听')
    // Video and voice are in, but the consent is still missing, so the start must stay disabled.
    await expect(button(app, '开始训练')).toBeDisabled()
  })

  await test.step('the consent, submitted again without a second upload', async () => {
    await app.tap('拍摄视频')
    await app.refuse('digitai/auth', { once: true })
    await app.pick('开始授权', 'consent.mp4')
    await app.sees('授权失败')
    // Counted after the failed authorization and compared after the retry: an equal count shows
    // that the retry reused the file already uploaded.
    const uploads = app.sent('ueditor/index').length
    await app.tap('重试')
    await app.sees('提交成功,审核中...')
    expect(app.sent('ueditor/index')).toHaveLength(uploads)
    // Asks the service itself until the consent has status 1, since the message on the screen only
    // says that it is being examined.
    await expect.poll(() => app.call('aivideo/api.php?s=digitai/createmain', { vvid }))
      .toMatchObject({ auth_data: { status: 1 } })
    await app.tap('确定')
  })

  await tapInVain(app, '开始训练', 'digitai/videotrain')
  await button(app, '开始训练').dblclick()
  await app.isOn(studio('synthesisdigitvideo'))
  // Two requests in all: the one refused in tapInVain and one from the double click. A third would
  // mean that both clicks of the double click had got through.
  expect(app.sent('digitai/videotrain')).toMatchObject([{ vvid }, { vvid }])
  expect(await app.call('aivideo/api.php?s=digitai/videolist')).toMatchObject({ datas: [{ name: '小薇' }] })
  await app.back()
  await app.isOn('/pages/home/index')
})

test('a voice is recorded, cloned and chosen, and given up only on the member\'s word', async ({ app, page }) => {
  const sounds = await watchSounds(page)
  await app.open(studio('AItrain'), { member: true })
  await app.tap('录制声音')

  await test.step('where no clone is made, the road leads back to its beginning', async () => {
    await app.tap('点击录制')
    await app.isOn(studio('transcribeaudio'))
    await record(app)
    await app.tap('确定')
    await button(app, '克隆声音').click()
    await app.sees('声音名称不能为空！')
    // The refusal is set before the clone is confirmed. It must lead back to the training screen,
    // from where the whole road is walked a second time below.
    await app.refuse('digitai/voiceclonetrain', { message: '算力不足，请先充值', once: true })
    await clone(app, '克隆声音', '朗读')
    await app.sees('算力不足，请先充值')
    await app.isOn(studio('AItrain'))
    await app.quiet()
  })

  await app.tap('录制声音')
  await app.tap('点击录制')
  await app.isOn(studio('transcribeaudio'))
  await record(app)
  await secondTapOn(app.find('取消'))
  await app.sees('请确保录制或上传的音频已经过授权、且符合法律法规。')
  await app.tap('确定')
  await app.tap('点击试听')
  await app.sees('点击停止试听')
  await expect.poll(sounds, 'the recording itself plays').toEqual([expect.stringMatching(/\.webm$/)])
  await clone(app, '克隆声音', '朗读')
  await app.sees('克隆成功')
  // The recording was still playing when the clone was ordered, so the arrival of the result has
  // to silence it.
  expect(await sounds()).toEqual([])

  const result = await app.stored('clonevideojson') as { clone_audio: string, original_audio: string }
  await button(app, /原始声音/).click()
  // Each list holds exactly one sound, so starting the clone below must also stop the original.
  await expect.poll(sounds).toEqual([expect.stringContaining(result.original_audio)])
  await button(app, /克隆声音/).click()
  await expect.poll(sounds).toEqual([expect.stringContaining(result.clone_audio)])
  await app.tap('选用声音')
  await app.isOn(studio('AItrain'))
  await expect.poll(sounds).toEqual([])

  await app.tap('点击试听')
  await app.tap('不克隆声音')
  // Declining leaves the voice in place and its sound running. Only the confirmed switch further
  // down, after one refusal by the service, ends both.
  await app.tap('不切换')
  await app.sees('点击停止试听')
  await app.tap('提取声音')
  await tapInVain(app, '切换', 'digitai/voiceclonedeltabcache')
  await app.tap('切换')
  await app.sees('请上传训练视频')
  expect(await sounds()).toEqual([])
})

test('a refused microphone says so, and one that records stops when the screen is left', async ({ app, page }) => {
  // Both hooks are put in place before the screen opens, so its first request for the microphone
  // already meets them.
  const devicesOn = await watchDevices(page)
  const allow = await refuseDevices(page)
  await app.open(studio('transcribeaudio'), { member: true })
  await app.tap('点击录制')
  await app.sees('没有麦克风权限')
  await app.tap('知道了')
  await app.seesNo('没有麦克风权限')

  await allow()
  // The tap is repeated until recording has really begun, as a single tap after the permission
  // changes may not be enough.
  await expect(async () => {
    await app.tap('点击录制')
    await expect(app.find('点击停止')).toBeVisible({ timeout: 2000 })
  }).toPass()
  // One open device while recording, none after leaving. The empty upload list at the end shows
  // that the abandoned recording was not sent.
  expect(await devicesOn()).toBe(1)
  await app.back()
  await expect.poll(devicesOn).toBe(0)
  await app.quiet()
  expect(app.sent('ueditor/index')).toEqual([])
})
