/*
 * Takes members through registering a company or joining an existing one, from the sign-in to the
 * screen they first wanted. The helpers fill in either person, the operator or the legal person,
 * whose fields differ by label but whose buttons are told apart by position. A code goes from
 * `askCode` into the form, where typing it starts the check.
 */
import { type App, expect, newPhone, test } from '../app'

const create = '/pages/loginAndRegister/createenterprise'
/** The screen that the member wanted, with an "&" of its own. */
const wanted = '/pages/group/user/PrivacyAgreement?pageid=202&from=company'
/**
 * Just the "&" is encoded, giving `?pageid=202%26from=company`. Left bare, it would make `from` a
 * parameter of the sign-in page and cut the wanted address short.
 */
const tourl = `tourl=${wanted.replace('&', '%26')}`
const apply = 'shop/index/apply'

const codeButtons = (app: App) => app.page.locator('.screen:not(.covered) .sms-button')

/** Has a code sent to a person's number, and gives it. */
async function askCode(app: App, person: '经办人' | '法人', phone = newPhone()) {
  await app.type(`${person}手机号`, phone)
  // Cleared before the click, so the poll waits for the new code and can't return one from an
  // earlier request.
  app.sms = ''
  await codeButtons(app).nth(person === '法人' ? 1 : 0).click()
  await expect.poll(() => app.sms).not.toBe('')
  return app.sms
}

async function fillPerson(app: App, person: '经办人' | '法人') {
  await app.type(`${person}姓名`, person === '法人' ? '沈国栋' : '方小禾')
  await app.type(`${person}身份证号`, '33010619900307421X')
  for (const side of ['人像面', '国徽面']) {
    // Both persons have upload buttons of the same name, so the legal person's is the second. A
    // form with the operator alone still works, as his index is 0.
    const box = app.page.getByRole('button', { name: `点击上传身份证${side}` }).nth(person === '法人' ? 1 : 0)
    await app.pick(box)
    await expect(box.locator('img')).toBeVisible()
  }
}

test('a company registers with both codes checked', async ({ app, page }) => {
  test.slow()
  // Nine fixed characters and the last nine digits of an 11-digit phone make the 18 of a credit
  // code, tied to this member.
  const company_number = `91330106M${app.phone.slice(2)}`
  await app.open(`/pages/loginAndRegister/login?${tourl}`)
  await app.tap('企业版')
  await app.signIn()
  await app.tap('保存现有资料')
  await app.sees('公司名称不能为空！')

  await fillPerson(app, '经办人')
  await app.type('经办人手机号验证码', await askCode(app, '经办人'))
  await expect(codeButtons(app)).toHaveText(['已通过', '获取验证码'])
  await expect(page.getByPlaceholder('请输入经办人手机号')).toBeDisabled()

  await app.type('公司名称', '杭州青禾文化有限公司')
  await app.type('统一社会信用代码', company_number)
  await app.pick('点击上传营业执照')
  await fillPerson(app, '法人')
  const code = await askCode(app, '法人')
  // A wrong code is refused as soon as it is typed, and the submission stays blocked until the
  // right one replaces it.
  await app.type('法人手机号验证码', '0000')
  await app.sees('验证码错误')
  await app.tap('提交')
  await app.sees('法人验证码未通过！')
  await app.type('法人手机号验证码', code)
  await expect(codeButtons(app)).toHaveText(['已通过', '已通过'])
  await app.tap('提交')
  await app.sees('请阅读并同意《企业协议》')

  await page.getByRole('checkbox').check()
  const release = await app.hold(apply)
  await app.doubleTap('提交')
  release()
  await app.isOn(wanted)
  expect(app.sent(apply)).toMatchObject([{ company_number, idcard_name: '沈国栋', logo: '', is_draft: '0' }])

  await app.open(create)
  await expect(page.getByPlaceholder('请输入公司名称')).toHaveValue('杭州青禾文化有限公司')
  // Two sides of two identity cards and the licence make five pictures.
  await expect(page.locator('.picture-slot img')).toHaveCount(5)
})

test('an operator joins an enterprise, and the wanted screen is handed on whole', async ({ app, page }) => {
  await app.open(`${create}?${tourl}`, { member: true })
  await app.tap('加入已有企业')
  await app.type('公司名称', '广州岭南茶业有限公司')
  await app.type('统一社会信用代码', '91440101MA9W3H6P2X')
  await app.tap('下一步')
  await app.sees('没有找到该企业')
  await app.type('统一社会信用代码', '91440101MA9W3H6P2K')
  await app.tap('下一步')

  await app.sees('《经办人协议》')
  await fillPerson(app, '经办人')
  const code = await askCode(app, '经办人')
  await page.getByRole('checkbox').check()
  await app.tap('提交')
  await app.sees('经办人手机号未通过验证！')
  await app.type('经办人手机号验证码', code)
  await app.sees('已通过')
  await app.tap('提交')
  await app.isOn(wanted)
  expect(app.sent(apply)).toMatchObject([{ operator_name: '方小禾', idcard_mobile: '', is_draft: '0' }])
  expect(app.sent(apply)[0]).not.toHaveProperty('company_name')
})

test('both persons share one countdown, and a number changed during its check has not passed', async ({ app, page }) => {
  await app.open(create, { member: true })
  const code = await askCode(app, '经办人')
  await app.type('法人手机号', newPhone())
  // Clicked directly, since `askCode` would wait for a message that must not come while the
  // operator's countdown runs.
  await codeButtons(app).last().click()
  await expect(codeButtons(app)).toHaveText([/秒后重新获取/, '获取验证码'])
  expect(app.sent('user/verifysend')).toHaveLength(1)

  // The check is answered after the number has changed. That reply belongs to the old number, so
  // it may neither mark the new one as passed nor lock its field.
  const release = await app.hold('user/smscheckmobile')
  await app.type('经办人手机号验证码', code)
  await app.type('经办人手机号', newPhone())
  release()
  await expect(codeButtons(app)).toHaveText(['获取验证码', '获取验证码'])
  await expect(page.getByPlaceholder('请输入经办人手机号')).toBeEnabled()
})

test('a saved mobile that comes back as a number can be checked', async ({ app }) => {
  // A number has no string methods and isn't equal to the typed text, yet the request must carry
  // the phone as a string.
  await app.answer('shop/index/info', { idcard_mobile: Number(app.phone) })
  await app.open('/pages/loginAndRegister/joinenterprise', { member: true })
  await app.tap('获取验证码')
  await app.hasSent('user/verifysend', { accounts: app.phone, type: 'legal_mobile' })
})
