/*
 * Fills in the two publishing forms, with and without goods, and compares what the page shows with
 * the fields of the request that publishes. Small helpers enter the title, the category and the
 * final tap, while uploads are held, dropped or answered by one shared address pattern to set the
 * order in which they finish. A test that needs the real upload addresses starts to collect them
 * before it picks files. The later tests cover the sheets for goods, friends and collections,
 * where paging and unconfirmed choices matter.
 */
import type { VideoWork } from '../../src/api/video/works'
import { type App, expect, test } from '../app'
import { video } from './own-works'

const withGoods = '/pages/KRvideo/components_android/uploadfile'
const withoutGoods = '/pages/KRvideo/components_android/new_uploadfile'
const uploaded = 'url=sandbox://videos/sea.mp4&fpicurl=sandbox://videos/sea.jpg'
const uploads = /ueditor\/index/

const publish = (app: App) => app.page.getByRole('button', { name: '发布', exact: true }).click()
const cover = (app: App) => app.page.locator('figure', { hasText: '封面' }).locator('img')
const ticked = (app: App) => app.page.getByRole('dialog').getByRole('button', { name: /已选/ })
/**
 * The browser limits the huge offset to the real end of the list, so no height has to be measured
 * before the next page is called for.
 */
const scrollToEnd = (app: App) => app.page.getByRole('dialog').locator('.rows, .goods').evaluate(list => list.scrollTo(0, 1e6))

async function entitle(app: App, title: string) {
  await app.type('填写标题（必填）', title)
  await app.tap('完成编辑')
}

/**
 * Each name is one wheel, from the main category to the one below it. Without names the entries
 * that the wheels already show are confirmed.
 */
async function fileUnder(app: App, ...wheels: string[]) {
  await app.tap('选择视频分类')
  for (const entry of wheels) {
    await app.tap(entry)
    // Confirming while a wheel still turns could take the entry it is leaving, so each one must
    // have settled first.
    await expect(app.page.locator('.van-picker-column__item--selected', { hasText: entry })).toBeVisible()
  }
  await app.tap('确定')
}

/** The addresses that the service gives to the uploads from here on. */
function addressesGiven(app: App) {
  // The caller holds this same array and sees it grow. The addresses stand in the order in which
  // the replies were read, which need not be the order of the pictures, and earlier replies are
  // not in it.
  const addresses: string[] = []
  app.page.on('response', async response => {
    if (uploads.test(response.url())) addresses.push((await response.json()).data.url)
  })
  return addresses
}

test('three pictures go to chosen friends; a fourth was deleted while it uploaded', async ({ app }) => {
  const title = `春茶${app.phone}`
  await app.open(withoutGoods, { member: true })
  await entitle(app, title)
  await fileUnder(app, '智造', '新品演示')
  await app.tap('公开·所有人可见')
  await app.tap('部分可见')
  await app.tap('袁丽华')
  await app.tap('田晓燕')
  await app.tap('完成')

  const addresses = addressesGiven(app)
  // Only the first upload is held. The other three finish, then the one for the deleted picture
  // comes in as the fourth address, too late to count. So the cover is the first address and the
  // request carries three, each followed by a comma.
  const release = await app.hold(uploads, { once: true })
  await app.pick('上传图片', 'a.png', 'b.png', 'c.png', 'd.png')
  await expect(app.page.getByRole('progressbar')).toHaveCount(4)
  await app.tap('删除图片1')
  await expect.poll(() => addresses).toHaveLength(3)
  release()
  await expect.poll(() => addresses).toHaveLength(4)
  await expect(cover(app)).toHaveAttribute('src', addresses[0]!)

  await publish(app)
  await app.sees('发布成功')
  expect(app.sent('video/issue')).toMatchObject([{
    dsp_type: '1',
    image: `${addresses.slice(0, 3).join(',')},`,
    classid: '3',
    classid_sub: '32',
    title,
    content: '',
    collection_id: '',
    browse_type: '3',
    browse: '[10018,10020]',
  }])
  // Fields that do not apply must be absent from the request, which an empty value would not
  // satisfy.
  for (const field of ['video', 'no_browse', 'goods_id']) expect(app.sent('video/issue')[0]).not.toHaveProperty(field)
  // The title contains the test's own phone, so the search finds no work of another run. One
  // friend is among the chosen and finds the work, the other is not and finds nothing.
  const foundBy = async (friend: string) =>
    (await app.call<{ video_list: { datas: unknown[] } }>(video('list'), { search: title }, friend)).video_list.datas
  expect(await foundBy('13900139010')).toHaveLength(1)
  expect(await foundBy('13900139011')).toHaveLength(0)

  await app.sees('上传图片')
  // The visibility outlives the publication, while the cover and the title are emptied.
  await app.sees('部分可见')
  await expect(cover(app)).toHaveCount(0)
  await expect(app.page.getByLabel('标题')).toHaveValue('')
})

test('a video takes its cover with it; the next has its own, links goods and is found among the works', async ({ app }) => {
  await app.open(withGoods, { member: true })
  const release = await app.hold(uploads)
  await app.pick('上传视频', 'first.mp4')
  await app.sees('正在上传...')
  // Leaving during an upload raises a question, and going on must not lose the upload, which is
  // released only afterwards.
  await app.back()
  await app.tap('继续上传')
  release()
  await app.sees('点此预览')
  await app.tap('删除视频')
  await expect(cover(app)).toHaveCount(0)
  // The second upload gets a fixed reply with a cover of its own, so a cover left over from the
  // deleted video would show up in the request.
  await app.answer(uploads, { url: 'sandbox://videos/sea.mp4', fpic: 'sandbox://videos/sea.jpg' })
  await app.pick('上传视频', 'second.mp4')
  await app.sees('点此预览')

  await app.type('添加作品描述...', '海边 & 帆船')
  await entitle(app, '出海')
  await fileUnder(app)
  await app.tap('添加商品')
  await app.tap('添加凤凰单丛礼盒')
  await publish(app)
  await app.sees('发布成功')
  await app.hasSent('video/issue', { dsp_type: '0', image: expect.stringContaining('sea.jpg'), goods_id: '101', goods_name: '凤凰单丛礼盒' })
  const { datas } = await app.call<{ datas: VideoWork[] }>(video('mylist'), { category: 1 })
  expect(datas).toMatchObject([{ cover_title: '出海', cover_desc: '海边 & 帆船', cover_url: expect.stringContaining('sea.mp4') }])

  await expect(app.page.getByRole('dialog')).toHaveCount(0)
  await app.sees('凤凰单丛礼盒')
  await app.tap('移除商品')
  await app.seesNo('凤凰单丛礼盒')
})

test('publishing waits for the uploads, and one that fails stops no other', async ({ app }) => {
  await app.open(withGoods, { member: true })
  await entitle(app, '两张图')
  await fileUnder(app)
  // One of the two uploads fails and the other must still arrive. The failed one then blocks the
  // publication until it is tried again.
  await app.drop(uploads, { once: true })
  await app.pick('上传图片', 'a.png', 'b.png')
  await expect(app.find('预览图片2')).toBeVisible()
  await publish(app)
  await app.sees('有文件上传失败')

  // Collecting starts only after the first round, so the first address is that of the retried
  // picture. It must return to its old place before the one that had succeeded.
  const addresses = addressesGiven(app)
  const release = await app.hold(uploads)
  await app.tap(/点击重试/)
  await publish(app)
  await expect(app.page.getByRole('status').filter({ hasText: '上传中' })).toBeVisible()
  expect(app.sent('video/issue')).toEqual([])
  release()
  await app.sees('发布成功')
  // The default keeps the destructuring from throwing when nothing was sent. The comma at the end
  // of the list makes a last empty part: "x,y," gives x, y and an empty string.
  const [{ image } = {}] = app.sent('video/issue')
  expect(String(image).split(',')).toEqual([addresses[0], expect.stringContaining('/services/files/'), ''])
})

test('what is missing is named in order, and a refusal or a lost reply keeps the form', async ({ app }) => {
  // The address comes without any cover parameter here and does not count as an upload, whereas an
  // empty cover parameter is enough in a later test.
  await app.open(`${withGoods}?url=sandbox://videos/sea.mp4`, { member: true })
  await publish(app)
  await app.sees('请填写标题！')
  await entitle(app, ' ')
  await publish(app)
  await app.sees('还未上传视频类型！')

  await app.open(`${withGoods}?${uploaded}`)
  await entitle(app, '出海')
  await fileUnder(app)
  // Cancelling the picker takes back the category that was confirmed just before, so the form asks
  // for one again.
  await app.tap('选择视频分类')
  await app.tap('取消')
  await publish(app)
  await app.sees('请选择视频分类！')

  await fileUnder(app)
  // A refusal is a definite answer, so the same form can be sent again at once. A dropped reply
  // leaves the outcome open: the member is led to the own works, and the reopened form asks before
  // it submits the kept content a second time.
  await app.refuse('video/issue', { once: true })
  await publish(app)
  await app.sees('服务繁忙')
  await app.drop('video/issue', { once: true })
  await publish(app)
  await app.sees('结果未知，请先查看记录')
  await app.isOn('/pages/KRvideo/my/my')
  await app.open(`${withGoods}?${uploaded}`)
  await app.sees('上次提交的内容可能已经成功')
  await app.tap('继续填写')
  await publish(app)
  await app.tap('再次提交')
  await app.sees('发布成功')
  await app.hasSent('video/issue', { video: 'sandbox://videos/sea.mp4', image: 'sandbox://videos/sea.jpg', title: '出海', goods_id: '' })
})

test('a video that was handed over without a cover is kept, with its address whole', async ({ app }) => {
  // The address has its own query and an escaped slash. Encoded for the route, %2F becomes %252F,
  // so it must be decoded exactly once; a second decoding would turn it into a plain slash.
  const address = 'sandbox://videos/sea.mp4?sign=a%2Fb&until=9'
  await app.answer('video/issue', null)
  await app.open(`${withGoods}?url=${encodeURIComponent(address)}&fpicurl=`, { member: true })
  await entitle(app, '出海')
  await fileUnder(app)
  await publish(app)
  await app.hasSent('video/issue', { dsp_type: '0', video: address, image: '' })
})

test('a guest who uploads is led to the sign-in', async ({ app }) => {
  await app.open(withoutGoods)
  await app.pick('上传视频', 'a.mp4')
  await app.isOn('/pages/loginAndRegister/login?pagename=video&tourl=/pages/KRvideo/my/my')
})

test('categories that did not come can be asked for again', async ({ app }) => {
  const mend = await app.drop('video/main')
  await app.open(withoutGoods, { member: true })
  await app.tap('选择视频分类')
  await app.sees('加载失败')
  mend()
  await app.tap('加载失败，点击重试')
  await app.sees('地方菜')
})

test('goods page again after a short page', async ({ app }) => {
  await app.open(withGoods, { member: true })
  await app.tap('添加商品')
  await app.type('搜索商品', '龙井')
  await app.page.keyboard.press('Enter')
  await app.hasSent('video/goodsget', { page: 1, page_size: 20, category_id: 1, keyword: '龙井' })
  await app.sees('桂花龙井')
  await app.seesNo('英德红茶')
  await app.tap('清空')
  await app.tap('智能硬件')
  await app.sees('智能门锁')
  await app.tap('茶酒食品')
  await app.sees('英德红茶')
  // This text is typed but not searched for. The next page must still ask with the empty keyword,
  // or it would mix two lists.
  await app.type('搜索商品', '还没搜')
  await scrollToEnd(app)
  await app.sees('紫砂品茗杯')
  await app.hasSent('video/goodsget', { page: 2, category_id: 1, keyword: '' })
})

test('friends page again after a short page, and start from the confirmed ones', async ({ app }) => {
  await app.open(`${withGoods}?${uploaded}`, { member: true })
  await app.tap('公开·所有人可见')
  await app.tap('不给谁看')
  await app.tap('袁丽华')
  await app.tap('蒋文博')
  await app.tap('完成')
  await expect(app.page.getByRole('dialog')).toHaveCount(0)

  // A full page of 30 makes the list ask for the next one. The ids start at 10018, so the two
  // friends confirmed above reappear as 朋友1 and 朋友2, and their ticks are seen to follow the id,
  // not the name.
  const fullPage = Array.from({ length: 30 }, (_, at) => ({ id: 10018 + at, nickname: `朋友${at + 1}`, avatar: '' }))
  await app.answer('video/friendlist', fullPage, { once: true })
  await app.tap('不给谁看')
  await app.tap('部分可见')
  await expect(ticked(app)).toHaveText(['朋友1', '朋友2'])
  await app.tap('朋友3')
  await scrollToEnd(app)
  await app.hasSent('video/friendlist', { page: '2', pagenum: '30' })

  // Cancelling drops the tick on 朋友3 and closes only the list of friends. The choice of visibility
  // stays open below it, so the next tap needs no reopening.
  await app.tap('取消')
  await expect(app.page.getByRole('dialog')).toHaveCount(1)
  await app.tap('不给谁看')
  // This tap unticks a friend. Of 10018 and 10019 only 10019 is left, as the request shows.
  await app.tap('袁丽华')
  await app.tap('完成')
  await entitle(app, '出海')
  await fileUnder(app)
  await publish(app)
  await app.hasSent('video/issue', { browse_type: '1', no_browse: '[10019]' })
  expect(app.sent('video/issue')[0]).not.toHaveProperty('browse')
})

test('a page past the end leaves the collections, and only a confirmed one counts', async ({ app }) => {
  const list = Array.from({ length: 10 }, (_, at) => ({ id: at + 1, title: `合集${at + 1}`, play: 0, favorite: 0, time: '' }))
  await app.answer('video/mycollectionlist', { list: [] })
  // This answer is for the first page alone; the ampersand after the 1 keeps page 10 from
  // matching. Further pages get the empty list, which must not wipe out the ten collections shown.
  await app.answer(/mycollectionlist.*page=1&/, { list })
  await app.answer('video/issue', null)
  await app.open(`${withoutGoods}?${uploaded}`, { member: true })
  await app.tap('选择视频合集')
  await app.sees('合集1')
  // Confirming without a choice leaves the sheet open, so the scrolling goes on in it.
  await app.tap('完成')
  await scrollToEnd(app)
  await app.sees('没有更多了')
  await app.tap('合集10')
  await app.tap('完成')

  await expect(app.page.getByRole('dialog')).toHaveCount(0)
  await app.tap('选择视频合集')
  await expect(ticked(app)).toContainText('合集10')
  await app.tap('合集2')
  await app.tap('取消')
  await entitle(app, '出海')
  await fileUnder(app)
  await publish(app)
  await app.hasSent('video/issue', { collection_id: '10' })
})

test('the storage permission is explained while the chooser is open', async ({ app }) => {
  await app.open(withGoods, { member: true })
  // The wait starts before the tap and is awaited later, as the event could otherwise pass
  // unheard. The cancel is then dispatched by hand on the input.
  const chooser = app.page.waitForEvent('filechooser')
  await app.tap('上传图片')
  await app.sees('存储权限使用说明：')
  await (await chooser).element().dispatchEvent('cancel')
  await app.seesNo('存储权限使用说明：')
})

test('a description is cut nowhere, and one too long for the service stays in its field', async ({ app }) => {
  await app.open(`${withoutGoods}?${uploaded}`, { member: true })
  await fileUnder(app, '智造', '新品演示')
  // 2000 characters are refused and stay in the field in full, while 1000 are sent without a cut.
  await app.type('作品描述', '长'.repeat(2000))
  await entitle(app, '长谈')
  await publish(app)
  await app.sees('文字太长，无法发送')
  await expect(app.page.getByLabel('作品描述')).toHaveValue('长'.repeat(2000))

  await app.type('作品描述', '长'.repeat(1000))
  await app.tap('完成编辑')
  await publish(app)
  await app.sees('发布成功')
  await app.hasSent('video/issue', { title: '长谈', content: '长'.repeat(1000) })
})
