/*
 * Covers settling in as a person or an enterprise, adding employees by hand or by invitation, and
 * answers that come late or fail. Each group of like screens runs through one journey driven by a
 * table of routes and labels. Where a company or its staff merely has to exist, it is made by
 * direct calls instead of through the forms. The invitation journey uses two apps, one for the
 * owner and one for the person invited.
 */
import { type App, expect, newPhone, test } from '../app'
import { chatMember, signInAsNewcomer } from '../chat/chat'

const application = '/pages/brain/Merchant/MerchantApplication'
const identity = '44010619900101123X'
/**
 * Ends at the equals sign, so that an action name such as apply can be appended.
 */
const shop = 'seek/api.php?s=plugins/index&pluginsname=shop&pluginscontrol=index&pluginsaction='
/**
 * A name matches as part of a longer label, and more than one button may fit, so the last visible
 * one is taken.
 */
const row = (app: App, name: string) => app.page.getByRole('button', { name }).filter({ visible: true }).last()

/**
 * The option may also be just 确定, which accepts whatever the wheels stand on.
 */
async function choose(app: App, name: string, option: string) {
  await row(app, name).click()
  await app.tap(option)
}

for (const { route, auth_type, nameLabel, numberLabel, next } of [
  { route: application, auth_type: 0, nameLabel: '真实姓名', numberLabel: '身份证号', next: '/pages/brain/my' },
  { route: '/pages/AIbrain/settlein_individual', auth_type: 0, nameLabel: '真实姓名', numberLabel: '身份证号' },
  { route: '/pages/AIbrain/settlein_enterprise', auth_type: 1, nameLabel: '公司名称', numberLabel: '法人身份证号' },
]) {
  test(`a settle-in is sent and edited on ${route}`, async ({ app, page }) => {
    const hasTabs = route === application
    await app.drop('shop/category/index', { once: true })
    await app.open(route, { member: true })
    await app.tap('加载失败，点击重试')
    // Typed before the tab is switched on the route that has tabs, and expected again in the
    // request sent after editing.
    await app.type('详细地址', '长安街 1 号')
    if (hasTabs) await app.tap('个人入驻')
    await app.type(nameLabel, '远山')
    // Everything but digits and x must be dropped, the x raised and the rest cut at 18 characters,
    // which gives the value of identity without the trailing 99.
    await app.type(numberLabel, 'no. 440106 19900101 123x99')
    // Accepting the wheels untouched gives their first district, 110000, 110100 and 110101 in the
    // request.
    await choose(app, '所在地区', '确定')
    await choose(app, '咨询模式', '人工咨询')
    await app.tap('立刻申请入驻')
    await app.sees('请填写完整信息')
    await app.pick('点击上传身份证人像面', 'front.png')
    await app.pick('点击上传身份证国徽面', 'back.png')
    if (hasTabs) {
      await choose(app, '入驻项目', '合同审查')
      await app.tap('确定')
      // This choice is cancelled, so the request must carry 121 alone.
      await choose(app, '入驻项目', '品牌设计')
      await app.tap('取消')
    } else await app.tap('不公开(仅自己可见)')
    await expect(page.locator('.picture-slot.filled')).toHaveCount(2)
    await app.doubleTap('立刻申请入驻')
    await app.isOn(next ?? '/pages/AIbrain/enterpriselist')
    const sent = { auth_type, idcard_number: identity, province: '110000', city: '110100', county: '110101', seek_type: 2 }
    // Matching against a list of one also proves that the double tap sent a single application,
    // and that the incomplete attempt sent none.
    expect(app.sent('shop/index/apply')).toMatchObject([{ ...sent, ...hasTabs ? { category_id: '121' } : { public: 2 } }])

    await app.open(`${route}?id=1`)
    await app.sees('北京市 北京市 东城区')
    await app.sees('人工咨询')
    if (hasTabs) {
      // Added to the stored choice and not put in its place: 121 becomes 121,11.
      await choose(app, '入驻项目', '财税代理')
      await app.tap('确定')
    }
    await app.type(/^请输入(个人介绍|企业简介)$/, '待审核')
    await app.tap('修改并重新审核')
    await app.sees('提交成功')
    await app.hasSent('shop/index/apply', { ...sent, id: expect.any(Number), address: '长安街 1 号', ...hasTabs && { category_id: '121,11' } })

    // The application now awaits its review, so opening it again gives a notice instead of the
    // form, and cancelling leads away.
    await app.open(`${route}?id=1`)
    await app.sees('提示')
    await app.seesNo('修改并重新审核')
    await app.tap('取消')
    await app.isOn('/pages/brain/my')
  })
}

for (const { list, form, nameLabel } of [
  { list: '/pages/brain/Merchant/EmployeeManagement', form: '/pages/brain/Merchant/add', nameLabel: '真实姓名' },
  { list: '/pages/AIbrain/brain_teammanagement', form: '/pages/AIbrain/addemployeeform', nameLabel: '姓名' },
]) {
  test(`employees are added by hand and join by invitation on ${form}`, async ({ app, other, page }) => {
    // Triples the time limit, as two members go through several screens each.
    test.slow()
    const colleague = newPhone()
    await app.call(`${shop}apply`, { auth_type: 1, company_name: `远山${app.phone}`, idcard_name: '岳远山', idcard_number: identity })
    // The invitation is read back from the clipboard, which the browser refuses without these
    // permissions.
    await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
    await app.open(list, { member: true })
    await app.tap('添加员工')
    await app.tap('通过链接邀请')
    await app.sees('链接已复制')
    // Takes all that follows pid=, so the link must end with that value.
    const pid = (await page.evaluate(() => navigator.clipboard.readText())).split('pid=')[1]
    await app.tap('手动添加')
    await app.isOn(form)
    await app.type(nameLabel, '柳青')
    await app.tap('保存')
    await app.sees('请输入手机号')
    await app.type('手机号', colleague)
    await app.type('身份证号', identity)
    await choose(app, '部门', '财务部')
    await choose(app, '职位', '主管')
    await app.tap('保存')
    await app.tap('财务部-主管')
    await app.sees('编辑员工')
    await choose(app, '职位', '总监')
    await app.tap('保存')
    await app.sees('财务部-总监')

    // A stranger signs in first and fills in the form.
    const invitation = `${form}?pid=${pid}`
    await chatMember(other, '小白')
    await other.open(invitation)
    await other.isOn('/pages/loginAndRegister/login')
    await signInAsNewcomer(other)
    // Signing in has to lead back to the full invitation with its pid, or the company to join
    // would be lost.
    await other.isOn(invitation)
    await other.type(nameLabel, '白露')
    await other.seesNo('请选择部门')
    await other.type('身份证号', '440106199202022345')
    await other.tap('保存')
    await other.isOn('/pages/brain/Merchant/EmployeeManagement')
    await other.open(invitation)
    await other.sees('你已加入公司')
    await other.tap('确定')
    await other.isOn('/pages/brain/index')

    // One who was added by hand only confirms. A failure leaves her on the form.
    await other.refuse('shop/index/bind', { once: true })
    await other.open(invitation, { member: colleague })
    await other.tap('确定')
    await other.sees('服务繁忙')
    await other.isOn(invitation)
    await other.open(invitation)
    await other.tap('确定')
    await other.isOn('/pages/brain/my')

    await app.open(`/pages/brain/IndustryConsulting/list?type=1&scene=1&id=${pid}`)
    await app.sees('柳青-财务部')
    await app.sees('白露')
  })
}

for (const [methods, settleIn] of [
  ['/pages/brain/Merchant/selectadd', application],
  ['/pages/AIbrain/addemployeeway', '/pages/AIbrain/settlein_enterprise'],
] as const) {
  test(`who has no enterprise finds the way to one on ${methods}`, async ({ app }) => {
    await app.drop('shop/index/companyaddmethod', { once: true })
    await app.open(methods, { member: true })
    await app.sees('加载失败')
    // While the answer is missing, nobody can tell whether there is an enterprise, so settling in
    // must not be offered yet.
    await app.seesNo('企业入驻')
    await app.tap('重新加载')
    await app.sees('请先完成企业入驻')
    await app.tap('企业入驻')
    await app.isOn(settleIn)
  })
}

test('every employee can be found and edited, the eleventh too', async ({ app }) => {
  await app.call(`${shop}apply`, { auth_type: 1, company_name: `远山${app.phone}`, idcard_name: '岳远山', idcard_number: identity })
  // Counts down from 11 and stops at 0, so 员工1 is the eleventh added. Padding to four digits keeps
  // each number at 18 characters: 11 ends in 0011.
  for (let at = 11; at; at--) {
    const idcard_number = `44010619900101${String(at).padStart(4, '0')}`
    await app.call(`${shop}companyadd`, { idcard_name: `员工${at}`, mobile: newPhone(), idcard_number })
  }
  await app.open('/pages/brain/Merchant/EmployeeManagement', { member: true })
  await app.find('员工2').scrollIntoViewIfNeeded()
  await app.tap('员工1')
  await app.sees('编辑员工')
})

test('news of a review that comes late is told on no other screen', async ({ app, page }) => {
  await app.answer('shop/index/info', { auth_type: -1 })
  const release = await app.hold('shop/index/info', { once: true })
  await app.open('/pages/brain/index', { member: true })
  // Changing the hash moves to the form without reloading, so the home screen stays in the
  // history.
  await page.evaluate(route => location.hash = route, `${application}?id=1`)
  // The request must be on its way before going back, or there would be no late answer to test.
  await app.hasSent('shop/index/info')
  await app.back()
  await app.isOn('/pages/brain/index')
  await release()
  await app.quiet()
  await app.seesNo('认证审核中,请耐心等待.')
  await app.isOn('/pages/brain/index')
})

test('wheels whose regions come late stand on the stored district', async ({ app }) => {
  await app.drop('seek/region', { once: true })
  await app.open(`${application}?id=1`, { member: '13800138000' })
  await expect(row(app, '所在地区')).toContainText('加载失败，点击重试')
  await row(app, '所在地区').click()
  // 越秀区 shows that tapping the row loaded the regions. Confirming untouched must still give the
  // stored 天河区.
  await app.sees('越秀区')
  await app.tap('确定')
  await app.sees('广东省 广州市 天河区')
})
