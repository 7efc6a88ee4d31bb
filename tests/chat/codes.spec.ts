/*
 * Follows personal and group codes from one signed-in app to another: a saved card is scanned and
 * leads to a join, and a forwarded one turns up as a picture in a friend's chat. `app` acts for
 * the member who shares and `other` for the one who receives, so an action on one side is checked
 * on the other's screen. Counts of sent requests separate a wanted retry from a doubled one. The
 * last test fakes the card's address to follow its escaping from page to page.
 */
import { readFile } from 'node:fs/promises'
import { expect, test } from '../app'
import { watchAlbum } from '../devices'
import { ask, chatMember, chatWith, groupChat, newGroup, signInAsNewcomer, twoFriends } from './chat'

const chat = '/pages/quotientgroup'

test('a guest scans the card that a member has saved, signs in and joins the group', async ({ app, other }) => {
  const me = await chatMember(app, '安然')
  await chatMember(other, '白帆')
  const group = await newGroup(app, '周末爬山')
  await app.open(`${chat}/businessgroup_groupcode?bizgoup_id=${group}`, { member: true })
  await app.sees('群人数：1')
  // The wait for the download starts together with the tap, since an event that fires before
  // anyone listens is lost.
  const [card] = await Promise.all([app.page.waitForEvent('download'), app.tap('保存')])
  await app.sees('保存成功')

  await other.open(`${chat}/businessgroup_my`)
  await other.sees('我的二维码')
  await other.tap('扫一扫')
  await other.tap('用真的相机')
  const [chooser] = await Promise.all([other.page.waitForEvent('filechooser'), other.tap('相册')])
  await chooser.setFiles({ name: card.suggestedFilename(), mimeType: '', buffer: await readFile(await card.path()) })
  const invitation = `${chat}/businessgroup_joingroupchat?bizgroup_id=${group}&share_user_id=${me.id}`
  await other.isOn(invitation)
  await other.tap('进入群聊')
  await signInAsNewcomer(other)
  await other.isOn(invitation)
  await other.refuse('bizgroup/groupaddmember', { once: true })
  await other.tap('进入群聊')
  await other.sees('服务繁忙')
  await other.tap('进入群聊')
  await other.isOn(groupChat(group))
  await other.sees('白帆加入了群聊')

  await other.back()
  await other.isOn(`${chat}/businessgroup_my`)
  expect(other.sent('bizgroup/groupaddmember')).toHaveLength(2)
})

test('a member\'s code is forwarded to a friend', async ({ app, other }) => {
  const [me, friend] = await twoFriends(app)
  await other.open(chatWith(me.id), { member: friend.phone })
  await app.drop('bizgroup/myqrcode', { once: true })
  await app.open(`${chat}/businessgroup_mycode`, { member: true })
  await app.tap('加载失败，点击重试')
  await app.tap('分享')
  await app.tap('微信')
  await app.sees('微信朋友圈')
  await app.back()
  await app.seesNo('微信朋友圈')
  await app.tap('白帆')
  await app.type('留言', '写错了')
  await app.tap('取消')

  await app.tap('分享')
  await app.tap('白帆')
  await expect(app.page.getByLabel('留言')).toHaveValue('')
  await app.type('留言', '帮我转一下')
  await app.refuse('bizgroup/share', { once: true })
  await app.tap('确定')
  await app.sees('服务繁忙')
  // One refusal and one accepted double tap make the two requests counted below; a double tap that
  // sent twice would make three.
  await app.doubleTap('确定')
  await app.isOn(`${chat}/quotientgroup_messagelist`)
  await other.sees('帮我转一下')
  await expect(other.page.getByAltText('图片')).toHaveAttribute('src', new RegExp(`chat-card-${me.id}`))
  expect(app.sent('bizgroup/share')).toHaveLength(2)
})

test('a card that isn\'t found is not saved, and its address reaches the pickers whole', async ({ app, page }) => {
  const info = await ask<{ user_info: object }>(app, 'bizgroup/myqrcode')
  const user_info_img = '/card.png?sign=a%2Fb&size=2'
  await app.answer('bizgroup/myqrcode', { ...info, user_info: { ...info.user_info, user_info_img } })
  await page.route(({ pathname }) => pathname === '/card.png', route => route.fulfill({ status: 404 }))
  const saved = watchAlbum(page)
  await app.open(`${chat}/addfriend`, { member: true })
  await app.sees('账号:')
  await app.tap('保存')
  await app.sees('保存失败')
  expect(saved).toEqual([])

  await app.tap('分享')
  await app.tap('更多好友')
  // The address is escaped once more to travel as one parameter: `%2F` becomes `%252F` and `&`
  // becomes `%26`. Decoded once, it is `a%2Fb&size=2` again, and the ampersand doesn't cut it
  // short.
  await app.isOn(`${chat}/businessgroup_tickforwardinfolist?qrcodeurl=/card.png?sign=a%252Fb%26size=2`)
  await app.back()
  await app.sees('转发给好友')
})
