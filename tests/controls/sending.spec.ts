/** What a tap sends: only what was meant, once, and nothing that was written gets lost on the way. */
import { expect, test } from '../app'

const member = '13800138000'

test.describe('on a small phone a double tap', () => {
  test.use({ viewport: { width: 320, height: 568 } })

  for (const pause of [160, 300]) {
    test(`after ${pause} ms chooses a bank card and withdraws nothing`, async ({ app }) => {
      await app.open('/pages/group/user/withdraw', { member })
      await app.type('提现金额', '1')
      await app.tap('到账银行卡')
      await app.sees('使用新卡提现')
      await app.quiet()
      // The first tap closes the choice of cards, so the second lands on whatever lies beneath. As
      // the amount is already filled in, a stray tap on the form's button could send the
      // withdrawal.
      await app.doubleTap('中国工商银行（尾号 2468）', pause)
      await app.seesNo('使用新卡提现')
      expect(app.sent('wallet/cash/Create')).toEqual([])
    })

    test(`after ${pause} ms opens one screen from the home's bottom menu`, async ({ app }) => {
      await app.open('/pages/home/index', { member })
      await app.quiet()
      await app.doubleTap('我的', pause)
      await app.isOn('/pages/group/user/index')
      // A single step back has to reach the home screen. Had the double tap opened two screens,
      // one would still be in the way.
      await app.back()
      await app.isOn('/pages/home/index')
    })
  }
})

test('the Enter key pressed twice exchanges points once', async ({ app }) => {
  // Takes none of the points, which have to last for a second one.
  await app.answer('userbalance/change', null)
  await app.open('/pages/group/user/exchangebalance', { member })
  await app.type('使用积分', '100')
  await app.page.getByLabel('使用积分').press('Enter')
  // Waits for the success first, so the second Enter meets a finished exchange, not one that is
  // still under way.
  await app.sees(/成功/)
  await app.page.keyboard.press('Enter')
  await app.quiet()
  expect(app.sent('userbalance/change')).toHaveLength(1)
})

test('a form rests while it is sent, and who has left hears how that ended', async ({ app }) => {
  const save = 'user/updateuserinfo'
  await app.open('/pages/quotientgroup/businessgroup_signature', { member: true })
  const field = app.page.getByPlaceholder('请输入个性签名')
  await field.fill('喝茶去')
  // Keeps the reply back until `release` is called, which gives time to look at the form while it
  // is being sent.
  const release = await app.hold(save)
  await app.tap('确定')
  await app.hasSent(save, { sign: '喝茶去' })
  await expect(field).not.toBeFocused()
  // The click is meant to fail: Playwright reports that another element takes the pointer. The
  // short timeout keeps it from trying for long.
  await expect(field.click({ timeout: 500 })).rejects.toThrow('intercepts pointer events')
  // Leaves before the reply is released, so the message about the success has to appear on another
  // screen.
  await app.tap('返回')
  release()
  await app.sees(/成功/)
})

test('feedback without a reply is sent again only on the member\'s word', async ({ app }) => {
  const path = 'feedback/index'
  await app.open('/pages/group/user/opinionfeedback', { member: true })
  await app.page.locator('textarea').fill('字太小')
  // Only the first reply is lost; the one that the member confirms below gets an answer.
  await app.loseReply(path, { once: true })
  await app.tap('提交反馈')
  await app.sees('结果未知')
  await app.quiet()
  await app.tap('提交反馈')
  await app.sees('上一次可能已经成功，仍要再次提交吗？')
  await app.tap('取消')
  // The attempt without a reply counts as sent. Cancelling adds none, and only 再次提交 brings the
  // number to two.
  expect(app.sent(path)).toHaveLength(1)
  await app.tap('提交反馈')
  await app.tap('再次提交')
  await expect.poll(() => app.sent(path)).toHaveLength(2)
  await app.sees(/提交成功|操作成功/)
})

test('a text that the server finds too long says so, and stays', async ({ app }) => {
  // The character takes three bytes in UTF-8, so this makes 7,500 bytes.
  const question = '茶'.repeat(2500)
  await app.open('/pages/brain/IndustryConsulting/ini', { member })
  const field = app.page.locator('.message-field')
  await field.fill(question)
  await field.press('Enter')
  await app.sees('文字太长，无法发送')
  await expect(field).toHaveValue(question)
})
