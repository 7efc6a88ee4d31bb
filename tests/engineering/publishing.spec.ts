/*
 * Covers what a member publishes: projects, the paid level offered after publishing, and
 * subscriptions. Each test goes through the form, compares the request that it sent, and in places
 * asks the service directly whether the change has arrived. Failures are arranged just before the
 * tap that meets them, and a retry must lead on with nothing lost or sent twice. The second test
 * puts its projects into the service first and opens the app afterwards.
 */
import { type App, expect, test } from '../app'
import { choose, service } from './forms'

/**
 * Fills only what the kinds of project used here share, and works once a kind is chosen, since the
 * fields do not show before that.
 */
async function fillIn(app: App, title: string) {
  await app.type('标题', title)
  await app.type('内容详情', '三十天内供货到现场')
  await choose(app, '请选择服务地区', '广东省', '深圳市')
  await app.type('总量价', '86.5')
}

test('a project is published, and the level bought from there is the member\'s', async ({ app, page }) => {
  const title = `螺纹钢采购${app.phone}`
  await app.open('/pages/engineering/my', { member: true, platform: 'ios' })
  await app.tap('发布项目')
  await app.sees('请选择项目类型')
  await app.seesNo('内容详情')
  await choose(app, '请选择项目类型', '采购信息', '机械设备')
  await app.tap('发布')
  await app.sees('标题不能为空')
  await fillIn(app, title)
  await app.tap('发布')
  // The shared fields are complete now, so the check gets as far as the field that belongs to this
  // kind of project.
  await app.sees('采购产品名称不能为空')
  await app.type('采购产品', '螺纹钢')
  // The month counts from 0, so the clock stands at 5 March 2099. Confirming the picker untouched
  // takes that day.
  await page.clock.setFixedTime(new Date(2099, 2, 5))
  await app.tap('请选择截止日期')
  await app.tap('确定')
  await app.sees('2099-3-5')
  await app.find('发布').dblclick()
  await app.sees('升级为VIP，获得流量加持及提高曝光率')
  expect(app.sent('Article/PublishProject')).toMatchObject([
    { article_category_id: 202, target: '螺纹钢', title, price: '86.5', deadline: '2099-3-5' },
  ])
  // The title ends in the member's phone, so the search can be expected to give this one project.
  expect(await app.call(`${service}article/dataList`, { awd: title })).toMatchObject({ data: [{ title, province_city: '广东省 深圳市' }] })

  await app.tap('升级VIP')
  await app.tap('季度会员')
  await app.tap('立即开通')
  await app.isOn('/pages/engineering/vippayment?id=2&price=168.00&isrelease=1')
  await app.tap('支付宝')
  await app.tap('确认支付 ￥168.00')
  await app.tap('取消')
  await app.sees('支付失败')

  // Holding the reply keeps the first tap's request open while the second tap lands, which must
  // not buy again.
  const release = await app.hold('shop/shop/Buy')
  await app.find('确认支付 ￥168.00').dblclick()
  await release()
  // Without exact the name would also match the longer label of the confirm button.
  await page.getByRole('button', { name: '支付', exact: true }).click()
  await app.sees('支付成功')
  await app.isOn('/pages/engineering/my')
  // One purchase was cancelled and one was paid; a third would come from the double tap.
  expect(app.sent('shop/shop/Buy')).toHaveLength(2)
  await app.hasSent('shop/shop/pay', { payment_id: 2, application_client_type: 'android' })
  expect(await app.call(`${service}plugins/index&pluginsname=shop&pluginscontrol=shop&pluginsaction=usercenter`))
    .toMatchObject({ is_vip: 1 })
})

test('one\'s own projects are searched, edited and deleted', async ({ app, page }) => {
  const [province] = (await app.call<{ data: { id: number, items: { id: number }[] }[] }>(`${service}region/index`)).data
  // The edit form is later expected to send these very values back, so an untouched field must
  // survive loading and saving, the empty deadline included.
  const project = { content: '详见公告', province: province!.id, city: province!.items[0]!.id, price: '120', deadline: '' }
  await app.call(`${service}Article/PublishProject`, { ...project, article_category_id: 101, title: '厂房扩建' })
  await app.call(`${service}Article/PublishProject`, { ...project, article_category_id: 302, title: '图书馆设计', target: '远山设计院' })

  await app.open('/pages/engineering/projectmanagement', { member: true })
  await app.sees('厂房扩建')
  await app.type('请输入关键词搜索', '图书馆')
  await page.keyboard.press('Enter')
  await app.seesNo('厂房扩建')

  // The saved project names places in a list that comes after it, at the second try.
  await app.refuse('Article/ArticleCategory', { once: true })
  await app.tap('修改')
  await app.tap('服务繁忙，点击重试')
  await app.tap('确定')
  await expect(page.getByLabel('中标单位')).toHaveValue('远山设计院')
  await app.tap('发布')
  await app.hasSent('Article/PublishProject', { ...project, article_category_id: 302, target: '远山设计院', id: expect.any(String) })
  await app.tap('下次再说')
  await app.isOn('/pages/engineering/projectmanagement')

  await app.type('请输入关键词搜索', '')
  await page.keyboard.press('Enter')
  await app.sees('厂房扩建')
  // The delay spreads the two clicks out, so the second may come after the first has begun to act.
  // It must neither delete twice nor hit the project that moves up.
  await page.getByRole('button', { name: '删除' }).first().dblclick({ delay: 80 })
  await app.sees('删除成功')
  await app.seesNo('图书馆设计')
  await app.sees('厂房扩建')
  expect(app.sent('Article/DeleteArticle')).toHaveLength(1)
})

test('a subscription is made, edited and deleted', async ({ app, page }) => {
  const listed = () => app.call<{ data: { matches: { province_city: string }[] }[] }>(`${service}Article/UserSubscribeList`)
  await app.open('/pages/engineering/mysubscribe', { member: true })
  await app.tap('快速创建订阅')
  await app.type('订阅名称', '华南商机')
  await choose(app, '请选择', '广东省', '广州市')
  // The empty line must not become an entry. With the misspelt one removed, '施工,幕墙' is left.
  for (const line of ['施工', '错字', '', '幕墙']) {
    await app.type('主营业务', line)
    await app.tap('+ 添加')
  }
  await app.tap('移除错字')
  await app.type('公司名称', '远山建设')
  await app.tap('订阅')
  await app.sees('订阅成功')
  await app.hasSent('Article/UserSubscribeSave', { title: '华南商机', business: '施工,幕墙', company: '远山建设' })
  await app.isOn('/pages/engineering/mysubscribe')
  await app.sees('主要业务：施工、幕墙')
  const { matches } = (await listed()).data[0]!
  // As a set the repeated places fall together, so every match must lie in the chosen city,
  // however many there are.
  expect(new Set(matches.map(row => row.province_city))).toEqual(new Set(['广东省 广州市']))

  await app.refuse('Article/UserSubscribeInfo', { once: true })
  await app.tap('修改')
  await app.sees('修改订阅')
  await app.sees('服务繁忙')
  // While the saved subscription cannot be loaded there is no button to send with, so an empty
  // form cannot overwrite it.
  await expect(app.find('订阅')).toHaveCount(0)
  await app.tap('重新加载')
  await expect(app.find('订阅')).toBeVisible()
  await app.seesNo('公司名称')
  await app.tap('广东省 广州市')
  // Tapping the row opens the picker at the saved city and not at its first entry.
  await expect(page.getByRole('radio', { name: '广州市' })).toBeChecked()
  await app.tap('深圳市')
  await app.tap('确定')
  await app.tap('订阅')
  await app.hasSent('Article/UserSubscribeSave', { title: '华南商机', business: '施工,幕墙', company: '', id: expect.any(String) })
  await app.isOn('/pages/engineering/mysubscribe')
  await app.sees('业务地区：广东省 深圳市')
  await app.tap('删除')
  await app.refuse('Article/SubscribeDelete', { once: true })
  await app.tap('确定')
  await app.sees('服务繁忙')
  // After the refusal the question is still open, so the same button tries again without a new tap
  // on delete.
  await app.tap('确定')
  await app.sees('为你推荐专属优质商机')
  expect((await listed()).data).toEqual([])
})
