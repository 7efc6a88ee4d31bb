/** Controls that delete without a question: the next row moves under the finger, and must outlast the second tap. */
import { expect, test } from '../app'
import { tapTwice } from '../taps'

const member = '13800138000'

test('of a form\'s pictures, one goes', async ({ app }) => {
  await app.open('/pages/KRvideo/components_android/uploadfile', { member })
  await app.pick('上传图片', 'a.png', 'b.png', 'c.png')
  const marks = app.page.getByLabel(/^删除图片/)
  await expect(marks).toHaveCount(3)
  await tapTwice(marks)
  await expect(marks).toHaveCount(2)
})

test('of the further QR codes, each a field of its own, one goes', async ({ app }) => {
  await app.open('/pages/alliance/user/company/edit/qrcode', { member })
  const marks = app.page.locator('figure:nth-child(n + 4)').getByLabel('删除图片')
  for (const count of [1, 2]) {
    await app.pick('其他二维码')
    await expect(marks).toHaveCount(count)
  }
  await tapTwice(marks)
  await expect(marks).toHaveCount(1)
})

test('of the brand publicity rows, one goes', async ({ app }) => {
  await app.open('/pages/ipmake/brandpublicizelist', { member: true })
  await app.tap('添加')
  await app.tap('添加')
  const bins = app.page.getByLabel('删除')
  await tapTwice(bins)
  await expect(bins).toHaveCount(2)
})

test('of a company\'s trades, one goes', async ({ app }) => {
  const category = ['茶', '酒', '花'].map((name, at) => ({ category_id: at + 1, name }))
  await app.answer('shop/index/info', { company_name: '青禾茶社', category })
  await app.open('/pages/alliance/user/company/edit/cate', { member })
  const marks = app.page.getByLabel(/^删除/)
  await expect(marks).toHaveCount(2)
  await tapTwice(marks)
  await expect(marks).toHaveCount(1)
})
