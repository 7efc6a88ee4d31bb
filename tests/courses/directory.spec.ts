/*
 * Follows members and guests through the portals' directories, from an entry to a list, an
 * enterprise, an article or the registration. Replies are failed, refused, held back or replaced
 * in turn, to see that each list recovers by itself and that a retry asks for the right page.
 * Routes are compared together with their parameters, because these carry the kind of list and the
 * place to return to after signing in.
 */
import { expect, test } from '../app'

const directory = '/pages/legalaffairs/legalaffairs_union'

test('each page type lists its own kind and opens it', async ({ app }) => {
  // Each row gives the entry to tap, the path it has to ask, a row of its list, and a text found
  // only after opening that row.
  const types = [
    ['法务联盟', 'shop/index/shopList', '苏州精衡自动化设备有限公司', '法人二维码'],
    ['法务管控', 'shop/index/shopList', '苏州精衡自动化设备有限公司', '企业简介'],
    ['法务服务', 'shop/index/shopList', '北京正衡法律咨询有限公司', '合作政策'],
    ['法务课程', 'shop/goods/list', '买卖合同的八个要点', '教师团队'],
    ['行情', 'article/datalist', '线上调解让小额纠纷更快了结', '先走线上调解'],
    ['案例', 'article/datalist', '一张没有签字的送货单', '每月对账'],
  ] as const
  for (const [entry, path, row, opened] of types) {
    await app.open('/pages/legalaffairs/legalaffairs_index')
    await app.tap(entry)
    await app.tap(row)
    await app.sees(opened)
    await app.hasSent(path, { page: '1', page_size: '20' })
  }
})

test('a failed page is asked again; the join picture leads a guest through the sign-in', async ({ app, page }) => {
  // Twenty rows fill one page of the size asked for, so the list goes on to ask for a second.
  const rows = Array.from({ length: 20 }, (_, id) => ({ id, name: `企业${id}` }))
  await app.drop('shop/index/shopList', { once: true })
  await app.open(`${directory}?pagetype=union&category_id=1`)
  await app.sees('加载失败，点击重试')
  await app.answer('shop/index/shopList', { data: rows, study: 7 }, { once: true })
  await app.tap('加载失败，点击重试')
  await app.sees('已有7人在咨询')
  await app.refuse('shop/index/shopList', { once: true })
  await page.getByText('企业19').scrollIntoViewIfNeeded()
  await app.tap('服务繁忙，点击重试')
  // Page 1 is dropped and asked again, then page 2 is refused and asked again: 1, 1, 2, 2. A retry
  // that moved on would leave out a row, and one that started over would show another 1.
  await expect.poll(() => app.sent('shop/index/shopList').map(({ page }) => page)).toEqual(['1', '1', '2', '2'])

  await app.tap('注册入驻')
  await app.isOn('/pages/loginAndRegister/login?pagename=legal&tourl=/pages/legalaffairs/legalaffairs_join')
  // The same tap as a member goes straight to the joining form, without the sign-in.
  await app.open(`${directory}?pagetype=union&category_id=1`, { member: true })
  await app.tap('注册入驻')
  await app.isOn('/pages/legalaffairs/legalaffairs_join')
})

test('a list is shared under its name, and the link leads there', async ({ app }) => {
  await app.open(`${directory}?pagetype=course&category_id=1`)
  await app.tap('分享')
  await app.tap('微信好友')
  await expect(app.page.getByRole('dialog', { name: '发送给微信好友' })).toContainText('法务课程')
  await app.sees(`/#${directory}?pagetype=course&category_id=1`)
})

test('a goods title can\'t choose the page that opens, nor `moduletype` the service', async ({ app }) => {
  // Put into an address without encoding, this title would add a second `url` parameter.
  await app.answer('shop/index/shopGoodsList', [{ id: 5, title: '茶&url=https://other.example', price: '1' }])
  await app.open('/pages/ZodevoDadarud/ZodevoDadarud_enterprise?id=123')
  await app.sees('法人二维码')
  await app.tap('企业商品')
  await app.tap('茶&url=https://other.example')
  await app.isOn('/pages/webview/index')
  // `getAll` returns every `url` in the route, so one that came from the title would show up as a
  // second entry.
  expect(new URLSearchParams((await app.route()).split('?')[1]).getAll('url'))
    .toEqual([expect.stringMatching(/goods-detail\?isKRNApp=1&id=5$/)])

  await app.open('/pages/ZodevoDadarud/Richtext?moduletype=group&id=110')
  await app.sees('暂无信息')
  // A `moduletype` of `group` has to end without any request for the article, while `legal` below
  // shows the same id.
  expect(app.sent('article/detail')).toEqual([])
  await app.open('/pages/ZodevoDadarud/Richtext?moduletype=legal&id=110')
  await app.sees('中小企业法律顾问走向按年订阅')
})

test('goods that were asked for too early come with their enterprise', async ({ app }) => {
  // Holding the details back makes sure that the goods are tapped before the enterprise is known.
  const release = await app.hold('shop/index/detail')
  await app.open('/pages/legalaffairs/legalaffairs_enterprise?id=123')
  await app.tap('企业商品')
  release()
  await app.sees('小规模代理记账')
})

test('a list that fails takes no other from its portal, and is asked for again', async ({ app }) => {
  await app.drop(/finance.*func=555/, { once: true })
  await app.open('/pages/ZodevoDadarud/ZodevoDadarud_index')
  await app.sees('我的')
  await app.tap('加载失败，点击重试')
  await app.sees('行情')
  // Only 555, which had failed, is asked twice; the other lists keep what they have. The requests
  // go out in no fixed order, so they are sorted before comparing.
  expect(app.sent(/finance.*banner/).map(({ func }) => func).sort()).toEqual(['1', '555', '555', '888', '999', 'foot'])
})

test('where all has failed, one retry asks for all of it, and the arrow leads back', async ({ app, page }) => {
  // The pattern matches every path that isn't empty, so nothing loads until `mend` is called.
  const mend = await app.drop(/./)
  for (const home of ['/pages/legalaffairs/legalaffairs_index', '/pages/recruitment/jobhunt/index']) {
    await app.open(home)
    // Several lists fail on a home screen, yet only one retry may be in sight.
    await expect(page.getByText('点击重试').filter({ visible: true })).toHaveCount(1)
  }
  await app.open(`${directory}?pagetype=market&category_id=1`)
  await expect(page.getByLabel('返回')).toBeVisible()
  mend()
  await page.getByText('点击重试').first().click()
  await app.sees('线上调解让小额纠纷更快了结')
  // This text belongs to the menu, not to the list, so a single tap on the retry has to bring back
  // both.
  await app.sees('我的')
})

test('the centre\'s register button leads a guest to the registration', async ({ app }) => {
  await app.open('/pages/legalaffairs/legalaffairs_my')
  await app.tap('注册入驻')
  await app.isOn('/pages/loginAndRegister/Distribucion_Registro?pagename=legal&tourl=/pages/legalaffairs/legalaffairs_my')
})
