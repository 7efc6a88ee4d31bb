/*
 * Changes a member's own details and checks where the new values appear: in the editor, on the
 * service and on the portal beneath. Most steps go wrong once before they succeed, so the count of
 * `user/updateuserinfo` requests also shows which attempts got that far.
 */
import { expect, test } from '../app'
import { ask, chatMember } from './chat'

const chat = '/pages/quotientgroup'

test('a member edits nickname, gender, region and signature', async ({ app, page }) => {
  await chatMember(app, '安然')
  await ask(app, 'user/updateuserinfo', { province: '广东省', city: '深圳市' })
  const mend = await app.drop('region/all')
  await app.open(`${chat}/businessgroup_my`, { member: true })
  await app.sees('我的二维码')
  await app.tap('账号设置')
  await app.tap('昵称')
  await expect(page.getByRole('textbox')).toHaveValue('安然')
  await page.getByRole('textbox').fill('')
  await app.tap('确定')
  await app.sees('昵称不能为空!')
  // The empty nickname is turned down on the page itself, before anything is sent.
  expect(app.sent('user/updateuserinfo')).toEqual([])
  await page.getByRole('textbox').fill('安然茶舍')
  await app.tap('确定')
  await app.sees('安然茶舍')

  await app.tap('性别')
  await app.tap('男')
  await app.hasSent('user/updateuserinfo', { gender: '2' })
  await expect(page.getByRole('button', { name: /性别\s*男/ })).toBeVisible()

  await app.tap('地区')
  await app.sees('加载失败')
  mend()
  await app.tap('加载失败，点击重试')
  await app.sees('韶关市')
  await app.refuse('user/updateuserinfo', { once: true })
  // Nothing is picked in the sheet, so the region sent must be the one stored at the start. After
  // the refusal the sheet stays open for another try.
  await app.tap('确定')
  await app.sees('服务繁忙')
  await app.tap('确定')
  await app.hasSent('user/updateuserinfo', { province: '广东省', city: '深圳市' })
  await expect(page.getByRole('dialog')).toHaveCount(0)

  await app.tap('个性签名')
  await app.type('请输入个性签名', '以茶会友')
  await app.sees('4/100')
  await app.tap('确定')
  await app.isOn(`${chat}/businessgroup_editmydata`)
  await app.sees('以茶会友')
  expect(await ask(app, 'bizgroup/myinfo')).toMatchObject({ nickname: '安然茶舍', gender: '男', area: '广东省 深圳市' })
})

test('a member uploads an avatar, and goes back to the former one', async ({ app, page }) => {
  const former = '/services/images/avatar-woman-3.png?a=1&b=%26'
  await ask(app, 'user/updateuserinfo', { avatar: former })
  const shown = page.locator('.screen:not(.covered) .avatar img')
  await app.open(`${chat}/businessgroup_editmydata`, { member: true })
  await app.tap('头像')
  await expect(shown).toHaveAttribute('src', former)

  await app.drop('ueditor/index', { once: true })
  // The first upload is dropped, so the former avatar has to stay; the second goes through. Only
  // that one may update the member, which gives the single request counted afterwards.
  for (const [attempt, avatar] of [former, /\/services\/files\//].entries()) {
    await app.tap('修改头像')
    await app.pick('从相册里选择')
    await expect.poll(() => app.sent('ueditor/index')).toHaveLength(attempt + 1)
    await app.quiet()
    await expect(shown).toHaveAttribute('src', avatar)
  }
  expect(app.sent('user/updateuserinfo')).toHaveLength(1)

  await app.tap('修改头像')
  await app.tap('使用过的头像')
  const entry = page.getByRole('listitem').filter({ has: page.locator(`img[src="${former}"]`) })
  await entry.getByText('修改至头像').click()
  await expect(entry).toHaveText('正在使用')
  await app.back()
  await expect(shown).toHaveAttribute('src', former)
})

test('the portal beneath shows a new nickname', async ({ app, page }) => {
  // This answer is given once and holds the old nickname, so the new one that the portal shows on
  // the return can't have come from it.
  await app.answer('bizgroup/myhomeinfo', { account: 'anran', nickname: '安然' }, { once: true })
  await app.open('/pages/home/index', { member: true })
  await app.tap('编辑')
  await app.tap('昵称')
  await page.getByRole('textbox').fill('静山')
  await app.tap('确定')
  await app.sees('静山')
  await app.back()
  await app.isOn('/pages/home/index')
  await app.sees('静山')
})
