/*
 * Cashes out members' balances through two different forms and checks what reaches the backend,
 * not just what the screen says. Most money tests first earn one yuan by a direct call, then open
 * a screen, pick or add a card and submit. Replies are held or dropped to bring about double
 * presses, late answers and unknown outcomes, and the list of sent requests then shows how often
 * and with what content each path was called. A hold or drop has to be in place before the tap
 * whose request it concerns.
 */
import { type App, expect, test } from '../app'

const user = '/pages/group/user'
const service = 'shared/group/api.php?s='
const person = { 真实姓名: '王小明', 身份证号: '44010619900101123X', 预留手机号: '13712345678' }

/** A new member's welcome points make one yuan. */
const earnOneYuan = (app: App) => app.call(`${service}userbalance/change`, { integral: '100' })

/**
 * Types one field after the other, in the order in which the object lists them. A field left out
 * stays untouched, which the second test uses to be refused for a missing bank.
 */
async function fill(app: App, fields: Record<string, string>) {
  for (const [label, text] of Object.entries(fields)) await app.type(label, text)
}

/** Presses "提交" twice before the reply, and once more after it while the screen is still there. */
async function submitThrice(app: App, path: string, success: string) {
  // Earlier requests to the same path are left out of the count. For the second card one save has
  // already been sent, so only the entries from index 1 on are examined.
  const before = app.sent(path).length
  const button = await app.find('提交').elementHandle()
  // Clicks the element found at the start, directly in the page. An ordinary click would wait
  // until the button is ready, and a new lookup could find the button of another screen once this
  // one has gone.
  const press = () => button!.evaluate((element: HTMLElement) => element.click())
  const release = await app.hold(path)
  await press()
  await press()
  release()
  await app.sees(success)
  await press()
  // Waiting until the button has gone gives a request from the third press time to appear before
  // the count is taken.
  await button!.waitForElementState('hidden')
  expect(app.sent(path).slice(before)).toHaveLength(1)
}

test('identity checked, cards added, a withdrawal made to the picked one and found in the records', async ({ app }) => {
  test.slow()
  await earnOneYuan(app)
  await app.open(`${user}/balance/bill`, { member: true })
  await app.tap('提券')
  await app.tap('发送验证码')
  await app.sees(/\d+秒后重新获取/)
  await app.type('验证码', '0000')
  await app.tap('提交')
  await app.sees('验证码错误')
  // Read only after the countdown has shown that a code was asked for; before that there would be
  // nothing to type.
  await app.type('验证码', app.sms)
  await app.tap('提交')
  await app.sees('请先绑定到账银行卡')

  // Two cards are added and the first is picked afterwards, so the record at the end proves that
  // the choice counts and not the order of adding.
  for (const [bank, number] of [['招商银行', '6225880200001111'], ['中国银行', '6216610200002222']] as const) {
    await app.tap('到账银行卡')
    await app.tap('使用新卡提现')
    await fill(app, { ...person, 开户银行: bank, 银行卡号: number })
    await submitThrice(app, 'userbankaccount/save', '添加成功')
    await app.hasSent('userbankaccount/save', { real_name: '王小明', id_card: person.身份证号, bank_mobile: person.预留手机号, is_default: 1 })
    await app.sees(`${bank}（尾号 ${number.slice(-4)}）`)
  }

  await app.tap('到账银行卡')
  await app.tap('招商银行（尾号 1111）')
  // One yuan was earned: 2 is more than the balance and is refused, 1 uses it up exactly.
  await app.type('提现金额', '2')
  await app.tap('提交')
  await app.sees('提现金额不能大于当前余额')
  await app.type('提现金额', '1')
  await submitThrice(app, 'wallet/cash/Create', '提现申请已提交')
  await app.isOn(`${user}/balance/bill`)

  await app.tap('提券记录')
  await app.sees('提现金额:1.00')
  await app.tap('已打款')
  await app.sees('没有数据或者返回重试')
  await app.tap('未打款')
  await app.tap('提现金额:1.00')
  await app.sees('招商银行（尾号 1111）')

  await app.open(`${user}/balance/bill`)
  // The list fixes both number and order: two entries, the withdrawal of ￥1.00 that leaves ￥0.00
  // above the ￥1.00 earned.
  await expect(app.page.getByRole('article')).toHaveText([/余额提现-￥1\.00.*剩余消费券：￥0\.00/, /\+￥1\.00/])
  await app.tap('提券')
  // The identity was checked at the start, so the same button now leads straight to the withdrawal
  // form.
  await app.isOn(`${user}/withdraw`)
})

test('the whole balance is cashed out to a card of a listed bank', async ({ app }) => {
  test.slow()
  await earnOneYuan(app)
  await app.open(`${user}/index`, { member: true })
  await app.tap('余额提现')
  await app.sees('当前零钱余额1.00元，')
  await app.tap('提交')
  await app.sees('提现金额不能小于或等于0')
  expect(app.sent('wallet/cash/create')).toEqual([])

  await app.tap('到账银行卡')
  await app.tap('使用新卡提现')
  await app.isOn('/pages/top/user/addbankcard')
  await fill(app, { ...person, 银行卡号: '6228480200003333', 银行分行: '天河支行' })
  await app.tap('提交')
  await app.sees('请选择开户银行')
  await app.quiet()
  await app.tap('开户银行*')
  await app.tap('中国农业银行')
  await app.tap('确定')
  await submitThrice(app, 'userbankaccount/save', '添加成功')
  // This form sends the card under other names than the one in the first test: account_name and
  // card_sn in place of real_name and id_card, and the picked bank as a code in place of its name.
  await app.hasSent('userbankaccount/save', {
    account_name: '王小明',
    card_sn: person.身份证号,
    bank_code: 'ABC',
    bank_branch: '天河支行',
    mobile: person.预留手机号,
    is_default: 1,
  })

  await app.tap('到账银行卡')
  await app.tap('中国农业银行（尾号 3333）')
  await app.page.reload()
  await app.sees('中国农业银行（尾号 3333）')
  await app.sees('当前零钱余额1.00元，')
  await app.tap('全部提现')
  await submitThrice(app, 'wallet/cash/create', '提现申请已提交')
  // The button for the whole balance fills in the amount with two decimals, so '1.00' is expected
  // here, while an amount typed by hand goes out as typed.
  await app.hasSent('wallet/cash/create', { money: '1.00', account_id: expect.any(Number), module: 'top' })
  await app.isOn(`${user}/index`)
  expect(await app.call(`${service}user/tokenuserinfo`)).toMatchObject({ balance: '0.00' })
})

test('the second of two quick taps on a card doesn\'t pick its neighbour from the sinking sheet', async ({ app, page }) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' })
  await app.open(`${user}/cashout`, { member: '13800138000' })
  await app.tap('到账银行卡')
  const card = app.find('中国工商银行（尾号 2468）')
  // A trial click waits until the card stands still and can be reached, but doesn't press it. The
  // box measured next is therefore the card's resting place.
  await card.click({ trial: true })
  const { x, y, height } = (await card.boundingBox())!
  // The sheet is kept where it has sunk by one row.
  await page.addStyleTag({ content: `.bottom-sheet-leave-active { transition-duration: 3s }
    .bottom-sheet-leave-active > section { transform: translateY(52px) !important; transition: none !important }` })
  // Both taps hit the spot measured beforehand. By the second one the sheet has moved down 52
  // pixels, so the row that was above the card lies under the finger; the slow transition keeps
  // the leaving sheet there long enough.
  await page.touchscreen.tap(x + 10, y + height / 2)
  await expect(page.locator('.bottom-sheet-leave-active')).toBeVisible()
  await page.touchscreen.tap(x + 10, y + height / 2)
  await app.seesNo('选择到账银行')
  await app.sees('中国工商银行（尾号 2468）')
})

for (const screen of ['balance/bill', 'cashback']) {
  test(`a late answer to "提券" on ${screen} opens nothing once the member has gone on`, async ({ app }) => {
    await app.open(`${user}/${screen}`, { member: true })
    const release = await app.hold('wallet/cash/CashAuthCheck')
    await app.tap('提券')
    await app.tap('提券记录')
    await app.isOn(`${user}/withdrawrecord`)
    // The listener must exist before the release, or the answer could pass unnoticed and the test
    // would wait in vain.
    const answered = app.page.waitForResponse(/CashAuthCheck/)
    release()
    await answered
    await app.quiet()
    await app.back()
    await app.quiet()
    await app.isOn(`${user}/${screen}`)
    expect(app.sent('wallet/cash/auth')).toEqual([])
  })
}

test('after a withdrawal without a reply the records open, and another goes out only on the member\'s word', async ({ app }) => {
  const [start, create] = ['wallet/cash/CreateInit', 'wallet/cash/Create']
  await earnOneYuan(app)
  // Both cards are saved as the default and the form starts with the second. Seeing the first
  // again after a detour and a reload thus proves that the member's choice was kept.
  for (const [bank_name, account_sn] of [['招商银行', '6225880200001111'], ['中国银行', '6216610200002222']]) {
    const holder = { real_name: '王小明', id_card: person.身份证号, bank_mobile: person.预留手机号 }
    await app.call(`${service}userbankaccount/save`, { ...holder, bank_name, account_sn, is_default: 1 })
  }
  await app.open(`${user}/withdraw`, { member: true })
  await app.sees('中国银行（尾号 2222）')
  await app.tap('到账银行卡')
  await app.tap('招商银行（尾号 1111）')
  await app.tap('去消费')
  await app.isOn(`${user}/consumptionclass`)
  await app.back()
  await app.quiet()
  await app.sees('招商银行（尾号 1111）')

  await app.type('提现金额', '1')
  await app.page.reload()
  await app.sees('招商银行（尾号 1111）')
  await app.drop(create, { once: true })
  const loads = app.sent(start).length
  await app.tap('提交')
  await app.sees('结果未知，请先查看记录')
  await app.isOn(`${user}/withdrawrecord`)
  await app.quiet()
  await app.back()
  // A further CreateInit request shows that the form has loaded anew after the step back. Without
  // this wait the next tap could meet the form as it was before.
  await expect.poll(() => app.sent(start).length).toBeGreaterThan(loads)
  await app.tap('提交')
  await app.sees('上一次可能已经成功，仍要再次提交吗？')
  await app.tap('查看记录')
  await app.isOn(`${user}/withdrawrecord`)
  await app.back()
  // Choosing to look at the records sends nothing: the one request is still the first attempt.
  expect(app.sent(create)).toHaveLength(1)
  await app.tap('提交')
  await app.tap('再次提交')
  await app.sees('请先完成身份验证')
  const { data } = await app.call<{ data: { id: number, card_text: string }[] }>(`${service}userbankaccount/mylist`)
  const picked = data.find(({ card_text }) => card_text.includes('1111'))!
  // Both attempts must carry the same amount and the picked card. Its id is given by the backend,
  // so it is looked up by the last digits, 1111.
  expect(app.sent(create)).toEqual(Array(2).fill(expect.objectContaining({ money: '1', account_id: picked.id })))
})
