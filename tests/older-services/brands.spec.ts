/*
 * Follows orders and applications through the older services: a brand page from template to public
 * show, a VIP paid for by transfer, and a company's request for approval. What is typed or
 * uploaded on one screen is checked in the request it causes and, for the brand page, on the
 * screens that show it later. Failures are arranged just before the step they concern, so that
 * each order also proves it can be tried again without being made twice. The brand page goes on
 * show only after its voucher has been checked.
 */
import { writeFileSync } from 'node:fs'
import { type App, expect, test } from '../app'
import { checkVouchers, payByTransfer } from './cashier'
import { asLegacyMember } from './session'

const upload = 'util.uploader.upload'
/**
 * Several screens can hold a button of the same name. Hidden ones are dropped, and of the rest the
 * last in the page is taken.
 */
const button = (app: App, name: string | RegExp) => app.page.getByRole('button', { name }).filter({ visible: true }).last()

test('a brand page from its template to the voucher, and then on show', async ({ app, page }) => {
  test.slow()
  // The phone number sets this page's name apart, so the list of shown pages can be searched for
  // it at the end.
  const name = `茶舍${app.phone}`
  await app.open('/pages/ip/ipHome', asLegacyMember(app))
  await app.tap('马上制作')
  const band = page.getByRole('group', { name: '门店名片 · 定制版' })
  await band.getByText('案例展示').click()
  await app.isOn('/pages/ip/ipShow?tmpid=2&id=6&is_write=0&is_diy=1')
  await app.tap('我也要做')
  await band.getByText('马上制作').click()
  await app.isOn('/pages/ip/ipTemplateData?tmpid=2&id=6&price=598&is_diy=1')

  await app.tap('基本资料')
  await app.type('品牌名称', name)
  await app.refuse(upload, { once: true })
  await app.pick('上传图片', 'refused.png')
  await app.sees('上传失败')
  await app.tap('保存内容')
  await app.sees('有文件上传失败')
  // A file that failed stays in the field and blocks saving until it is removed. The empty field
  // then has a message of its own.
  await button(app, /删除/).click()
  await app.tap('保存内容')
  await app.sees('未上传图片')
  // The upload is held while the save is tapped twice: the save has to wait for the stored address
  // and still go out once.
  const release = await app.hold(upload)
  await app.pick('上传图片', 'logo.png')
  await app.doubleTap('保存内容')
  release()
  await app.sees('保存成功')
  const saved = app.sent('shop.brand.edit_info').filter(sent => sent.uniappData)
  const stored = expect.stringMatching(/^http/)
  const f_data = { name, slogan: '', logo: { images: [{ url: stored, path: stored, filename: 'logo.png' }] } }
  // A list must match in length as well, so this also proves that there was a single save. The
  // same data is expected in two places of the request.
  expect(saved).toMatchObject([{ uniappData: { is_diy: '1', value: '', diyform: { f_data, fields: { f_data } } } }])

  await app.tap('品牌故事')
  await page.locator('.ql-editor').fill('草稿')
  await app.tap('清空')
  await app.tap('确定')
  await app.tap('保存内容')
  // An emptied editor still holds one blank paragraph, and that is what gets saved, not an empty
  // text. The poll is needed because no message is awaited after the tap.
  await expect.poll(() => app.sent('shop.brand.edit_info').at(-1)).toMatchObject({ uniappData: { value: '<p><br></p>' } })
  await app.isOn('/pages/ip/ipTemplateData')
  await app.tap('品牌故事')
  await page.locator('.ql-editor').fill('开在老街上')
  await expect(button(app, '插入图片')).toHaveCount(0)
  await app.tap('保存内容')
  await app.tap('预览')
  await app.sees(name)
  await app.sees('开在老街上')
  await app.back()

  // The first order gets no reply. The member stays on the page, and a second tap on the same
  // button leads on to the payment.
  await app.drop('shop.brand.confirm', { once: true })
  await app.tap('支付')
  await app.sees('请求失败')
  await app.tap('支付')
  await app.sees('￥598.00元')
  await payByTransfer(app)
  await app.isOn('/pages/ip/ipAdmin')
  await app.sees('模板状态:凭证审核中')

  await checkVouchers(app)
  await app.open('/pages/ip/ipAdmin')
  await app.sees('立即续费')
  await app.tap('模板资料设置')
  await app.isOn('/pages/ip/ipTemplateData?tmpid=2&id=6&price=598&is_diy=1')
  await app.open('/pages/ip/ipHome')
  await app.tap('定制版')
  await app.hasSent('shop.brand.getShowList', { type: '2' })
  await app.tap(name)
  await app.sees('开在老街上')
  await app.tap('分享')
  await app.sees('微信朋友圈')
  await app.back()
  // Going back closes only the sharing sheet; the brand page underneath stays open.
  await app.seesNo('微信朋友圈')
  await app.isOn('/pages/ip/ipShow')
})

test('a screen whose record is unnamed or refused says so and goes back', async ({ app }) => {
  for (const [route, text] of [
    ['/pages/ip/ipTemplateData?tmpid=1&id=5&is_diy=0', '暂无信息'],
    ['/pages/ip/ipShow?tmpid=1&id=5', '页面不存在'],
    ['/pages/payProcess/payPage?orderid=5001&type=ipc', '订单不存在'],
    ['/pages/payProcess/uploadVoucher?type=ipc', '订单号不存在!'],
  ] as const) {
    await app.open(route, asLegacyMember(app))
    await app.sees(text)
    await app.isOn('/pages/home/index')
  }
})

test('a VIP is ordered once, its code saved by a long press, and its voucher told of after a step back', async ({ app, page }) => {
  await app.open('/pages/payProcess/payPage?jid=3&vid=9', asLegacyMember(app))
  await app.sees('该会员套餐已下架')
  // Both losses are arranged before the opening and strike one after the other: first the order,
  // then, after a reload has made it, the request for payment.
  await app.drop('employ.company.buyvip', { once: true })
  await app.drop('pay.pay', { once: true })
  await app.open('/pages/payProcess/payPage?jid=3&vid=1')
  await app.tap('重新加载')
  await expect.poll(() => app.sent('pay.pay').length).toBe(1)
  await app.tap('重新加载')
  await app.tap('线下转账人工打款')
  // Three orders: the withdrawn VIP 9, the lost one for VIP 1 and its repetition. The second
  // reload asks only for the payment again and makes no fourth.
  expect(app.sent('employ.company.buyvip')).toHaveLength(3)

  await app.find('微信支付二维码').hover()
  await page.mouse.down()
  // The press lasts until the message shows, so the test needs no fixed time for how long is long
  // enough.
  await app.sees('下载成功')
  await page.mouse.up()
  await app.sees('微信支付.png')
  await app.tap('打开')

  await app.tap('上传转账截图')
  await app.tap('确认')
  const large = test.info().outputPath('large.png')
  // 10 × 1,048,576 + 1 = 10,485,761 bytes, a single byte over the limit. The content doesn't
  // matter, as the file is turned down before anything is uploaded.
  writeFileSync(large, Buffer.alloc(10 * 2 ** 20 + 1))
  const chooser = page.waitForEvent('filechooser')
  await app.tap('上传图片')
  await (await chooser).setFiles(large)
  await app.sees('上传图片大小不能超过10MB!')
  await app.tap('提交')
  await app.sees('转账截图未上传!')
  expect(app.sent(upload)).toEqual([])

  await app.pick('上传图片', 'transfer.png')
  await app.quiet()
  const release = await app.hold('pay.pay.offlineupload')
  await app.doubleTap('提交')
  // The request must have left before the step back. Its reply is released only afterwards, so the
  // message has to appear on the screen before it.
  await app.hasSent('pay.pay.offlineupload')
  await app.back()
  await release()
  await app.sees('凭证已提交，请等待审核。')
  await app.isOn('/pages/payProcess/transferAccounts')
  expect(app.sent('pay.pay.offlineupload')).toHaveLength(1)
})

test('a company\'s application keeps each kind of field in its own shape', async ({ app, page, context }) => {
  // Permission and position are set before the page opens, because the office address is filled in
  // from them.
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 23.1, longitude: 113.3 })
  await app.open('/gallery?section=company', { ...asLegacyMember(app), platform: 'android' })
  await expect(page.getByLabel('办公地址')).toHaveValue(/阅江西路/)
  await app.type('公司名称', '岭南茶业')
  await app.tap('立即申请在线认证')
  await app.sees('请选择公司城市，省市区!')
  await app.type('法人代表', '王小明')
  for (const wheel of [/融资阶段/, '所在城市']) {
    await button(app, wheel).click()
    // The columns need their entries before the choice is confirmed; an empty wheel would have
    // nothing to hand over.
    await expect(page.locator('.van-picker-column li').first()).toBeVisible()
    await app.tap('确定')
  }
  // The second tap on 双休 takes the choice back, so only 包住 remains in diyfuli.
  for (const option of ['双休', '包住', '双休']) await app.tap(option)
  await app.pick('上传图片', 'licence.png')
  await app.tap('立即申请在线认证')
  await app.sees('提交成功')
  const { info, diyform } = app.sent('employ.company.main')[0]!.uniappData as { info: object, diyform: { f_data: object } }
  expect(info).toMatchObject({ companyname: '岭南茶业', companyindustry: '请输入公司性质', province: expect.stringContaining('北京') })
  // The comparison is exact, so no other field may appear. A text stays a text, the wheel gives a
  // list of positions, ticked options become keys with the value 1, and pictures are objects with
  // their stored address.
  expect(diyform.f_data).toEqual({
    diyfaren: '王小明',
    diyrongzi: [0],
    diyfuli: { 包住: 1 },
    diyzhizhao: { images: [{ url: expect.stringMatching(/^http/), filename: 'licence.png', status: 1 }] },
  })
  await app.tap('立即申请在线认证')
  await app.sees('您的认证正在审核中')
})
