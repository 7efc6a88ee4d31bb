/*
 * Follows a member through the company directory, the favourites, the consultant lists and the
 * message screens. The favourites journey runs for two pairs of screens and carries its state from
 * one to the next: what is starred on the home screen and the company page is what the favourites
 * screen must list. Answers are refused or dropped once on the way, to see the screens recover.
 */
import { expect, test } from '../app'
import { tapTwice } from '../taps'

const company = '杭州云栖智能科技有限公司'

for (const [home, favourites] of [
  ['/pages/brain/IndustryConsulting/index', '/pages/brain/Collect/index'],
  ['/pages/AIbrain/brain_discover', '/pages/AIbrain/brain_mycollection'],
]) {
  test(`favourites marked from ${home} lead to a chat, and are removed`, async ({ app, page }) => {
    await app.open(home, { member: true })
    await app.find('广州永青园林工程有限公司').scrollIntoViewIfNeeded()
    await app.sees('广州国盛会计服务有限公司')
    await app.tap('信息技术')
    await app.seesNo('广州静怡茶业有限公司')
    await app.type('输入关键词搜索', '云栖')
    await app.tap('搜索')
    // The trade picked earlier must stay in force, so its cid goes out together with the search
    // word.
    await app.hasSent('shop/index/settlelist', { cid: '1', sub_cid: '', wd: '云栖', type: '1' })

    const star = app.find(`收藏${company}`)
    // The count is read first, so the test holds for any starting number: with 12, a refused tap
    // leaves the star unpressed and the next one gives 13.
    const before = Number(await star.innerText())
    await app.refuse('shop/index/favorite', { once: true })
    await star.click()
    await app.sees('服务繁忙')
    await expect(star).toHaveAttribute('aria-pressed', 'false')
    await star.click()
    await expect(star).toHaveText(String(before + 1))

    await app.tap(company)
    await expect(page.getByRole('heading', { name: company })).toBeVisible()
    await app.tap('技术部')
    await app.seesNo('陈志远-总经办')
    // This marks a person, not the company: 袁丽华 is expected under 个人顾问 after the company has been
    // removed.
    await app.tap('收藏')
    await app.sees('已收藏')

    await app.open(favourites)
    await app.drop('shop/index/favoritememberlist', { once: true })
    await app.tap(`咨询${company}`)
    await app.tap('加载失败，点击重试')
    await app.sees('员工 1')
    await app.tap('袁丽华')
    await app.sees('我是袁丽华的AI助理')
    await app.hasSent('seek/questionmain', { scene: '2', touser_id: '10018' })
    await app.back()
    await app.tap('关闭')
    await app.tap(`${company}的更多操作`)
    await app.tap('取消收藏')
    await app.sees('没有相关数据')
    await app.tap('个人顾问')
    await app.sees('袁丽华')
  })
}

test('consultants are found by trade, in both lists', async ({ app, page }) => {
  await app.open('/pages/brain/IndustryConsulting/index', { member: true })
  await app.tap('个人顾问')
  await app.sees('二十年财务经验')
  await app.tap('全部分类')
  await app.tap('合同审查')
  await app.isOn('/pages/brain/IndustryConsulting/list?cid=12')
  await app.sees('郑浩然-总经办')
  await app.seesNo('苏慧敏-总经办')
  // The address carries just the cid of the trade, yet the tab above it must be selected too.
  await expect(page.getByRole('tab', { name: '企业服务', selected: true })).toBeVisible()

  await app.open('/pages/AIbrain/enterpriselist')
  await app.hasSent('shop/index/settlelist', { cid: '2', sub_cid: '全部' })
  await app.sees('添加员工')
  await app.tap('餐饮食品')
  await app.seesNo('添加员工')
  await app.tap('黄嘉伟-总经办')
  await app.isOn('/pages/AIbrain/chatconsulting')
  await app.sees('我是黄嘉伟的AI助理')
  await app.tap('返回企业')
  await app.isOn('/pages/AIbrain/enterpriselist')
})

test('the message screens: samples that can be removed, and two searches of the business chat', async ({ app, page }) => {
  await app.open('/pages/brain/Mss/index', { member: '13800138000' })
  const row = (await app.find('法务顾问').boundingBox())!
  await page.mouse.move(300, row.y)
  await page.mouse.down()
  // The steps send moves in between, so the page sees a drag to the left and not one jump.
  await page.mouse.move(150, row.y, { steps: 5 })
  await page.mouse.up()
  // The second delete button belongs to 法务顾问, the row that was swiped.
  await page.getByRole('button', { name: '删除' }).nth(1).click()
  await app.sees('删除成功')
  await app.seesNo('法务顾问')
  await app.tap('品牌顾问')
  await app.sees('你好，我是品牌顾问')
  await app.back()
  await app.tap('通知')
  await tapTwice(page.getByLabel('删除通知'))
  await expect(page.getByLabel('删除通知')).toHaveCount(3)

  await app.open('/pages/AIbrain/brainmessagelist')
  await app.tap('输入搜索关键词')
  await app.type('输入搜索关键词', '保修')
  await app.tap('搜索“保修”')
  await expect(page.locator('mark').first()).toHaveText('保修')
  await app.tap('取消')
  await app.tap('通讯录')
  await app.tap('输入搜索关键词')
  await app.type('输入搜索关键词', '查无此人')
  await app.tap('搜索“查无此人”')
  await app.sees('该用户不存在')
  await app.type('输入搜索关键词', '志远')
  await app.tap('搜索“志远”')
  await app.tap('志远')
  // Polled because the route changes some time after the tap, and matched by pattern because the
  // rest of the query does not matter here.
  await expect.poll(app.route).toMatch(/^\/pages\/quotientgroup\/.*user_id=10002/)
})
