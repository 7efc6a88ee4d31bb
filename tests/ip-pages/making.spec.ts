/** A member fills in her page section by section, and orders it. */
import { type App, expect, newPhone, test } from '../app'
import { ip } from './own-page'

const area = '/pages/ipmake'
const hub = `${area}/fillininfo`
/**
 * Writes sections straight to the service, so a journey can start from a page that is already
 * filled in.
 */
const store = (app: App, template_type: string, sections: object) => app.call(ip('index', 'save'), { template_type, ...sections })

const row = (app: App, title: string) => app.page.locator('.section-row', { hasText: title })
/**
 * The exact match keeps a group whose name merely contains this one from being picked.
 */
const group = (app: App, name: string) => app.page.getByRole('group', { name, exact: true })
/**
 * Reads the newest save. The field is JSON inside the request, hence the parse; without any
 * earlier save the index fails.
 */
const lastSaved = (app: App, field: string) => JSON.parse(app.sent('shop/index/save').at(-1)![field] as string)

/** The order is stopped by a section; once that is filled, the hub marks it. */
async function fillIn(app: App, title: string, stop: string, fill: () => Promise<unknown>) {
  // The section has to start unfilled, otherwise the stop message and the later change of its mark
  // would prove nothing.
  await expect(row(app, title)).toContainText('未填')
  await app.tap('提交')
  await app.sees(stop)
  await row(app, title).click()
  await fill()
  await app.tap('保存内容')
  await app.isOn(hub)
  await expect(row(app, title)).toContainText('已填')
}

test('sections of each kind are filled, the page is ordered once and stands published', async ({ app }) => {
  // Triples the time limit, as the journey passes through seven sections, an order, a payment and
  // a visit.
  test.slow()
  await app.open(`${hub}?template_type=default`, { member: true })
  // The calls follow the order in which the hub checks its sections: each expects to be the first
  // one still missing, so swapping two of them would bring up the wrong stop message.
  await fillIn(app, '页面头部名称', '页面头部名称未填', () => app.type('请输入页面头部名称', '苏晴的茶室'))
  await fillIn(app, '联系电话', '联系电话未填', () => app.type('请输入联系电话', '020-8888 6666'))
  await fillIn(app, '顶部轮播图', '顶部轮播未上传', () => app.pick('上传图片', 'a.png', 'b.png'))
  // Kept for the visit below, where the second address, that of b.png, is looked for on the
  // published page. It must be read before another section is saved, since lastSaved looks at the
  // newest request.
  const banner = lastSaved(app, 'banner') as { url: string }[]
  await fillIn(app, '缩略图标', '缩略图标未上传', () => app.pick('上传图片'))
  await fillIn(app, '个人简介', '个人简介未设置', () => app.page.locator('.ql-editor').fill('二十年只做一杯茶'))
  await fillIn(app, '二维码', '二维码未设置', () => app.pick(group(app, '微信二维码').getByText('上传图片')))
  await fillIn(app, '品牌宣传', '品牌宣传未设置', async () => {
    await group(app, '第1项').getByLabel('上传').click()
    await app.pick('上传图片')
    await app.sees(/^预览$/)
    // This save only hands the picture back to the row of the list. The list itself is stored by
    // the tap that fillIn makes after this callback.
    await app.tap('保存内容')
    await expect(group(app, '第1项').locator('img')).toBeVisible()
  })

  // With the reply held back, the order stays under way after the confirmation. The double tap
  // before it must still end in a single order.
  const release = await app.hold('buy/add')
  await app.doubleTap('提交')
  await app.sees('确认提交并购买该模版？')
  await app.tap('确定')
  release()
  await app.sees('支付成功')
  expect(app.sent('buy/add')).toHaveLength(1)
  // Undoes the two layers of goods_data from the outside in: first the URL encoding, then base64.
  // What remains is a JSON list with one entry, a stock of 1 and a numeric goods_id.
  expect(atob(decodeURIComponent(app.sent('buy/add')[0]!.goods_data as string))).toMatch(/^\[\{"stock":1,"spec":0,"goods_id":\d+\}\]$/)
  await app.hasSent('order/pay', { payment_id: '2' })

  const { preview_url } = await app.call<{ preview_url: string }>(ip('index', 'info'), { template_type: 'default' })
  // Another member opens the page, which shows that it is published and not just visible to its
  // maker.
  await app.open(preview_url, { member: '13800138001' })
  await app.sees('苏晴的茶室')
  // Being in the document is enough here, since a second slide may well be out of view.
  await expect(app.page.locator(`img[src="${banner[1]!.url}"]`).first()).toBeAttached()
  await app.tap('个人简介')
  await app.sees('二十年只做一杯茶')
})

const list = JSON.stringify([{ url: 'a.png' }])
/**
 * Enough sections for the hub to let an order through, together with a slider row that is stored
 * by its own call. The banner and the code are lists in JSON text, while the logo is a bare
 * address.
 */
const needed = { name: '甲', contacts_tel: '1', banner: list, logo: 'a.png', info: '<p>甲</p>', service_weixin_qrcode: list }

test('a refused order is not paid, a refused payment publishes nothing, and one without a reply shows how it ended', async ({ app }) => {
  await store(app, 'default', needed)
  await app.call(ip('slider', 'batch'), [{ id: '', type: 1, cover: '', images_url: 'a.png', is_top: false }])
  const { id } = await app.call<{ id: number }>(ip('index', 'info'), { template_type: 'default' })
  // A new phone for each visit, so the page is always asked for by somebody who doesn't own it.
  const visit = () => app.call(ip('index', 'detail'), { id }, newPhone())
  await app.open(`${hub}?template_type=default`, { member: true })

  await app.refuse('buy/add', { once: true, message: '库存不足' })
  await app.tap('提交')
  await app.tap('确定')
  await app.sees('库存不足')
  expect(app.sent('order/pay')).toEqual([])

  await app.refuse('order/pay', { once: true })
  await app.tap('提交')
  await app.tap('确定')
  await app.hasSent('order/pay')
  // The app must have settled before the visit, or a publication that comes late would go
  // unnoticed.
  await app.quiet()
  await expect(visit()).rejects.toThrow('尚未发布')

  // Unlike the refusals above, the payment takes effect and just its answer is missing. The app
  // can't tell, so it says the result is unknown and leads to the records, while the visit finds
  // the page published.
  await app.loseReply('order/pay', { once: true })
  await app.tap('提交')
  await app.tap('确定')
  await app.sees('结果未知，请先查看记录')
  await app.isOn(`${area}/ipmakemy`)
  expect(await visit()).toMatchObject({ shop: { id } })
  expect(app.calls.filter(({ path }) => path === 'order/pay').at(-1)!.request.url()).toContain('application_client_type=android')
})

test('a page that was left while it was ordered is paid once, by the order made on the return', async ({ app }) => {
  await store(app, 'default', needed)
  await app.call(ip('slider', 'batch'), [{ id: '', type: 1, cover: '', images_url: 'a.png', is_top: false }])
  await app.open(`${area}/describevalue`, { member: true })
  // Opens the hub on top of the current screen from inside the running app, so what the app
  // remembers of a pending order survives. The void keeps evaluate from waiting for the result of
  // the call.
  const openHub = () => app.page.evaluate(url => void veldra.openScreen(url), `${hub}?template_type=default`)
  const release = await app.hold('buy/add')
  await openHub()
  await app.tap('提交')
  await app.tap('确定')
  // The order must have left before the screen does; otherwise nothing would be pending on the
  // return.
  await app.hasSent('buy/add')
  await app.back()
  await openHub()
  await app.tap('提交')
  await app.tap('确定')
  await app.sees('上一笔还在处理，请稍候')
  release()
  await app.quiet()
  // The first order has its reply by now, but the hub that made it is gone, so no payment may
  // follow from it.
  expect(app.sent('order/pay')).toEqual([])

  await app.tap('提交')
  await app.tap('确定')
  await app.sees('支付成功')
  // Two orders, the abandoned one and the one made on the return, but a single payment.
  expect([app.sent('buy/add').length, app.sent('order/pay').length]).toEqual([2, 1])
})

test('a section that is stored after its screen was left counts as filled', async ({ app }) => {
  await app.open(`${hub}?template_type=default`, { member: true })
  await row(app, '页面头部名称').click()
  await app.type('请输入页面头部名称', '苏晴的茶室')
  const release = await app.hold('shop/index/save')
  await app.tap('保存内容')
  await app.hasSent('shop/index/save')
  await app.back()
  // The save is still held, so the hub shows the old state. After the release the mark has to
  // change without the hub being opened again.
  await expect(row(app, '页面头部名称')).toContainText('未填')
  release()
  await expect(row(app, '页面头部名称')).toContainText('已填')
})

test('a hub that failed to load calls no section unfilled', async ({ app }) => {
  await app.drop('shop/index/info', { once: true })
  await app.open(`${hub}?template_type=default`, { member: '13800138000' })
  await app.sees('页面头部名称')
  // The titles are there without the data, but a section whose state isn't known may not be called
  // unfilled.
  await app.seesNo('未填')
  await app.tap('加载失败，点击重试')
  await expect(row(app, '页面头部名称')).toContainText('已填')
})

test('a company template needs the company name, and a page without a price is not ordered', async ({ app }) => {
  // The answer has each common section but neither a company name nor a price. So template2 stops
  // at the name, while template1 passes the sections and stops at the missing price.
  await app.answer('shop/index/info', { ...needed, slider: [{}] })
  for (const [template, message] of [['template2', '公司名未填'], ['template1', '该模版暂时无法购买']] as const) {
    await app.open(`${hub}?template_type=${template}`, { member: true })
    await app.tap('提交')
    await app.sees(message)
  }
  expect(app.sent('buy/add')).toEqual([])
})

test('a picture is deleted while another uploads', async ({ app }) => {
  const [gone, kept] = [{ url: 'https://example.com/gone.png' }, { url: 'https://example.com/kept.png', name: '门面' }]
  await store(app, 'default', { banner: JSON.stringify([gone, kept]) })
  // The two stored pictures needn't load for this journey, so their requests are cut off before
  // they reach the network.
  await app.page.route('https://example.com/*', route => route.abort())
  await app.open(`${area}/swiperuploadinput?templatetype=default`, { member: true })
  const release = await app.hold('ueditor/index')
  await app.pick('上传图片', 'a.png', 'b.png')
  await expect(app.page.getByRole('progressbar')).toHaveCount(2)
  // The stored pictures are 1 and 2, the uploads 3 and 4. Deleting 4 before 1 keeps the numbers
  // valid: the other way round, the last picture would have moved up to 3.
  await app.tap('删除图片4')
  await app.tap('删除图片1')
  // Tapped while the upload of a.png is still held, so the save has to wait for it and then
  // include its address.
  await app.tap('保存内容')
  release()
  await app.hasSent('shop/index/save')
  // What is left is the second stored picture, with its extra name field intact, followed by the
  // finished upload. The deleted upload must not come back when its reply arrives.
  expect(lastSaved(app, 'banner')).toEqual([kept, { url: expect.stringMatching(/^http/) }])
})

// Each entry names a screen, the request that fills it and the request that stores it.
for (const [route, load, save] of [
  ['companyeditor', 'shop/index/info', 'shop/index/save'],
  ['codeloadinput', 'shop/index/info', 'shop/index/save'],
  ['brandpublicizelist', 'shop/slider/list', 'shop/slider/batch'],
] as const) {
  test(`${route}: nothing can be saved after a failed load, and a good one is sent back as it came`, async ({ app }) => {
    const code = JSON.stringify([{ url: 'sandbox://images/qrcode-1.png', codename: '微信二维码' }])
    await store(app, 'default', { introduction: '<p>老店</p>', service_weixin_qrcode: code })
    await app.call(ip('slider', 'batch'), [{ id: '', type: 1, cover: '', images_url: 'sandbox://images/banner-tea.png', is_top: true }])
    // Picks the fields that the three screens edit, always in the same order, so two readings can
    // be compared as plain lists.
    const stored = () => app.call(ip('index', 'info'), { template_type: 'default' })
      .then(page => ['introduction', 'service_weixin_qrcode', 'slider'].map(field => (page as Record<string, unknown>)[field]))
    const before = await stored()

    await app.drop(load, { once: true })
    await app.open(`${area}/${route}?templatetype=default`, { member: true })
    await app.sees('加载失败')
    await app.seesNo('保存内容')
    await app.tap('重新加载')
    // Saved without a change, so whatever the screen loses or reshapes between loading and sending
    // shows up as a difference from the first reading.
    await app.tap('保存内容')
    await app.isOn('/pages/home/index')
    expect(app.sent(save)).toHaveLength(1)
    expect(await stored()).toEqual(before)
  })
}

test('a company code is required by a company template, and keeps the title it was given', async ({ app }) => {
  await app.open(`${area}/codeloadinput?templatetype=template2`, { member: true })
  await app.pick(group(app, '微信二维码').getByText('上传图片'))
  await app.tap('保存内容')
  // A personal code alone isn't enough for template2.
  await app.sees('企业二维码不能为空')
  await app.pick(group(app, '企业二维码').getByText('上传图片'))

  await app.tap('修改企业二维码2的名称')
  await app.type('请输入二维码名称', '')
  await app.tap('保存')
  await app.sees('二维码标题不能为空')
  await app.type('请输入二维码名称', '公众号')
  await app.tap('保存')
  // The group answers to its new title from here on.
  await app.pick(group(app, '公众号').getByText('上传图片'))
  await app.tap('保存内容')
  await app.hasSent('shop/index/save', { template_type: 'template2', service_share_qrcode: '[]' })
  expect(lastSaved(app, 'service_wx_qrcode')).toEqual([{ url: expect.stringMatching(/^http/), codename: '公众号' }])
})

test('a brand row takes a video with its cover and loses its pin; blank rows are saved', async ({ app }) => {
  await app.open(`${area}/brandpublicizelist`, { member: true })
  await app.tap('添加')
  // The row is pinned first, so that the is_top of false in the request shows the video taking the
  // pin away.
  await group(app, '第1项').getByRole('switch').click()
  await group(app, '第1项').getByLabel('上传').click()
  await app.tap('保存内容')
  await app.sees('品牌宣传图不能为空')
  await app.back()
  await group(app, '第1项').getByLabel('上传').click()
  await app.pick('上传视频', 'a.mp4')
  await app.sees('点此预览')
  await app.tap('保存内容')
  // The second row gets a pin but no picture, and its upload screen is left without saving. It is
  // still sent, with empty fields and its pin.
  await group(app, '第2项').getByRole('switch').click()
  await group(app, '第2项').getByLabel('上传').click()
  await app.tap('返回')
  await app.tap('保存内容')

  await app.hasSent('shop/slider/batch')
  const address = expect.stringMatching(/^http/)
  // The body is a bare list rather than named fields, so it is read from the request itself.
  expect(app.calls.find(({ path }) => path === 'shop/slider/batch')!.request.postDataJSON()).toEqual([
    { id: '', type: 2, cover: address, images_url: address, is_top: false },
    { id: '', type: '', cover: '', images_url: '', is_top: true },
  ])
})
