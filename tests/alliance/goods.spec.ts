/** A settled company keeps its goods, their categories and its navigation entries. */
import { expect, test } from '../app'
import { onTop, rows } from './browsing'
import { company, openAsOwner, shop } from './own-company'

const save = 'shop/goods/save'

test('goods are added to a new category, edited, seen in the shop and deleted', async ({ app }) => {
  // Triples the time limit, as this test goes through many screens and an upload.
  test.slow()
  await openAsOwner(app, 'edit/shoplist')
  await app.sees('暂无信息')
  await app.tap('添加')
  await app.tap('新增')
  await app.tap('提交')
  await app.sees('请输入分类名称')
  await app.type('名称', '茶 & 100%')
  await app.tap('提交')
  // Choosing the category is what leads back to the form, which already holds the name. The
  // characters & and % check that it survives the way there.
  await app.tap('茶 & 100%')

  await app.isOn(`${company}/edit/shopDetails`)
  await expect(app.find('商品分类')).toHaveValue('茶 & 100%')
  await app.tap('提交')
  // The category is filled in already, so just the three remaining fields complain.
  await expect(onTop(app).getByRole('alert')).toHaveText(['请输入名称', '请输入价格', '请上传图片'])
  await app.type('产品名称', '鸭屎香')
  // The price is filled but is no number, so it passes the check for empty fields and meets the
  // one for the format.
  await app.type('产品价格', '面议')
  await app.pick('上传图片')
  await app.tap('提交')
  await app.sees('价格格式不正确')
  await app.type('产品价格', '88')
  await app.doubleTap('提交')
  await app.isOn(`${company}/edit/shoplist`)
  await expect(rows(app)).toContainText(['88.00元'])
  // The form's button was pressed four times: once while empty, once with the bad price and twice
  // in the double tap. Only two requests may come of that.
  expect(app.sent(save)).toHaveLength(2)

  await app.tap('修改')
  await expect(app.find('商品分类')).toHaveValue('茶 & 100%')
  await app.type('产品名称', '银花香')
  await app.tap('提交')
  await app.isOn(`${company}/edit/shoplist`)

  const { id } = await app.call<{ id: number }>(shop('index', 'info'))
  // The public page needs the company's id, which the editing screens never show; hence the call
  // before it.
  await app.open(`/pages/alliance/supply?id=${id}`)
  await expect(app.page.locator('.content-card')).toHaveText([/茶 & 100%.*银花香/])

  await app.open(`${company}/edit/shoplist`)
  // The reply to the deletion gets lost, yet the screen has to report success and show the emptied
  // list.
  await app.loseReply('shop/goods/delete', { once: true })
  await app.tap('删除')
  await app.sees(/“银花香”\s确认删除吗？/)
  await app.tap('确定')
  await app.sees('操作成功')
  await app.sees('暂无信息')
})

test('a category is renamed and deleted, and a new one starts empty', async ({ app }) => {
  await openAsOwner(app, 'shopcategory')
  await app.tap('新增')
  await app.type('名称', '春茶')
  await app.tap('提交')
  await app.tap('编辑')
  await expect(app.page.getByLabel('名称')).toHaveValue('春茶')
  await app.type('名称', '秋茶')
  await app.tap('提交')
  await expect(rows(app)).toHaveText([/秋茶/])
  await app.tap('新增')
  // The same field held the old name during the renaming. A new category must not inherit it.
  await expect(app.page.getByLabel('名称')).toHaveValue('')
  await app.tap('取消')

  await app.tap('删除')
  await app.tap('确定删除')
  await app.sees('没有数据或者返回重试')
})

test('goods that the list no longer holds can\'t be saved', async ({ app }) => {
  await app.open(`${company}/edit/shopDetails?id=1`, { member: '13800138000' })
  await app.sees('加载失败')
  await app.seesNo('提交')
})

test('a navigation entry is added, changed and deleted', async ({ app }) => {
  test.slow()
  await openAsOwner(app, 'edit/menu')
  const title = app.page.getByRole('textbox', { name: '标题' })
  await app.tap('去添加')
  await title.fill('招商政策')
  await app.tap('提交')
  // The title is filled, so the picture and the text are the two that are missing.
  await expect(onTop(app).getByRole('alert')).toHaveText(['请上传图片', '请输入内容'])
  await app.pick('上传图片')
  await app.page.locator('.ql-editor').fill('首单九折')
  await app.tap('提交')
  // A new entry goes out with id 0, and its text as the editor's HTML paragraph.
  await app.hasSent('shop/nav/save', { id: 0, is_show: 1, title: '招商政策', content: '<p>首单九折</p>' })
  await app.isOn(`${company}/edit/menu`)

  await app.tap('修改')
  await expect(app.page.locator('.ql-editor')).toHaveText('首单九折')
  await title.fill('合作政策')
  await app.tap('提交')
  await app.isOn(`${company}/edit/menu`)
  // One pattern in the array also demands exactly one row, so the change must have replaced the
  // entry and not added a second.
  await expect(rows(app)).toHaveText([/合作政策/])

  await app.tap('删除')
  await app.tap('确定')
  await app.sees('暂无信息')
})
