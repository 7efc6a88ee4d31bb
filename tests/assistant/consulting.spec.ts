/*
 * Puts questions to a role or a member and checks that the chat shows them once, whatever becomes
 * of request or reply. The loop runs the same journeys over both sets of screens in `families`.
 * `ask`, `field` and `log` work on the screen on top, while `app.call` prepares or reads past the
 * app what the service holds. `refuse`, `drop`, `loseReply` and `hold` have to be set before the
 * step whose request they are to meet. Credits tie steps together: a new member has 20 and an
 * answered question costs 5, enough for four.
 */
import type { Page } from '@playwright/test'
import { expect, newPhone, test } from '../app'

/**
 * Path for `app.call`, so `question` becomes `seek/api.php?s=seek/question`. Requests of the app
 * itself are matched by the short form `seek/question`.
 */
const seek = (path: string) => `seek/api.php?s=seek/${path}`
/** The sample member's twin, which answers from her pairs. */
const role = { id: 1, user_id: 10001, name: '静怡的分身' }
/**
 * Covered screens stay in the page, perhaps with a log of their own, so they are left out here and
 * in `field`.
 */
const log = (page: Page) => page.locator('.screen:not(.covered)').getByRole('log')
const field = (page: Page) => page.locator('.screen:not(.covered)').getByLabel('消息', { exact: true })

/**
 * Replaces whatever the field holds, such as a question put back after a failure. It doesn't wait
 * for a reply, so a test can look at the state in between.
 */
async function ask(page: Page, question: string) {
  await field(page).fill(question)
  await field(page).press('Enter')
}

/**
 * `settings` is compared with its query, because `isOn` counts a query where one is given. Its
 * `role_id` is empty as that conversation is with a member, not a role, and the two sets name the
 * member's parameter differently.
 */
const families = [
  {
    chat: '/pages/brain/IndustryConsulting/ini',
    settings: '/pages/brain/HotTopic/chatsite?touser_id=10002&role_id=',
    records: '/pages/brain/HotTopic/chatlog',
    recharge: '/pages/brain/Pay/index',
    answers: '/pages/brain/Distinctive/index',
  },
  {
    chat: '/pages/AIbrain/chatconsulting',
    settings: '/pages/AIbrain/chatset?user_id=10002&role_id=',
    records: '/pages/AIbrain/checkchatrecord',
    recharge: '/pages/AIbrain/brain_recharge',
    answers: '/pages/AIbrain/brain_personalityconsulting',
  },
]

for (const { chat, settings, records, recharge, answers } of families) {
  test(`a role is asked on ${chat} until the credits run out, and again after buying some`, async ({ app, page }) => {
    const route = `${chat}?type=1&scene=4&id=${role.user_id}&role_id=${role.id}`
    await app.refuse('seek/questionmain', { once: true })
    await app.open(route, { member: true })
    await app.tap(/重新加载|点击重试/)
    await expect(page.getByRole('heading', { name: role.name })).toBeVisible()
    await app.hasSent('seek/questionmain', { touser_id: '10001', is_start: '1', role_id: String(role.id) })
    await ask(page, '')
    await app.sees('请输入内容')

    const release = await app.hold('seek/question', { once: true })
    await ask(page, '请问茶礼多少份起订')
    await app.sees('查询中...')
    await release()
    await expect(log(page)).toContainText('五十份起订')
    await app.seesNo('查询中...')
    await expect(field(page)).toHaveValue('')

    await app.tap('点赞')
    await app.sees('点赞成功')
    await app.tap('点赞')
    await app.sees('取消成功')

    // Markup, `&` and `%` in a question must reach the log as the characters typed.
    await ask(page, '<b>A&B</b> 100%?')
    await expect(log(page)).toContainText(/<b>A&B<\/b> 100%\?.*示例回答/)
    // The service answers, but its reply gets lost. The app first calls the result unknown, then
    // shows the answer after all, without marking the question as undelivered or showing it twice.
    await app.loseReply('seek/question', { once: true })
    await ask(page, '周末营业吗')
    await app.sees('结果未知')
    await expect(field(page)).toHaveValue('')
    await expect(log(page)).toContainText(/周末营业吗.*示例回答/)
    await app.seesNo(/未送达/)
    for (const text of ['<b>A&B</b> 100%?', '周末营业吗']) await expect(log(page).getByText(text, { exact: true })).toHaveCount(1)
    // Uses up the last credits: three questions were answered above, the one with the lost reply
    // included, so this fourth brings 20 down to 0. `app.call` asks as this test's own number, the
    // same member as on the screen.
    await app.call(seek('question'), { content: '四', touser_id: role.user_id })
    await ask(page, '多久能发货？')
    await app.sees('算力不足，请先充值')
    await expect(field(page)).toHaveValue('多久能发货？')
    // Sending the refused question again is refused again, and must leave it in the field and just
    // once in the log.
    await field(page).press('Enter')
    await expect(field(page)).toHaveValue('多久能发货？')
    await expect(log(page).getByText('多久能发货？')).toHaveCount(1)
    await expect(log(page)).toContainText(/多久能发货？算力不足，请先充值\s*重新发送/)
    await expect(log(page)).not.toContainText('现货两天内发出')

    await app.open(recharge)
    await app.tap('100算力')
    await app.tap('微信支付')
    await app.tap('支付')
    // Waits until the service has booked the payment; otherwise the next question could be refused
    // again. Exactly 100 shows that nothing was left before.
    await expect.poll(() => app.call(seek('my'))).toMatchObject({ account_info: { value: 100 } })
    await app.open(route)
    await ask(page, '多久能发货？')
    await expect(log(page)).toContainText('现货两天内发出')
  })

  test(`a conversation is taken up from ${records}, and cleared`, async ({ app, page }) => {
    // `is_start: 1` begins a conversation of its own for each question, so the records list two.
    // With the two answered in the chat below, this member's 20 credits are spent; a further
    // question would need a purchase.
    for (const content of ['产线改造要多久？', '另一次咨询']) {
      await app.call(seek('questionmain'), { touser_id: 10002, is_start: 1, scene: 1 })
      await app.call(seek('question'), { touser_id: 10002, content })
    }
    await app.open(records, { member: true })
    await app.sees('另一次咨询')
    // These words stand in the answer, not in the question, so the search has to cover both.
    await app.type('输入关键词搜索', '六到八周')
    await page.keyboard.press('Enter')
    await app.seesNo('另一次咨询')

    await app.drop('seek/questiondetail', { once: true })
    await app.tap(/六到八周/)
    await app.isOn(chat)
    // 0 takes the stored conversation up again, where 1 would begin a new one.
    await app.hasSent('seek/questionmain', { touser_id: '10002', is_start: '0' })
    await app.tap('加载失败，点击重试')
    await expect(log(page)).toContainText(/产线改造要多久？.*六到八周/)
    await ask(page, '老设备也能联网吗')
    await expect(log(page)).toContainText('加装采集网关')
    // Here the request itself is lost. The app can't tell that from a lost reply, so it says 可能未送达
    // and leaves sending again to the member.
    await app.drop('seek/question', { once: true })
    await ask(page, '这句没有送到')
    await app.sees('结果未知')
    await expect(log(page)).toContainText(/加装采集网关.*这句没有送到可能未送达/)
    await app.tap('重新发送')
    await expect(log(page)).toContainText(/这句没有送到.*示例回答/)
    await app.seesNo(/未送达/)
    // After a reload the log comes from the service, and must hold this conversation without the
    // other one with the same member.
    await page.reload()
    await expect(log(page)).toContainText(/六到八周.*加装采集网关/)
    await expect(log(page)).not.toContainText('另一次咨询')
    await app.loseReply('seek/questionlike', { once: true })
    await app.tap('点赞')
    await expect(log(page).getByRole('button', { name: '点赞', pressed: true })).toHaveCount(1)

    await app.tap('聊天设置')
    await app.isOn(settings)
    await app.tap('清空聊天记录')
    await app.sees('聊天记录已清空')
    await app.tap('查找聊天内容')
    await app.isOn(records)
    await app.sees('没有相关数据')
    // One step leads from the records to the settings, the second to the chat, which was open all
    // the while and must have dropped its messages too.
    await app.back()
    await app.back()
    await app.isOn(chat)
    await expect(log(page)).not.toContainText('加装采集网关')
    await expect(log(page)).not.toContainText('六到八周')
  })

  test(`what is asked on ${chat} stands there once, also without a network and before its history`, async ({ app, page }) => {
    await app.call(seek('questionmain'), { touser_id: 10002, is_start: 1, scene: 1 })
    await app.call(seek('question'), { touser_id: 10002, content: '产线改造要多久？' })
    const { data_list: [record] } = await app.call<{ data_list: { case_id: number }[] }>(seek('questionlist'))
    // The question is asked and answered before the history arrives. The history must then go
    // above it, and neither question nor answer may appear twice.
    const release = await app.hold('seek/questiondetail', { once: true })
    await app.open(`${chat}?scene=1&touser_id=10002&case_id=${record!.case_id}`, { member: true })
    await app.hasSent('seek/questiondetail')
    await ask(page, '老设备也能联网吗')
    await expect(log(page)).toContainText('加装采集网关')
    await release()
    await expect(log(page)).toContainText(/产线改造要多久？.*六到八周.*老设备也能联网吗.*加装采集网关/)
    for (const text of ['老设备也能联网吗', /加装采集网关/]) await expect(log(page).getByText(text)).toHaveCount(1)

    await page.context().setOffline(true)
    await ask(page, '没网也想问')
    // Offline the app knows that nothing was sent, so 未送达 follows the question directly, without
    // the 可能 of a lost request.
    await expect(log(page)).toContainText(/没网也想问未送达/)
    await expect(field(page)).toHaveValue('没网也想问')
    await page.context().setOffline(false)
    await app.tap('重新发送')
    await expect(log(page)).toContainText(/没网也想问.*示例回答/)
    await expect(log(page).getByText('没网也想问')).toHaveCount(1)
    // The question had been left in the field for another try; sending it again from the log has
    // to empty the field as well.
    await expect(field(page)).toHaveValue('')
  })

  test(`a question on ${chat} that is too long holds up no other, and what one has cost is known beneath`, async ({ app, page }) => {
    await app.open('/pages/brain/my', { member: true })
    const credits = page.getByRole('button', { name: '我的算力' })
    await expect(credits).toContainText('20')
    // Changing the hash moves on within the running app, so the member's screen stays beneath with
    // its balance. `app.open` would load the page anew.
    await page.evaluate(url => void (location.hash = url), `${chat}?scene=1&id=10002`)
    // A question of 2500 characters is turned down with a notice, and must not block the next one.
    await ask(page, '茶'.repeat(2500))
    await app.sees('文字太长，无法发送')
    await app.drop('seek/question', { once: true })
    await ask(page, '产线改造要多久？')
    await app.sees('可能未送达')
    await log(page).getByText('重新发送').last().tap()
    await expect(log(page)).toContainText('六到八周')

    const release = await app.hold('seek/question', { once: true })
    await ask(page, '老设备也能联网吗')
    await app.hasSent('seek/question', { content: '老设备也能联网吗' })
    await app.back()
    // 20 − 5 = 15: the dropped request cost nothing, its repetition 5. The held question brings
    // the balance to 10 when its reply comes, though the chat has been left by then.
    await expect(credits).toContainText('15')
    await release()
    await expect(credits).toContainText('10')
  })

  test(`a conversation on ${chat} that is cleared after she has gone back to it is gone`, async ({ app, page }) => {
    await app.open(`${chat}?type=1&scene=1&id=10002`, { member: true })
    await ask(page, '产线改造要多久？')
    await expect(log(page)).toContainText('六到八周')
    await app.tap('聊天设置')
    // Held so that she is back in the chat before the clearing is done. The messages stay until
    // the service confirms it, and must then go from the open screen.
    const release = await app.hold('seek/questionclear', { once: true })
    await app.tap('清空聊天记录')
    await app.back()
    await expect(log(page)).toContainText('六到八周')
    await release()
    await app.sees('聊天记录已清空')
    await expect(log(page)).not.toContainText('六到八周')
    await expect(log(page)).not.toContainText('产线改造要多久？')
  })

  test(`after a clearing without a reply ${chat} shows what the service has`, async ({ app, page }) => {
    await app.open(`${chat}?type=1&scene=1&id=10002`, { member: true })
    await ask(page, '产线改造要多久？')
    await expect(log(page)).toContainText('六到八周')
    await app.tap('聊天设置')
    // The clearing never takes effect, so the chat has to ask the service again and keep the
    // messages. With `loseReply` further down it does take effect without a confirmation, and they
    // must be gone.
    await app.drop('seek/questionclear', { once: true })
    await app.tap('清空聊天记录')
    await app.back()
    await app.hasSent('seek/questionlist')
    // The messages are on the screen already, so without this wait the check could pass before the
    // app has dealt with the new list.
    await app.quiet()
    await expect(log(page)).toContainText('六到八周')
    await app.tap('聊天设置')
    await app.loseReply('seek/questionclear', { once: true })
    await app.tap('清空聊天记录')
    await app.back()
    await app.isOn(chat)
    await expect(log(page)).not.toContainText('六到八周')
  })

  test(`what was written on ${answers} and not saved comes back, a stored pair's change too`, async ({ app, page }) => {
    const answer = page.getByLabel('答案', { exact: true })
    const text = '五十份起订，可以印上标志。'.repeat(9)
    await app.call(seek('personalityadd'), { qa: [{ question: '多久发货？', answer: '两天' }] })
    await app.open(answers, { member: true })
    await expect(answer).toHaveValue('两天')
    await answer.fill('十天')
    await app.tap('添加')
    // A new pair goes on top, so the first fields are the new pair's and the last still the stored
    // one's.
    await page.getByLabel('问题', { exact: true }).first().fill('起订？')
    await answer.first().fill(text)
    await app.open(answers)
    await app.tap('继续填写')
    await expect(answer.first()).toHaveValue(text)
    await expect(answer.last()).toHaveValue('十天')
    await app.tap('保存')
    await app.sees('保存成功')
    await app.open(answers)
    // Two, not three: the draft changed the stored pair instead of adding a copy.
    await expect(answer).toHaveCount(2)
    await app.seesNo('继续填写')
    expect(app.sent('seek/personalityadd')).toHaveLength(1)
  })

  test(`pairs kept on ${answers} are saved once, and answer those who ask`, async ({ app, page }) => {
    await app.open(answers)
    await app.isOn('/pages/loginAndRegister/login?pagename=video&tourl=/pages/brain/my')
    await app.open(answers, { member: true })
    await app.quiet()
    await app.tap('保存')
    await app.sees('没有需要保存的修改')
    await app.type('问题', '几点开门？')
    await app.type('答案', '  ')
    await app.tap('保存')
    await app.sees('请完整填写问题和答案')
    await app.type('答案', '八点')
    // The pair is saved, but the reply is lost and so is the first attempt to read the list. The
    // app can't yet know the outcome, and saving again must not send the pair twice.
    await app.loseReply('seek/personalityadd', { once: true })
    await app.drop('seek/personalityList', { once: true })
    await app.tap('保存')
    // Repeated because the app may first have to find out what the service holds; it ends once
    // nothing is left to save.
    await expect(async () => {
      await app.tap('保存')
      await expect(page.getByText('没有需要保存的修改')).toBeVisible({ timeout: 500 })
    }).toPass()
    expect(app.sent('seek/personalityadd')).toHaveLength(1)
    await app.type('答案', '九点 <b>整</b>')
    await app.tap('保存')
    await app.sees('保存成功')
    await expect.poll(() => app.call(seek('personalityList'))).toMatchObject({ data_list: [{ answer: '九点 <b>整</b>' }] })

    const { data_list: [pair] } = await app.call<{ data_list: { user_id: number }[] }>(seek('personalityList'))
    // With the one saved above these make twelve. Scrolling to the tenth must bring up the rest.
    const qa = Array.from({ length: 11 }, (_, at) => ({ question: `第${at}问`, answer: '略' }))
    await app.call(seek('personalityadd'), { qa })
    await app.open(answers)
    await app.find('个性化资讯10').scrollIntoViewIfNeeded()
    await app.sees('个性化资讯12')
    // Index 10 is the eleventh pair, far down the list. Saving must not throw the view back to the
    // top.
    const lateAnswer = page.getByLabel('答案', { exact: true }).nth(10)
    await lateAnswer.fill('详')
    await app.tap('保存')
    await app.sees('保存成功')
    await app.quiet()
    await expect(lateAnswer).toBeInViewport()
    await app.tap('添加')
    await expect(page.getByLabel('问题', { exact: true }).first()).toBeInViewport()
    // This is the pair just added and not yet saved. It goes without a question or a request,
    // which is why one `personalitydel` is expected below though two pairs are removed.
    await app.tap('删除个性化资讯1')
    await app.seesNo('个性化资讯13')
    await expect(async () => {
      await app.tap('删除个性化资讯1')
      await expect(page.getByText('确定要删除该条目吗？')).toBeVisible({ timeout: 500 })
    }).toPass()
    await app.tap('确定')
    await app.seesNo('个性化资讯12')
    expect(app.sent('seek/personalitydel')).toHaveLength(1)

    // Another member asks, and words the question differently from the stored 几点开门？, yet gets the
    // stored answer with its markup as plain text.
    await app.open(`${chat}?scene=2&id=${pair!.user_id}`, { member: newPhone() })
    await ask(page, '你们几点开门')
    await expect(log(page)).toContainText('九点 <b>整</b>')
  })
}

test('who leaves a question unanswered is held up on no other screen', async ({ app, page }) => {
  await app.open('/pages/brain/index', { member: true })
  await page.evaluate(() => location.hash = '/pages/brain/IndustryConsulting/ini?scene=1&id=10002')
  await expect(field(page)).toBeVisible()
  // Never released, so the question stays open until the test ends.
  await app.hold('seek/question')
  await ask(page, '在吗')
  await app.hasSent('seek/question', { content: '在吗' })
  await app.back()
  await app.isOn('/pages/brain/index')
  // `seesNo` passes at once when nothing is there, so a notice that turns up late needs time to
  // appear first.
  await page.waitForTimeout(1200)
  await app.seesNo('查询中...')
})

test('a consultation bears a reply without menu or tools, and needs no partner', async ({ app, page }) => {
  await app.answer('seek/questionmain', { to_user_info: { nickname: '顾问', hi: '你好' }, top_memnu: [] })
  await app.answer('user/tokenuserinfo', { avatar: '/icons/veldra.svg' })
  // The formatting has to show, but the handler must not run: its `throw` would be noted in
  // `app.faults` and fail the test.
  await app.answer('seek/question', { id: 7, content: '<p>先<b>列清单</b></p><img src="x" onerror="throw 1">' })
  await app.open('/pages/AIbrain/chatconsulting', { member: true })
  await app.sees('你好')
  // Opened without any query, the chat leaves `is_start` out and later sends an empty `touser_id`.
  expect(app.sent('seek/questionmain')[0]).not.toHaveProperty('is_start')
  await app.type('发消息...', '怎么开始')
  await app.tap('发送')
  await app.hasSent('seek/question', { content: '怎么开始', touser_id: '' })
  await expect(log(page).locator('b')).toHaveText('列清单')
  await expect(log(page).locator('img[src="/icons/veldra.svg"]')).toHaveCount(1)
  await app.tap('分享回答')
  await app.tap('取消分享')
})
