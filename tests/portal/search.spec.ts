/*
 * Exercises the search screen, which learns from its requestApi parameter what to ask. Depending
 * on that value it lists results, shows a menu or hands the words to a web site, and a path that
 * brings a field of its own isn't called. Single requests are held or refused to set the timing,
 * and the recorded ones show which words and pages were asked for.
 */
import { type App, expect, test } from '../app'

const screen = '/pages/announcementPage/searchTransfer'
const field = '输入关键字进行搜索'
const knowledge = 'gethomeinfo/searchknowledgelist'

async function search(app: App, words: string) {
  await app.type(field, words)
  await app.page.keyboard.press('Enter')
}

test('a slow reply to an older search is dropped', async ({ app }) => {
  await app.open(`${screen}?title=知识&requestApi=${knowledge}`)
  await app.sees('试用期最长可以约定多久')
  // With once, the hold catches the search for 发票 alone, so the later one for 合同 is answered
  // first.
  const release = await app.hold(knowledge, { once: true })
  await search(app, '发票')
  await app.hasSent(knowledge, { keywords: '发票', page: '1' })
  await search(app, '合同')
  await app.seesNo('试用期最长可以约定多久')
  await release()
  // Gives the late reply time to be handled; without this wait the check below could pass before
  // the old results had a chance to show.
  await app.quiet()
  await expect(app.page.locator('.picture-row b')).toHaveText([/采购合同/, /劳动合同/])

  await search(app, 'A&B #1 50%')
  await app.hasSent(knowledge, { keywords: 'A&B #1 50%' })
  await app.sees('暂无相关内容')
  await app.tap('取消')
  await app.sees('试用期最长可以约定多久')
})

test('further pages belong to the words searched, and a failed search keeps the list', async ({ app, page }) => {
  const news = 'gethomeinfo/searchnewlist'
  await app.open(`${screen}?requestApi=${news}`)
  await expect(page.locator('.picture-row').first()).toContainText('Veldra')
  await app.type(field, '成都')
  await page.locator('.list-end').scrollIntoViewIfNeeded()
  await app.sees('电子合同服务向全体会员开放')
  // 成都 stands in the field but hasn't been submitted, so page 2 still belongs to the empty search.
  expect(app.sent(news)[1]).toMatchObject({ keywords: '', page: '2' })

  await app.quiet()
  await app.refuse(news, { once: true })
  await search(app, '成都')
  await app.sees('服务繁忙')
  await app.sees('电子合同服务向全体会员开放')
  await app.tap('服务繁忙，点击重试')
  await expect(page.locator('.picture-row b')).toHaveText([/成都分会/])
})

test('the app centre, from a link that is encoded twice, leads to the videos and into the feed', async ({ app, page }) => {
  // %252F decodes to %2F, and that to a slash, so the path asked for is gethomeinfo/appcentermenu.
  await app.open(`${screen}?title=应用中心&requestApi=gethomeinfo%252Fappcentermenu`)
  await app.sees('商务社交')
  await expect(page).toHaveTitle('应用中心')
  await expect(page.getByRole('search')).toHaveCount(0)
  await app.tap('搜视频')
  await app.tap('凤凰山的头春单丛开采了')
  await app.isOn('/pages/KRvideo/videoHome/videoHome?uid=10001&tid=102&cutTagsId=2&index=1')
  await app.sees('清晨五点上山')
  expect(app.sent('gethomeinfo/appcentermenu')).toHaveLength(1)
})

test('a link can\'t have the app call any path in the member\'s name', async ({ app }) => {
  await app.open(`${screen}?title=领取&requestApi=${encodeURIComponent('userbankaccount/delete&id=1')}`, { member: true })
  await search(app, '红包')
  await app.quiet()
  expect(app.sent('userbankaccount/delete')).toEqual([])
})

test('a web site is searched on its own page', async ({ app }) => {
  await app.page.route('https://site.test/**', route => route.fulfill({ contentType: 'text/html', body: '' }))
  await app.open(`${screen}?requestApi=${encodeURIComponent('https://site.test/find?a=1&b=2')}`)
  await search(app, 'A&B #1 50%')
  await app.isOn('/pages/webview/index')
  const address = new URL(await app.page.locator('iframe').getAttribute('src') ?? '')
  // The words join the query that the address already has, and survive the encoding whole.
  expect(Object.fromEntries(address.searchParams)).toEqual({ a: '1', b: '2', keywords: 'A&B #1 50%' })
  expect(app.sent(/group\/api.*site\.test/)).toEqual([])
})
