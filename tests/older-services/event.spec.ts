/*
 * Walks through the invitation as a guest: swipes from page to page to the sign-up form, fills it
 * in wrongly and then rightly, and reads the confirmation in a web view. The second test covers a
 * page taller than the screen and a region list that fails to load. Both work on the pager cell in
 * sight, since the cells of other pages stay in the document.
 */
import { type App, expect, test } from '../app'
import { swipe } from '../controls/paging'

const invitation = '/pages/KRdelicate/signup_registration'
/**
 * Cells out of view are inert. While a page turns, the assertions retry until the cell that is
 * left holds the expected text.
 */
const pageInSight = ({ page }: App) => page.locator('.pager-cell:not([inert])')

test('a guest reads the invitation to its end, and signs up with a wrong and a right identity number', async ({ app }) => {
  await app.open(invitation)
  await app.tap('音乐')
  await expect(app.find('音乐')).toHaveAttribute('aria-pressed', 'true')
  const pages = ['一年将尽', '开幕致辞', '苏晚晴', '会务与志愿者', '会议用茶', '独家冠名', '18:30 三楼观澜厅', '阅江路', '广州东站']
  for (const text of [...pages, '请选择参荟身份']) {
    await swipe(app, 'up')
    await expect(pageInSight(app)).toContainText(text)
    await expect(pageInSight(app)).toBeInViewport({ ratio: 0.99 })
  }

  await app.tap('提交')
  await app.sees('姓名不能为空！')
  await app.type('姓名', '<林>')
  await app.type('手机号', app.phone)
  await app.type('公司', '云岭 & 青禾')
  await app.type('职务', '经理')
  await app.type('身份证号', '44010619900101123')
  await app.tap('提交')
  await app.sees('请输入正确的身份证号码！')
  // Eighteen characters get past the check that stopped seventeen, so the form now goes on to
  // complain about the missing city. The wrong last character is left for the service to refuse.
  await app.type('身份证号', '44010619900101123?')
  await app.tap('提交')
  await app.sees('省份城市不能为空！')
  // Every refusal so far came from the form itself, without a call.
  expect(app.sent('invite/apply')).toEqual([])

  await app.tap('请选择')
  await app.tap('确定')
  await app.sees('北京市 | 北京市')
  await app.tap('提交')
  await app.sees('身份证号码格式有误')
  await app.hasSent('invite/apply', { type: '1' })

  await app.type('身份证号', '44010619900101123X')
  await app.tap('媒体')
  await app.doubleTap('提交')
  await app.isOn('/pages/webview/index')
  await expect(app.page.frameLocator('iframe').getByText('<林>，您已登记为媒体')).toBeVisible()
  // One call was the refused attempt, the other the double tap, whose second tap must not register
  // the guest twice.
  expect(app.sent('invite/apply')).toHaveLength(2)
  await app.hasSent('invite/apply', { company: '云岭 & 青禾', email: '', province: '北京市', city: '北京市', type: '3' })
  await app.back()
  await expect(app.find('姓名').and(app.page.locator('input'))).toHaveValue('')
  await expect(app.find('音乐')).toHaveAttribute('aria-pressed', 'false')
})

test('a page that is too long scrolls before it turns, and regions that failed are asked again', async ({ app }) => {
  // Twenty-four paragraphs make the foreword taller than the screen, so the first swipe only
  // scrolls to its end and the second one turns the page.
  await app.answer('invite', { foreword: { data: Array.from({ length: 24 }, (_, at) => `第${at + 1}段`) }, book: {} })
  const mend = await app.drop('invite/region')
  await app.open(invitation)
  await expect(app.find('第24段')).not.toBeInViewport()
  await swipe(app, 'up')
  await expect(app.find('第24段')).toBeInViewport()
  await swipe(app, 'up')
  await expect(pageInSight(app)).toContainText('请选择参荟身份')

  await app.tap('请选择')
  await app.sees('加载失败')
  mend()
  await app.tap(/重试|重新加载/)
  await app.sees('河北省')
})
