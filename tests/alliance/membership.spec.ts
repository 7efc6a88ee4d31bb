/** A member signs in to the alliance, applies, and keeps her company's trades and team. */
import { type App, expect, newPhone, test } from '../app'
import { found, shop } from './own-company'

const alliance = '/pages/alliance'
const centre = `${alliance}/user/company/index`

/** Picks the last trade of the path for the empty row. */
async function pickTrade(app: App, ...path: string[]) {
  await app.tap('请选择')
  // The names go from the top level down, each tap opening the choice for the next. An exact match
  // keeps a name from also finding a longer one that contains it.
  for (const name of path) await app.page.getByRole('dialog').getByRole('button', { name, exact: true }).click()
  await app.tap('确定')
}

test('an application is checked, sent, and edited without losing its own words', async ({ app }) => {
  await app.open(`${alliance}/settle?pid=201`, { member: true })
  await app.tap('立即申请入驻')
  await expect(app.page.locator('form').getByRole('alert'))
    .toHaveText(['公司名称不能为空', '公司城市不能为空', '办公地址不能为空', '项目分类不能为空'])
  // The four messages come from the form alone; nothing may have been sent yet.
  expect(app.sent('shop/index/apply')).toEqual([])

  await app.type('请输入公司名称', '青禾茶社筹备处')
  await app.page.getByRole('button', { name: '公司城市' }).click()
  await app.sees('东城区')
  await app.tap(/^确[定认]$/)
  await app.sees(/北京.*-东城区/)
  await app.type('请输入办公地址', '东四北大街1号')
  await pickTrade(app, '餐饮食品')
  await app.type('自定义分类', '茶点')
  // The bare parent trade is already in the first row, so choosing it again is refused. Its child
  // 连锁餐饮 counts as a different trade and is accepted.
  await pickTrade(app, '餐饮食品')
  await app.sees('选择的分类重复')
  await pickTrade(app, '餐饮食品', '连锁餐饮')
  await app.tap('立即申请入驻')
  await app.sees('申请成功')
  // The first row is the required one and carries the applicant's own words; a row added later is
  // sent as not required.
  const first = { label: '项目分类', required: true, category_id: 1, category_other: '茶点', name: '餐饮食品', showChild: true }
  await app.hasSent('shop/index/apply', { pid: '201', category: [first, { category_id: 12, required: false }] })

  await app.open(`${alliance}/settle`, { member: true })
  await app.tap('删除连锁餐饮')
  await app.type('请输入办公地址', '东四北大街2号')
  await app.tap('修改入驻申请')
  await app.sees('申请成功')
  // Just the address was retyped and one trade removed. Name, district and the words 茶点 must come
  // back from what was saved before, and the single category proves the removal.
  expect(await app.call(shop('index', 'info'))).toMatchObject({
    company_name: '青禾茶社筹备处',
    address: '东四北大街2号',
    county_name: '东城区',
    category: [{ category_id: 1, category_other: '茶点' }],
  })
})

test('a guest who steps back from the sign-in finds the way to it again, and from there to the union', async ({ app }) => {
  await app.open(`${alliance}/settle?pid=201&referrer=10001`)
  await app.isOn('/pages/loginAndRegister/login')
  await app.back()
  // Stepping back must rest on the application, and not send the guest straight to the sign-in
  // again.
  await app.isOn(`${alliance}/settle`)
  await app.tap('立即登录')
  await app.isOn('/pages/loginAndRegister/login')
  await app.signIn('13800138000')
  // The union's id from the first address has to survive both visits to the sign-in.
  await app.isOn(`${alliance}/settle?pid=201`)
  await expect(app.find('公司名称')).toBeVisible()
})

test('a company adds a trade, but saves nothing before its own have come', async ({ app }) => {
  await found(app, '青禾茶社')
  // Holds the member's data back so that the tap comes before it. The way to the company's pages
  // must still open once the data arrives.
  const release = await app.hold('user/tokenuserinfo')
  await app.open(centre, { member: true })
  await app.tap('客户中心')
  release()
  await app.sees('企业类别')
  await app.refuse('shop/index/info', { once: true })
  await app.tap('企业类别')
  await app.sees('服务繁忙')
  // While the company's trades are unknown, a submission could replace them with an empty list, so
  // the button stays disabled until the retry has brought them.
  await expect(app.find('提交')).toBeDisabled()
  await app.tap('服务繁忙，点击重试')
  await app.sees('名茶')

  await pickTrade(app, '信息技术')
  await app.tap('提交')
  await app.isOn(`${alliance}/user/company/company`)
  expect(await app.call(shop('index', 'info'))).toMatchObject({ category: [{ category_other: '单丛' }, { category_id: 2 }] })
})

test('team members are removed, one of them without a reply, and another is invited', async ({ app, context }) => {
  test.slow()
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  const id = await found(app, '青禾茶社')
  // Each further company needs a phone of its own, since a member's number stands for one company
  // here. The first company's id as pid places both in its team.
  const [other, leaving] = await Promise.all(['白露茶园', '松风茶器'].map(name => found(app, name, id, newPhone())))
  await app.open(`${alliance}/user/company/unionlist`, { member: true })
  const mark = app.page.locator('.member', { hasText: '松风茶器' }).getByRole('checkbox')

  await app.tap('删除')
  // The first tap starts the selection, the second asks for the removal, which needs at least one
  // tick.
  await app.tap('删除')
  await app.sees('请勾选需要删除的列表')
  await mark.check()
  await app.doubleTap('取消')
  await app.tap('删除')
  // The tick outlives leaving the selection and starting it again.
  await expect(mark).toBeChecked()

  await app.refuse('shop/index/RemoveTeamMember', { once: true })
  await app.tap('删除')
  await app.tap('确定删除')
  await app.sees('服务繁忙')
  await app.loseReply('shop/index/RemoveTeamMember', { once: true })
  // After the refusal the question is still open, so it can be confirmed again without a new
  // selection. This time the reply is lost, and the removal must count as done all the same.
  await app.tap('确定删除')
  await app.sees('操作成功')
  await app.seesNo('松风茶器')
  await app.sees('白露茶园')
  await app.hasSent('shop/index/RemoveTeamMember', { ids: [leaving] })

  await app.tap('删除')
  // One member is left by now. The check fails if the locator finds more than one box, so the
  // earlier removal must have taken effect on the screen.
  await app.page.locator('.member').getByRole('checkbox').check()
  await app.tap('删除')
  await app.tap('确定删除')
  await app.seesNo('白露茶园')
  await app.hasSent('shop/index/RemoveTeamMember', { ids: [other] })

  await app.tap('添加')
  await app.sees('通过微信邀请')
  await app.quiet()
  await app.tap('通过分享链接邀请')
  await app.sees('链接已复制')
  // The link names the inviting company as the union to join. Reading it back is what the
  // clipboard permission above is for.
  expect(await app.page.evaluate(() => navigator.clipboard.readText())).toContain(`/settle?pid=${id}&referrer=`)
})

test('the alliance\'s own sign-in leads to the application, and the centre signs out', async ({ app }) => {
  await app.open(`${alliance}/login`)
  await app.type('请输入手机号', app.phone)
  await app.tap('获取验证码')
  // The code reaches the test by a message outside the page, so it is awaited before it is typed.
  await expect.poll(() => app.sms).not.toBe('')
  await app.type('请输入验证码', app.sms)
  await app.tap('登录')
  await app.sees('立即申请入驻')
  expect(await app.stored('union_userinfo')).toMatchObject({ token: await app.stored('token') })

  await app.open(`${centre}?referrer=10001`)
  await app.tap('客户中心')
  // A member without a company is led to the application, with 0 in place of a union.
  await app.isOn(`${alliance}/settle?pid=0`)
  expect(await app.stored('referrer')).toBe('10001')
  await app.back()
  await app.tap('退出账号')
  await app.sees('立即登录')
  expect(await app.stored('token')).toBeNull()
})
