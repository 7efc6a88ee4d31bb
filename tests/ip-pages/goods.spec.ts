/** A member keeps the goods of her page's shop. */
import { expect, test } from '../app'
import { ip, publishPage } from './own-page'

const list = '/pages/ipmake/setshoplist'
const save = 'shop/goods/save'

test('own goods are added, seen in the supply shop and taken out', async ({ app }) => {
  const { id, name } = await publishPage(app)
  await app.open(list, { member: true })
  await app.tap('去添加')
  await app.type('产品名称', '手冲课程')
  await app.type('产品价格', '199')
  await app.pick('上传图片')
  await app.tap('提交')
  // Id 0 stands for goods that don't exist yet.
  await app.hasSent(save, { id: 0, name: '手冲课程', sort: '' })
  await app.isOn(list)
  await app.sees('199.00元')

  await app.open(`/pages/ipmake/supply?id=${id}`)
  await expect(app.page.getByRole('heading', { name })).toBeVisible()
  await app.tap('手冲课程')
  await app.isOn(`/pages/ipmake/detail?id=${id}`)
  await app.sees('其他商品')

  await app.open(list)
  await app.tap('删除')
  await app.tap('确定')
  // Taking goods out is an update of their is_enable field to 0, not a request of its own kind.
  await app.hasSent('shop/goods/statusupdate', { field: 'is_enable', state: 0 })
  await app.sees('暂无信息')
})

test('goods that are stored after their form was left stand in the list', async ({ app }) => {
  await app.open(list, { member: true })
  await app.tap('去添加')
  await app.type('产品名称', '手冲课程')
  await app.type('产品价格', '199')
  await app.pick('上传图片')
  // Holding the reply lets the form be left while the save is under way. The list is first seen
  // empty, then has to pick up the goods after the release without being opened again.
  const release = await app.hold(save)
  await app.tap('提交')
  await app.hasSent(save)
  await app.back()
  await app.sees('暂无信息')
  release()
  await app.sees('199.00元')
})

test('after a failed load nothing is saved, and after a good one the same goods', async ({ app }) => {
  await app.call(ip('goods', 'save'), { id: 0, name: '手冲课程', price: '199', images_url: 'sandbox://images/goods-tea-1.png' })
  await app.open(list, { member: true })
  await app.sees('手冲课程')
  // Set only once the list has shown its goods, so the failure hits the load of the form that the
  // next tap opens.
  await app.drop('shop/goods/list', { once: true })
  await app.tap('修改')
  await app.sees('加载失败')
  await app.seesNo('提交')

  await app.tap('重新加载')
  await app.tap('删除图片')
  await app.tap('提交')
  await app.sees('请上传图片')
  // The save made by app.call at the start isn't counted here; app.sent covers what the screens
  // send.
  expect(app.sent(save)).toEqual([])

  await app.pick('上传图片')
  await app.type('产品价格', '159')
  await app.tap('提交')
  await app.isOn(list)
  // An array of one pattern also demands exactly one row, so the edit must have changed the goods
  // rather than added a second entry.
  await expect(app.page.locator('.picture-row')).toHaveText([/手冲课程.*159\.00元/])
})
