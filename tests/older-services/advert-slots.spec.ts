/*
 * Rents an advertising slot, pays for it by transfer, has the voucher checked and fills the slot
 * with pictures; a second test replaces a video. The steps build on each other: the order leads to
 * the payment, and once the voucher has passed the slot waits for its content. The form's files
 * travel separately from the form, so the tests compare the uploads with the one save that refers
 * to them.
 */
import { expect, test } from '../app'
import { checkVouchers, payByTransfer } from './cashier'
import { asLegacyMember } from './session'

test('a member rents a slot and fills it', async ({ app }) => {
  await app.open('/pages/advertising/buyAdvertising?advpageid=13', asLegacyMember(app))
  await app.sees('品牌页广告位')
  await app.seesNo('月卡')
  await app.tap('年卡')
  await app.tap('同意本协议后正式生效')
  await app.tap('我已经阅读')
  expect(await app.stored('advertisingAgreementCheck')).toBe(true)
  // Tapping the first term has only led to the agreement. Accepting it is remembered but orders
  // nothing; the order comes with the next tap on a term.
  expect(app.sent('shop.advnew.confirm')).toEqual([])
  await app.doubleTap('季度卡')
  await app.isOn('/pages/payProcess/payPage')
  expect(await app.route()).toMatch(/\?orderid=\d+&type=advnew$/)
  expect(app.sent('shop.advnew.confirm')).toHaveLength(1)
  await app.sees('500.00')
  await payByTransfer(app)
  await app.isOn('/pages/home/index')
  await checkVouchers(app)

  await app.open('/pages/advertising/advManagement', asLegacyMember(app))
  await app.sees('广告状态：待设置')
  await app.tap('立即续费')
  await app.type('广告标题', '秋茶上新')
  await app.seesNo('广告视频')
  const slides = app.page.getByRole('group', { name: '轮播图' })
  const details = app.page.getByRole('group', { name: '广告页内容' })
  await app.pick(slides.getByText('上传图片'), 'a.png', 'b.png')
  await app.pick(details.getByText('上传图片'), 'c.png', 'd.png')
  await details.getByLabel('删除图片1').click()
  await app.sees('确定要删除这个文件嘛？')
  await app.tap('确定')
  await expect(details.locator('img')).toHaveCount(1)

  // The files go up with the form: it waits for one that fails, and none is sent twice.
  const earlier = app.sent('util.uploader.upload').length
  await app.refuse('util.uploader.upload', { once: true })
  await app.tap('提交设置')
  await app.sees('第1个文件上传失败')
  // Loading the form uses the same path as saving it. Only a save carries uniappData, so the
  // filter leaves the loads out.
  expect(app.sent('shop.advnew.set').filter(({ uniappData }) => uniappData)).toEqual([])
  await app.tap('提交设置')
  await app.isOn('/pages/advertising/advManagement')
  await app.sees('广告状态：审核中')
  // Three files belong to the form: a.png, b.png and d.png, as c.png was deleted. The refused
  // upload counts too, and only that file goes up again: 3 + 1 = 4.
  expect(app.sent('util.uploader.upload')).toHaveLength(earlier + 4)
  await app.hasSent('shop.advnew.set', {
    uniappData: {
      adv_title: '秋茶上新',
      bannber: { tp_max: 3 },
      f_data: {
        bannber: { count: 2, images: [{ filename: 'a.png', path: expect.stringContaining('/files/') }, { filename: 'b.png' }] },
        bannberVideo: { video: '' },
        bannberContent: { count: 1, images: [{ filename: 'd.png' }] },
      },
    },
  })

  await app.tap('秋茶上新')
  // Screens underneath stay in the page and are left out. Two slides and one content picture make
  // three.
  await expect(app.page.locator('.screen:not(.covered) .media-field img')).toHaveCount(3)
})

test('a new video takes the place of the former one', async ({ app }) => {
  // Must come before the opening: it strikes the loading of the form, which then offers to load
  // again.
  await app.refuse('shop.advnew.set', { once: true })
  await app.open('/pages/advertising/advSet?adid=2', { member: '13800138000', stored: { openid: 'o-13800138000' } })
  await app.tap('重新加载')
  await app.sees('轮播图不够清晰')
  await app.tap('删除视频')
  await app.tap('确定')
  await app.pick('上传视频', 'new.mp4')
  // The sample member's advert stays as it is.
  await app.refuse('shop.advnew.set')
  await app.tap('提交设置')
  await app.hasSent('shop.advnew.set', {
    uniappData: { adid: '2', f_data: { bannber: { count: 1 }, bannberVideo: { video: expect.stringContaining('/files/') } } },
  })
})
