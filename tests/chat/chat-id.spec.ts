/*
 * Changes a member's chat ID behind a phone code, then checks that a second change is turned away.
 * Wrong input has to leave the user on the step it belongs to.
 */
import { expect, test } from '../app'

const profile = '/pages/quotientgroup/businessgroup_editmydata'

test('the chat ID is changed after the phone check, and not a second time', async ({ app, page }) => {
  const chatId = `tea_${app.phone}`
  await app.open(profile, { member: true })
  await app.tap('商微号')
  await page.getByRole('button', { name: '修改商微号' }).click()
  const release = await app.hold('user/verifySend')
  await app.tap('获取验证码')
  // The second tap comes while the first request is held, and must not send another code.
  await app.tap('获取验证码')
  release()
  await app.sees(/\d+秒后重新获取/)
  expect(app.sent('user/verifySend')).toEqual([expect.objectContaining({ accounts: app.phone, type: 'edit_mobile' })])

  // Picks a code that is sure to differ from the right one.
  await app.type('验证码', app.sms === '0000' ? '1111' : '0000')
  await app.tap('确定')
  await app.sees('验证码错误')
  await app.seesNo('设置商微号')
  await app.type('验证码', app.sms)
  await app.tap('确定')
  const field = page.getByRole('alertdialog').getByRole('textbox')
  await field.fill('short')
  await app.tap('确定')
  await app.hasSent('user/updateuserinfo', { account: 'short' })
  await app.quiet()
  await expect(field).toHaveValue('short')
  await field.fill(chatId)
  // The change is made although its reply is lost, so the profile must show the new ID.
  await app.loseReply('user/updateuserinfo', { once: true })
  await app.tap('确定')
  await app.isOn(profile)
  await app.sees(chatId)

  await app.tap('商微号')
  await app.sees(`商微号：${chatId}`)
  await page.getByRole('button', { name: '修改商微号' }).click()
  await expect(app.find('商微号一年只能修改一次')).toBeVisible()
  await app.isOn('/pages/quotientgroup/businessgroup_signatureslight')
})
