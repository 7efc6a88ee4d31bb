/*
 * Takes groups through their life: friends are ticked, the form is filled in, settings are
 * changed, members come and go, and the founder leaves. Much of it runs against the service with
 * friends made for the test, and the requests are checked as closely as the screens, because the
 * order of ticks has to survive into `user_id`. Refused, dropped and held requests are slipped in
 * between the steps to see that the form can simply be sent again.
 */
import { type App, expect, newPhone, test } from '../app'
import { ask, befriend, chatMember, groupChat, newGroup, twoFriends } from './chat'

const chat = '/pages/quotientgroup'
const box = (app: App, name: string) => app.page.getByRole('checkbox', { name })
const members = (app: App) => app.page.getByRole('list', { name: '群成员' })

/**
 * Taps the texts strictly in turn, so a call reads as the path through sheets that open one after
 * another.
 */
async function choose(app: App, ...texts: string[]) {
  for (const text of texts) await app.tap(text)
}

/**
 * Gives each friend a new phone and returns them in the order of the names, which lets callers
 * take them apart by position.
 */
async function friendsCalled(app: App, ...names: string[]) {
  const me = await chatMember(app, '安然')
  const friends = []
  for (const name of names) {
    friends.push(await chatMember(app, name, newPhone()))
    await befriend(app, me, friends.at(-1)!)
  }
  return friends
}

test('a group is made of ticked friends, renamed, and left', async ({ app, page }) => {
  test.slow()
  const [bai, chen, du] = await friendsCalled(app, '白帆', '陈晨', '杜若')
  await app.open(`${chat}/create_groupchat`, { member: true })
  await box(app, '白帆').click()
  await app.tap('清空重选')
  await app.seesNo('完成并建群')
  // 杜若 is ticked, unticked and ticked again, which moves her behind 白帆. With 陈晨 added from the
  // search, the order is 白帆, 杜若, 陈晨, and `user_id` must list them so.
  for (const name of ['杜若', '白帆', '杜若', '杜若']) await box(app, name).click()
  await app.tap('搜索')
  await app.type('输入搜索关键词', '陈')
  await app.tap('搜索“陈”')
  await app.hasSent('bizgroup/contacts', { search: '陈', type: '1' })
  await box(app, '陈晨').click()
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(3)
  await app.tap('完成并建群(3)')

  await app.tap('完成')
  await app.sees('请输入群名称！')
  // The form has taken the picks over by now and leaves none under this key; the next test shows
  // that a reload still finds them.
  expect(await app.stored('tickuserid')).toBeNull()
  await app.type('群名称', '周末茶会')
  await app.tap('完成')
  await app.sees('请选择群分类！')
  await choose(app, '选择群分类', 'Veldra生态群', '同城商友', '确定')
  // 商贸零售 alone isn't accepted as a choice, and the sheet stays open until 食品茶饮 is picked.
  await choose(app, '选择行业分类', '商贸零售', '确定')
  await app.sees('请选择行业分类！')
  await choose(app, '食品茶饮', '确定', '不公开(仅群成员可见)')
  // Three tries end in three ways: a refusal shows the service's own words, a dropped request
  // shows a general failure, and a held one shows the notice of progress. What was filled in has
  // to last through them.
  await app.refuse('bizgroup/groupcreate', { code: -7, message: '今天建群太多了', once: true })
  await app.tap('完成')
  await app.sees('今天建群太多了')
  await app.drop('bizgroup/groupcreate', { once: true })
  await app.tap('完成')
  await app.sees('请求失败')
  const release = await app.hold('bizgroup/groupcreate')
  await app.tap('完成')
  await app.sees('正在创建群...')
  release()
  await app.sees('安然创建了群聊，并邀请了白帆、杜若、陈晨')
  await app.hasSent('bizgroup/groupcreate', { user_id: `${bai!.id},${du!.id},${chen!.id}`, type: '1', name: '周末茶会' })

  await page.locator('.screen:not(.covered) .nav-bar-right').click()
  await choose(app, '群聊名称', '确定')
  await app.sees('请输入群名称')
  // The ampersand must come through as typed, both on the settings page and in the list that a
  // friend reads at the end.
  await app.type('设置群聊名称', '茶友 & 书友')
  await app.tap('确定')
  await expect(page.getByRole('button', { name: '群聊名称 茶友 & 书友' })).toBeVisible()

  // Neither an untouched sheet nor a choice that was cancelled makes the group public.
  await choose(app, '群权限', '公开(所有人可见)', '取消')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await choose(app, '群权限', '确定')
  await app.hasSent('bizgroup/groupset', { permission: 1 })

  await app.tap('行业分类')
  await expect(page.getByRole('radio', { name: '食品茶饮' })).toBeChecked()
  await choose(app, '商贸零售', '确定')
  await app.sees('请选择群行业分类！')
  await choose(app, '食品茶饮', '确定')
  await app.hasSent('bizgroup/groupset', { industry_category_id: expect.anything() })
  const showsNames = page.getByRole('switch')
  // The switch is read first, so the check holds whichever way it starts.
  const wasOn = await showsNames.isChecked()
  await showsNames.click()
  await expect(showsNames).toBeChecked({ checked: !wasOn })
  expect(app.sent('bizgroup/industrycategory'), 'by the form, after the silence, by the settings').toHaveLength(3)

  await choose(app, '退出群聊', '确定退出')
  await app.isOn(`${chat}/create_groupchat`)
  expect(await ask(app, 'bizgroup/contactsgrouplist')).toEqual([])
  // The founder's list is empty after leaving, while the group goes on under its new name for
  // those who stay.
  expect(await ask(app, 'bizgroup/contactsgrouplist', {}, bai!.phone)).toMatchObject([{ name: [{ content: '茶友 & 书友' }] }])
})

test('a reload of the form loses none of the friends who were ticked', async ({ app, page }) => {
  const [bai] = await friendsCalled(app, '白帆')
  await app.open(`${chat}/create_groupchat`, { member: true })
  await box(app, '白帆').click()
  await app.tap('完成并建群(1)')
  await app.sees('设置群名称')
  await page.reload()
  await app.type('群名称', '周末茶会')
  await choose(app, '选择群分类', '同城商友', '确定', '选择行业分类', '食品茶饮', '确定', '完成')
  await app.sees('安然创建了群聊，并邀请了白帆')
  await app.hasSent('bizgroup/groupcreate', { user_id: String(bai!.id) })
})

test('members are added and removed', async ({ app, page }) => {
  const [bai, chen, du] = await friendsCalled(app, '白帆', '陈晨', '杜若')
  await app.open(`${chat}/groupchatset?bizgroup_id=${await newGroup(app, '读书会', [bai!.id])}`, { member: true })
  await app.tap('添加成员')
  await expect(page.getByRole('checkbox')).toHaveText(['陈晨', '杜若'])
  await box(app, '杜若').click()
  await box(app, '陈晨').click()
  // A double click on the button must add the two only once, and they join in the order of their
  // ticks, 杜若 before 陈晨.
  await app.find('完成(2)').dblclick()
  await expect(members(app)).toHaveText('安然白帆杜若陈晨')
  expect(app.sent('bizgroup/groupaddmember')).toHaveLength(1)

  // Confirming with nobody ticked still sends a request, with an empty `user_id`. That is why the
  // list of removals below begins with an empty string.
  await choose(app, '移出成员', '完成', '确定移出')
  await app.sees('请选择要移出的成员')
  await app.tap('取消')
  await box(app, '陈晨').click()
  await box(app, '白帆').click()
  await app.tap('完成')
  await app.find('确定移出').dblclick()
  await app.sees('移出成功')
  await expect(members(app)).toHaveText(`安然${du!.name}`)
  expect(app.sent('bizgroup/groupdelmember').map(({ user_id }) => user_id)).toEqual(['', `${chen!.id},${bai!.id}`])
})

test('a plain member is kept from the managers\' settings', async ({ app, page }) => {
  const [, friend] = await twoFriends(app)
  // Opened with the friend's phone, since the member who founds the group would be allowed to
  // change its permissions.
  await app.open(groupChat(await newGroup(app, '读书会', [friend.id])), { member: friend.phone })
  await app.sees('安然创建了群聊')
  await page.locator('.nav-bar-right').click()
  await app.tap('群权限')
  await app.sees('暂无权限！')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(page.getByLabel('移出成员')).toHaveCount(0)
  await app.tap('我在群里的昵称')
  await app.type('设置你在群聊的昵称', '小白')
  await app.tap('确定')
  await expect(members(app)).toHaveText('安然小白')
})

test('five digits lead to the form of a group with nobody picked', async ({ app, page }) => {
  await app.open(`${chat}/create_groupchat`, { member: true })
  await app.tap('面对面建群')
  await expect(app.find('第1位数字')).toBeFocused()
  // Four digits aren't enough to go on. The fifth completes the code and takes the focus out of
  // the fields.
  await page.keyboard.type('2046')
  await expect(app.find('确定')).toBeDisabled()
  await page.keyboard.type('8')
  await expect(page.locator('input:focus')).toHaveCount(0)
  await app.tap('确定')
  await app.isOn(`${chat}/facetoface_joinconfirm?verifyarr=["2","0","4","6","8"]`)
  await app.sees('20468')
  // The first 取消 is taken back with 继续编辑, so the form stays; the second is confirmed with 退出 and
  // leads back to the digits' page.
  await choose(app, '进入该群', '取消', '继续编辑', '取消', '退出')
  await app.isOn(`${chat}/facetoface_joinconfirm`)
})
