/*
 * Walks through both sides of the recruitment area: a seeker with jobs, an employer with talents,
 * a guest who signs in, and the choice of a membership plan. Screens are stacked and covered ones
 * stay in the page, so the helpers look at the uncovered screen alone. Within a test the steps
 * share the member's favourites, so what is kept early is counted, opened and dropped later.
 * Refused and held requests are set up just before the tap that causes them.
 */
import { type App, expect, test } from '../app'

const seeker = '/pages/recruitment/jobhunt'
const employer = '/pages/recruitment/recruit'
const service = 'shared/boss/api.php?s='

/**
 * A screen left beneath another is marked covered; without this filter, its tabs and cards would
 * be matched as well.
 */
const shown = (app: App) => app.page.locator('.screen:not(.covered)')
const cards = (app: App) => shown(app).getByRole('article').filter({ visible: true })
const chat = (app: App) => shown(app).frameLocator('iframe').locator('body')

async function search(app: App, words: string) {
  await app.type('学习顾问', words)
  await app.page.keyboard.press('Enter')
}

test('a job is found, kept, talked about and dropped', async ({ app }) => {
  test.slow()
  await app.open(`${seeker}/index`, { member: true })
  // Plus, ampersand, percent and hash each mean something in a query string, so a word sent
  // without encoding would arrive changed.
  await search(app, 'C++ & 100%#')
  await app.hasSent('shop/goods/list', { keyword: 'C++ & 100%#', page: '1' })
  await app.sees('暂无职位')
  await app.back()
  await app.isOn(`${seeker}/index`)
  await search(app, '茶艺师')
  await app.isOn(`${seeker}/list/index`)
  await cards(app).filter({ hasText: '静怡茶业' }).click()
  await app.isOn(`${seeker}/list/jobDetail`)

  await app.refuse('usergoodsfavor/cancel', { once: true })
  await app.tap('收藏')
  await app.sees('服务繁忙')
  // Holding the reply keeps the first tap's request under way while the second tap lands, which
  // must not send another: a second toggle would undo the first.
  const release = await app.hold('usergoodsfavor/cancel')
  await app.doubleTap('收藏')
  release()
  await app.sees('已收藏')
  // The refused request and one from the double tap.
  expect(app.sent('usergoodsfavor/cancel')).toHaveLength(2)

  await app.tap('立即沟通')
  await expect(chat(app)).toContainText(/正在与.*静怡茶业.*关于职位：茶艺师/)
  await app.tap('我的')
  await app.sees(/^1\s*收藏$/)
  await app.tap('我的收藏')
  await app.isOn(`${seeker}/user/collect/index`)

  // Dropped on the job's own screen, it is gone from the list too.
  await cards(app).click()
  await app.tap('已收藏')
  await expect(app.find('已收藏')).toBeHidden()
  // Set before going back, because it is the return to the list that makes it load again.
  await app.refuse('usergoodsfavor/index', { once: true })
  await app.back()
  await app.sees('服务繁忙，点击重试')
  await expect(cards(app), 'its "取消" would keep it again').toHaveCount(0)
  await app.tap('服务繁忙，点击重试')
  await app.sees('暂无信息')

  // The same call keeps and drops. The job was dropped above, so this one keeps it again and gives
  // the list an entry to remove.
  await app.call(`${service}usergoodsfavor/cancel`, { id: 8 })
  await app.open(`${seeker}/user/collect/index`)
  await app.tap('取消')
  await app.sees('确定要取消收藏这个简历吗？')
  await app.tap('确定')
  await app.sees('暂无信息')
  expect(await app.call(`${service}usergoodsfavor/isFavor`, { id: 8 })).toBe(0)
})

test('an expected position narrows the jobs, a search finds all', async ({ app }) => {
  await app.open(`${seeker}/list/index`, { member: '13800138000' })
  await expect(cards(app)).toHaveCount(10)
  // Leaves out the tabs that aren't an expected position: those with 全部, and the one that reads
  // exactly 职位.
  const positions = shown(app).getByRole('tab').filter({ hasNotText: /全部|^职位$/ })
  const position = await positions.first().innerText()
  await positions.first().click()
  // Waits for fewer than the ten cards of the full page, so that the check below doesn't look at
  // the old list.
  await expect.poll(() => cards(app).count()).toBeLessThan(10)
  await expect(cards(app).filter({ hasNotText: position })).toHaveCount(0)
  await cards(app).first().click()
  await app.back()
  // Coming back from a job must not reset the chosen tab.
  await expect(positions.first()).toHaveAttribute('aria-selected', 'true')

  await app.open(`${seeker}/list/index?keyword=茶艺师`)
  await expect(cards(app)).toContainText(['静怡茶业'])
})

test('talents come by tab; one is kept, written to and dropped', async ({ app }) => {
  test.slow()
  const member = '13800138001'
  await app.open(`${employer}/list/index`, { member })
  await expect(cards(app)).toHaveCount(10)
  // Bringing the last card into view loads the next page, and ten cards become twenty.
  await cards(app).last().scrollIntoViewIfNeeded()
  await expect(cards(app)).toHaveCount(20)

  const tab = shown(app).getByRole('tab', { name: '产品经理' })
  await tab.click()
  await expect.poll(() => cards(app).count()).toBeLessThan(10)
  await cards(app).first().click()
  await expect(shown(app)).toContainText(/求职期望.*产品经理/)
  await app.back()
  await expect(tab).toHaveAttribute('aria-selected', 'true')
  await expect.poll(() => cards(app).count()).toBeLessThan(10)

  await app.open(`${employer}/index`, { member: true })
  await search(app, '林浩然')
  await app.isOn(`${employer}/list/index`)
  await cards(app).first().click()
  await app.tap('收藏')
  await app.sees('已收藏')
  await app.tap('去沟通')
  await app.isOn(`${employer}/message/index`)
  await expect(chat(app)).toContainText('正在与 林浩然 沟通')

  await app.open(`${employer}/user/index`)
  await app.tap('招聘数据')
  await app.sees('暂未开通')
  await shown(app).getByRole('button', { name: /^1\s*收藏简历/ }).click()
  await app.isOn(`${employer}/user/collect/index`)
  await cards(app).click()
  await app.sees('已收藏')
  await app.back()
  await app.isOn(`${employer}/user/collect/index`)
  await app.refuse('shop/resumefavor/favor', { once: true })
  // The first round meets the refusal, so the entry stays and can be dropped in the second, which
  // leaves the list empty.
  for (const outcome of ['服务繁忙', '暂无信息']) {
    await app.tap('取消')
    await app.tap('确定')
    await app.sees(outcome)
  }
})

test('a guest looks around, signs in, sets the job status and takes the other role', async ({ app }) => {
  test.slow()
  await app.open(`${employer}/list/resumeDetail?id=1`)
  await app.sees('请登录')
  await app.open(`${seeker}/user/index`)
  await app.sees('登录')
  // Neither screen may ask the recruitment service for anything while nobody is signed in.
  expect(app.sent(/boss\/api/)).toEqual([])

  // Only this one block of the home page fails; the jobs must appear regardless, and the retry
  // brings the block back.
  await app.refuse('bankuai/index', { once: true })
  await app.tap('首页')
  await expect(cards(app)).toHaveCount(10)
  await app.tap(/重新加载|点击重试/)
  await app.sees('去看看')
  await app.tap('注册入驻')
  await app.signIn('13800138004')
  await app.isOn(`${seeker}/user/index`)

  await app.open(`${seeker}/user/index`, { member: true })
  await app.sees('离职-随时到岗')
  await shown(app).getByRole('button', { name: '求职意向' }).click()
  await app.tap('在职-月内到岗')
  await app.tap('确定')
  await expect(shown(app).getByRole('button', { name: '求职意向' })).toContainText('在职-月内到岗')
  await app.tap('切换身份')
  // This member has no company yet, so the employer role starts with creating its card.
  await app.isOn(`${employer}/user/company/createCard`)
})

test('the chosen plan of the membership is handed to the payment', async ({ app }) => {
  await app.open(`${seeker}/user/resume/throughvip`)
  await shown(app).getByRole('radio', { name: /^年卡/ }).click()
  await app.tap('立即开通')
  // The plan travels in the address: the yearly card goes out as setmenu=5 and is ticked again on
  // the payment screen.
  await app.isOn(`${seeker}/user/resume/payment?setmenu=5`)
  await expect(shown(app).getByRole('radio', { name: /^年卡/ })).toBeChecked()
})
