/*
 * Takes one member through the shop application form: empty, then lacking its category, then
 * refused by the service, and at last sent with a double tap. The recorded save requests tie the
 * stages together, as there must be none until the form is complete. The stages build on each
 * other, because what was filled in stays in the form.
 */
import { expect, test } from '../app'

const save = 'goods/krn_hy_save'

test('the merchant form: incomplete, refused, and sent once', async ({ app, page }) => {
  await app.drop('AppHomeNav/index3', { once: true })
  await app.open('/pages/settleinall/settleinall', { member: true })
  await app.tap('商户入驻')
  await app.tap('立即申请入驻')
  await expect(page.locator('.field-row').getByRole('alert'))
    .toHaveText(['公司名称不能为空', '公司城市不能为空', '办公地址不能为空', '项目分类不能为空'])

  // A keyboard's suggestion brings its blank along.
  const name = page.getByPlaceholder('请输入公司名称')
  await name.fill('Green ')
  await name.pressSequentially('Tea ')
  await expect(name).toHaveValue('Green Tea ')
  await app.type('请输入办公地址', '长安街 1 号')
  await app.tap('省-市-区')
  await app.sees('东城区')
  await app.tap('确定')
  await app.tap('立即申请入驻')
  await expect(page.locator('.field-row').getByRole('alert')).toHaveText(['项目分类不能为空'])
  expect(app.sent(save)).toEqual([])

  await app.tap('请选择')
  await app.tap('重新加载')
  await app.tap('餐饮食品')
  await app.tap('茶叶酒水')
  await app.sees('餐饮食品 / 茶叶酒水')

  await app.refuse(save, { once: true })
  await app.tap('立即申请入驻')
  await app.sees('服务繁忙')

  await app.doubleTap('立即申请入驻')
  await app.sees('申请成功')
  await app.isOn('/pages/settleinall/settleinall')
  // One request is the refused one, the other comes from the double tap; a tap that sent twice
  // would make three.
  expect(app.sent(save)).toHaveLength(2)
  // The name was typed as "Green Tea " and goes out without the blank at its end.
  await app.hasSent(save, { title: 'Green Tea', category_id: 1461, city: expect.stringMatching(/^北京/), address: '长安街 1 号', ajax: 'ajax' })
  expect(app.sent(save)[1]).not.toHaveProperty('area')
})
