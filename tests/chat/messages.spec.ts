/*
 * Covers the message list and what is reached from it: a conversation's settings, the search in
 * its records, the member's groups and the scanner. The state is set up through the service, then
 * changed on screen, and the list is opened again to see whether it has followed. Requests that
 * are refused, dropped or left without a reply check that the screens recover or go back.
 */
import { expect, test } from '../app'
import { ask, chatMember, chatWith, groupChat, newGroup, say, twoFriends } from './chat'

const messages = '/pages/quotientgroup/quotientgroup_messagelist'

test('a member reads a conversation, pins it, searches it and deletes its records', async ({ app, page }) => {
  const [me, friend] = await twoFriends(app)
  await say(app, friend, { user_id: me.id }, '周五发货 (A+B)')
  await newGroup(app, '周末爬山', [friend.id])
  const rows = page.locator('.conversation-row')
  // The list fails to load the first time, and the way back has to work all the same.
  await app.drop('bizgroup/msg', { once: true })
  await app.open(messages, { member: true })
  await app.tap('返回')
  await app.isOn('/pages/home/index')
  await app.open(messages)
  await expect(rows).toContainText(['周末爬山', '周五发货'])
  await expect(page.getByLabel('未读')).toHaveCount(1)

  await app.tap('白帆')
  await app.isOn(chatWith(friend.id))
  await page.locator('.screen:not(.covered) .nav-bar-right').click()
  const pinned = page.getByRole('switch', { name: '置顶聊天' })
  await app.refuse('bizgroup/chatset', { once: true })
  await app.tap(pinned)
  await app.sees('服务繁忙')
  await expect(pinned).not.toBeChecked()
  // A refusal puts the switch back, but a lost reply must not: the first round still expects it to
  // end up on.
  await app.loseReply('bizgroup/chatset', { once: true })
  for (const isOn of [true, false, true]) {
    await app.tap(pinned)
    await expect(pinned).toBeChecked({ checked: isOn })
  }
  await app.hasSent('bizgroup/chatset', { user_id: String(friend.id), top: 'true' })

  await app.tap('查找聊天记录')
  await expect(page.getByRole('searchbox')).toBeFocused()
  await app.type('输入搜索关键词', '退货')
  await app.tap('搜索“退货”')
  await app.sees('没有找到"退货"相关结果')
  // An unclosed bracket isn't a valid pattern, so the text has to be searched literally. It still
  // finds `(A+` in capitals, and the mark keeps the message's own spelling.
  await app.type('输入搜索关键词', '(a+')
  await app.drop('bizgroup/chatsearch', { once: true })
  await app.tap('搜索“(a+”')
  await app.tap('加载失败，点击重试')
  await expect(page.locator('mark')).toHaveText('(A+')
  await app.tap(page.locator('mark'))
  await expect.poll(app.route).toContain(`${chatWith(friend.id)}&msg_id=`)

  await app.open(messages)
  // Pinned, the conversation now stands above the group that was ahead of it before, and having
  // been read it has lost its unread mark.
  await expect(rows).toContainText(['周五发货', '周末爬山'])
  await expect(page.getByLabel('未读')).toHaveCount(0)

  await app.tap('白帆')
  await page.locator('.screen:not(.covered) .nav-bar-right').click()
  await app.tap('删除聊天记录')
  await app.refuse('bizgroup/chatdel', { once: true })
  await app.tap('确定删除')
  await app.sees('服务繁忙')
  await app.tap('确定删除')
  await app.sees('聊天记录已删除')
  await app.back()
  await app.isOn(chatWith(friend.id))
  await app.back()
  await expect(rows).toHaveCount(1)
})

test('the message list pages, starts over on a return, and leads to the member\'s groups', async ({ app, page }) => {
  await chatMember(app, '安然')
  const first = await newGroup(app, '最早的群')
  // Twenty later groups fill the first page and push the oldest, the twenty-first, on to the
  // second.
  for (let at = 0; at < 20; at++) await newGroup(app, `第 ${at} 群`)
  const rows = page.locator('.conversation-row')
  await app.open(messages, { member: true })
  await expect(rows).toHaveCount(20)
  await rows.last().evaluate(last => last.scrollIntoView())
  await app.tap('最早的群')
  await app.isOn(groupChat(first))
  await app.back()
  // The return loads the first page again through `bizgroup/msg`. The list then starts over, so
  // page 2 is asked for a second time rather than page 3.
  await expect.poll(() => app.sent('bizgroup/msg')).toHaveLength(2)
  await expect.poll(async () => {
    await rows.last().evaluate(last => last.scrollIntoView())
    return app.sent('bizgroup/msglist').map(fields => fields.page)
  }).toEqual(['2', '2'])
  await expect(rows).toHaveCount(21)

  await app.open('/pages/quotientgroup/businessgroup_groupchat')
  await app.tap('最早的群')
  await app.isOn(groupChat(first))
})

test('the scanner reads a member\'s code and a group\'s card from the album', async ({ app, page }) => {
  // The name contains characters that have a meaning in SVG, so a card that didn't escape them
  // couldn't be read as a picture.
  const { id } = await chatMember(app, '安<然> & 茶')
  const bizgroup_id = await newGroup(app, '周末爬山')
  const { qrcode } = await ask<{ qrcode: string }>(app, 'bizgroup/myqrcode')
  const { group_info } = await ask<{ group_info: { group_info_img: string } }>(app, 'bizgroup/groupqrcode', { bizgroup_id })
  await app.open(messages, { member: true })

  // A member's code leads to their details and a group's card to its invitation. Going back must
  // also find the menu closed, or the second round couldn't start from the same screen.
  for (const [picture, route] of [
    [qrcode, `friendinfodetails?user_id=${id}&source=2&referrer=${id}`],
    [group_info.group_info_img, `joingroupchat?bizgroup_id=${bizgroup_id}&share_user_id=${id}`],
  ] as const) {
    await app.tap('更多')
    await app.tap('扫一扫')
    await app.tap('用真的相机')
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), app.tap('相册')])
    await chooser.setFiles({ name: 'saved.svg', mimeType: 'image/svg+xml', buffer: await (await page.request.get(picture)).body() })
    await app.isOn(`/pages/quotientgroup/businessgroup_${route}`)
    await app.back()
    await expect(page.getByRole('menu')).toHaveCount(0)
  }
})
