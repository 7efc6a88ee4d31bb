/*
 * Follows a member who applies to settle in, forms a team and fills it by hand or by invitation.
 * Missing fields are provoked one at a time through stopsAt, so the order of these calls follows
 * the order in which the form checks its fields. What was sent is compared afterwards, and some
 * results are also read back from the service with app.call. Picked files count as uploaded once
 * the form sends an address in their place.
 */
import { type App, expect, test } from '../app'
import { choose, service } from './forms'

const uploaded = expect.stringMatching(/^http/)

/**
 * The button is tapped with the field still empty, and the message must name it. Everything
 * checked earlier has to be filled in by then.
 */
async function stopsAt(app: App, button: string, missing: string) {
  await app.tap(button)
  await app.sees(`${missing}不能为空`)
}

test('a person and a company apply to settle in', async ({ app, page }) => {
  const send = '立刻申请入驻'
  // The company form has a second pair of boxes for the operator's card. The first match is the
  // pair that is filled, and the operator's fields are expected to stay empty.
  const box = (side: string) => page.getByRole('button', { name: `点击上传身份证${side}` }).first()
  const row = (name: string) => page.getByRole('button', { name })
  // Both kinds of applicant need these fields. The form must be open already, and the region is
  // confirmed with the city column left as it stands.
  async function fillInShared() {
    await row('所在地区').click()
    await choose(app, '北京市')
    await app.type('邮箱', 'lin@example.com')
    await app.type('联系电话', '020-88886666')
    await app.pick(box('人像面'))
    await app.pick(box('国徽面'))
  }

  await app.open('/pages/engineering/my', { member: true })
  await app.tap('申请入驻')
  await stopsAt(app, send, '公司名称')
  await app.tap('个人')
  await stopsAt(app, send, '真实姓名')
  await app.type('真实姓名', '林远')
  await app.type('身份证号', '44010619900305123X')
  await stopsAt(app, send, '所在地区')
  await fillInShared()
  await app.doubleTap(send)
  await app.sees('入驻申请已提交')
  await app.isOn('/pages/engineering/my')
  // Comparing with a list of one also checks that the double tap applied only once.
  expect(app.sent('shop/shop/save')).toMatchObject([
    { auth_type: 0, idcard_name: '林远', idcard_number: '44010619900305123X', address: '', idcard_front: uploaded, idcard_back: uploaded },
  ])

  await app.tap('申请入驻')
  await app.type('公司名称', '远山建设')
  await app.type('统一社会信用代码', '91440101MA5XXXXX1A')
  await app.type('法定代表人', '林远')
  await stopsAt(app, send, '注册资本')
  await app.type('注册资本', '7350')
  // Months count from 0 in a Date, so this is 5 March 2024. The picker takes its day from the
  // clock, and the form sends '2024-3-5' without leading zeros.
  await page.clock.setFixedTime(new Date(2024, 2, 5))
  await row('成立日期').click()
  await choose(app, '2024年')
  await fillInShared()
  await stopsAt(app, send, '营业执照')
  await app.pick('点击上传营业执照')
  await app.tap(send)
  await app.isOn('/pages/engineering/my')
  // The person's application is the first entry, the company's the second.
  const company = app.sent('shop/shop/save')[1]!
  expect(company).toMatchObject({
    auth_type: 1,
    company_name: '远山建设',
    idcard_number: '',
    create_time: '2024-3-5',
    address: '',
    company_license: uploaded,
    idcard_front: uploaded,
    operator_idcard_front: '',
    operator_idcard_back: '',
  })
  // The form insists on the registered capital, yet the value does not appear among the fields
  // sent.
  expect(Object.values(company)).not.toContain('7350')
  // Two card sides for the person and two for the company make four, followed by the licence.
  expect(app.sent('ueditor/index').map(({ path_type }) => path_type)).toEqual([...Array(4).fill('idcard'), 'business'])
})

test('a team is formed, and its members are added and removed', async ({ app, page }) => {
  await app.open('/pages/engineering/my', { member: true })
  await app.tap('成为团队')
  await stopsAt(app, '提交', '行业类型')
  await choose(app, '请选择行业类型', '装饰安装', '幕墙门窗')
  await choose(app, '请选择行业类型', '其他')
  await app.type('填写自定义分类', '古建修缮')
  await app.tap('请选择行业类型')
  // With a trade of the member's own already named, that tab can no longer be chosen.
  await expect(page.getByRole('tab', { name: '其他' })).toBeDisabled()
  await app.back()
  await stopsAt(app, '提交', '服务地区')
  // No names are given, so the region that the columns show at first is confirmed.
  await choose(app, '请选择服务地区')
  await stopsAt(app, '提交', '公司简介')
  await app.type('公司简介', `专做幕墙${app.phone}`)
  // The counter must rise with each picture: 1/10 after the first, 2/10 after the second.
  for (const count of ['1/10', '2/10']) {
    await app.pick(page.getByText('点击上传').first())
    await app.sees(count)
  }
  await app.tap('提交')
  await app.sees('升级为VIP，获得流量加持及提高曝光率')
  await app.hasSent('Article/TeamSave', {
    category: [{ category_id: 1202, name: '幕墙门窗', category_other: '' }, { category_id: 19, name: '其他', category_other: '古建修缮' }],
    banners: [uploaded, uploaded],
    certificates: [],
  })
  // The service itself is asked, so this proves that the team was stored and not merely shown. The
  // phone in the introduction tells it from other teams in the same category.
  const teams = await app.call<{ data: object[] }>(`${service}Article/TeamList`, { cate_id: 1202, page_size: 20 })
  // Its leader has no nickname yet.
  expect(teams.data).toContainEqual(expect.objectContaining({ introduce: `专做幕墙${app.phone}`, nickname: expect.stringMatching(/^137\*/) }))
  await app.tap('下次再说')

  await app.tap('团队管理')
  for (const name of ['周工', '吴工']) {
    await app.tap('添加')
    await app.tap('手动添加')
    await app.type('真实姓名', name)
    await app.type('职务/身份', '施工员')
    await app.type('个人简介', '十年现场经验')
    await stopsAt(app, '立刻添加', '个人形象')
    await app.pick('点击上传个人形象照')
    await app.tap('立刻添加')
    await app.isOn('/pages/engineering/editteam')
    await app.sees(`${name} 施工员`)
  }
  // A member added by hand names no team owner; the invited one further down does.
  expect(app.sent('shop/shop/ShopTeamSave')[0]).not.toHaveProperty('team_user_id')

  // The service refuses an id that is gone, so the second removal shows that the first one's was dropped.
  for (const name of ['周工', '吴工']) {
    await app.tap('删除')
    await page.getByRole('checkbox', { name }).check()
    await app.tap('删除')
    await app.tap('确定删除')
    await app.seesNo(`${name} 施工员`)
    await app.seesNo('确定要删除?')
  }
  await app.sees('暂无成员')
})

test('an invitation leads into the team of whoever sent it', async ({ app, other }) => {
  const plugin = `${service}plugins/index&pluginsname=shop&pluginscontrol=shop&pluginsaction=`
  // The first province and its first city are taken from the service, so no id is fixed here.
  const [province] = (await app.call<{ data: { id: number, items: { id: number }[] }[] }>(`${service}region/index`)).data
  await app.call(`${service}Article/TeamSave`, { category: [{ category_id: 1101 }], province: province!.id, city: province!.items[0]!.id, introduce: '土建' })
  const { href } = await app.call<{ href: string }>(`${plugin}InviteShareConfig`)

  // The part after the # is the route within the app. It is opened by a second member, whose form
  // must then name the inviter's team.
  await other.open(href.split('#')[1], { member: true })
  await other.type('真实姓名', '郑工')
  await other.type('职务/身份', '测量员')
  await other.type('个人简介', '持证上岗')
  await other.pick('点击上传个人形象照')
  await other.tap('立刻添加')
  await other.sees('添加成功')
  await other.hasSent('shop/shop/ShopTeamSave', { source: '1', team_user_id: expect.any(String) })
  // The inviter's own list is read, and it must hold the new member and nobody else.
  expect(await app.call(`${plugin}ShopTeamList`)).toMatchObject({ data: [{ real_name: '郑工' }] })
})
