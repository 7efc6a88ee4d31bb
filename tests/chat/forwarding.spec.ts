/*
 * Sends a code's picture on to conversations chosen by tick boxes, from the message list and from
 * the address book. Each test ticks, changes its mind, sends, and then checks both the request and
 * what the receiver gets. The two sources send differently shaped requests, told apart by
 * `list_type`.
 */
import { expect, test } from '../app'
import { ask, chatWith, newGroup, twoFriends } from './chat'

const chat = '/pages/quotientgroup'

test('a group\'s code is forwarded to the ticked conversations', async ({ app, other, page }) => {
  // The friend gets the phone of `other`, which is why `other` can open the chat below as that
  // friend with `member: true`.
  const [me, friend] = await twoFriends(app, other.phone)
  const group = await newGroup(app, '读书会')
  await other.open(chatWith(me.id), { member: true })
  await app.open(`${chat}/groupchatset?bizgroup_id=${group}`, { member: true })
  for (const text of ['群二维码', '分享', '更多好友']) await app.tap(text)
  await page.getByRole('checkbox', { name: '读书会' }).click()
  await app.tap('取消')
  await expect(app.find('完成')).toBeDisabled()
  await page.getByRole('checkbox', { name: friend.name }).click()
  await app.tap('完成')
  await app.type('发消息', '来一起读书')
  await app.refuse('bizgroup/share', { once: true })
  await app.tap('发送')
  await app.sees('服务繁忙')
  await app.doubleTap('发送')

  await other.sees('来一起读书')
  // One picture, although the first attempt was refused and the second was a double tap.
  await expect(other.page.locator(`img[src*="chat-card-${me.id}-${group}"]`)).toHaveCount(1)
  await app.isOn(`${chat}/quotientgroup_messagelist`)
  expect(app.sent('bizgroup/share')).toHaveLength(2)
  await app.hasSent('bizgroup/share', { list_type: 1, ids: [{ name: friend.name, is_active: 1 }] })
})

test('the address book forwards to groups and contacts, and the picture\'s address arrives whole', async ({ app, page }) => {
  const [, friend] = await twoFriends(app)
  await newGroup(app, '读书会')
  await app.open(`${chat}/businessgroup_tickforwardinfolist?qrcodeurl=/card.png?sign=a%252Fb%26size=2`, { member: true })
  await page.getByRole('checkbox', { name: '读书会' }).click()
  await app.tap('从通讯录选')
  await app.tap('从消息列表选')
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText(/读书会/)
  await app.tap('从通讯录选')
  await app.sees('联系人')
  await app.type('输入好友昵称/账号', '白')
  await expect(page.getByRole('checkbox')).toHaveText([friend.name])
  await page.getByRole('checkbox').click()
  await app.tap('清空')
  // The two sources keep their ticks apart. 读书会 is already ticked in the message list, and if the
  // address book shared that tick, this click would remove the group from the ids sent below.
  await page.getByRole('checkbox', { name: '读书会' }).click()
  await app.tap('完成')
  await app.tap('发送')
  await app.sees('发送成功')
  await app.hasSent('bizgroup/share', {
    list_type: 2,
    ids: [{ name: [{ content: friend.name }] }, { name: [{ content: '读书会' }] }],
    share_img: '/card.png?sign=a%2Fb&size=2',
    input_content: '',
  })
  expect(await ask(app, 'bizgroup/msg', {}, friend.phone)).toMatchObject({ msg_list: { data_list: [{ content: '[图片]' }] } })
})
