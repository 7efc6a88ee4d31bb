/*
 * Takes hot-topic articles from draft to publication, comments, replies and deletion, and checks
 * what was sent as well as what is shown. Two families of screens share the main journey, with the
 * routes and the success notice taken from a table. Several steps lose a reply on purpose: the
 * request has taken effect, so the screen must end up showing the real state and not a failure.
 * Drafts are stored under their title, which the draft tests rely on.
 */
import { type App, expect, test } from '../app'
import { tapTwice } from '../taps'

const families = [
  {
    editor: '/pages/brain/HotTopic/addHot',
    feed: '/pages/brain/HotTopic/index',
    article: '/pages/brain/HotTopic/ini',
    own: '/pages/brain/HotTopic/WorkManagement',
    published: '添加成功',
  },
  {
    editor: '/pages/AIbrain/brain_addhotspot',
    feed: '/pages/AIbrain/brainhotspot_home',
    article: '/pages/AIbrain/hotspotdetails',
    own: '/pages/AIbrain/brain_workmanagement',
    published: '审核通过即发布成功',
  },
]

/**
 * Waits until the field is empty again, so that a following comment is not typed while the last
 * one is still there.
 */
async function say(app: App, text: string) {
  await app.type('写评论', text)
  await app.page.keyboard.press('Enter')
  await expect(app.find('写评论')).toHaveValue('')
}

/**
 * The click needs exactly one matching article, so the text passed in has to be unique among those
 * on screen.
 */
const answer = (app: App, text: string) =>
  app.page.getByRole('article').filter({ hasText: text }).getByRole('button', { name: '回复' }).click()

for (const { editor, feed, article, own, published } of families) {
  test(`an article is drafted, reopened, published, commented and deleted from ${editor}`, async ({ app }) => {
    // Holds characters with a meaning in addresses, so a draft or article looked up by an
    // unescaped title would not be found.
    const title = `A&B?%20/${app.phone}`
    // The draft is written in the first family's editor and reopened in the one under test, so
    // both must read the same drafts.
    await app.open(families[0]!.editor, { member: true })
    await app.type('标题', title)
    await app.type('输入内容（支持换行）', '第一行\n第二行')
    await app.drop('ueditor/index', { once: true })
    await app.pick('添加图片', 'a.png', 'b.png')
    await app.sees('上传失败: 未知错误')
    // One lost upload request must leave neither picture behind, so the second pick starts from
    // none.
    await expect(app.page.getByLabel(/预览图片/)).toHaveCount(0)
    await app.pick('添加图片', 'a.png', 'b.png')
    await app.sees('图片上传成功')
    await app.tap('草稿箱')
    await app.sees(title)

    await app.open(editor)
    await app.tap('草稿箱')
    await app.tap(title)
    await expect(app.find('标题')).toHaveValue(title)
    // Two pictures were uploaded and one is removed, hence the single address expected in imgs
    // below.
    await app.tap('删除图片1')
    await app.tap('确定')
    await app.doubleTap('发布')
    await app.sees(published)
    await app.isOn(feed)
    expect(app.sent('seek/hotspotadd')).toEqual([
      expect.objectContaining({ title, content: '第一行\n第二行', imgs: [expect.stringMatching(/^http/)] }),
    ])

    await app.tap(title)
    await app.isOn(article)
    // The answer is held back so that both taps land before it arrives. They must count as one
    // like and send one request.
    const release = await app.hold('seek/hotspotlike')
    await app.doubleTap('点赞')
    await release()
    await expect(app.page.getByRole('button', { name: '点赞 1', exact: true })).toBeVisible()
    expect(app.sent('seek/hotspotlike')).toHaveLength(1)
    await app.tap('评论')
    await app.sees('0条评论')
    await say(app, '好  文[%3] ')
    // The mark [%3] becomes a picture part with the value 3. The two spaces inside the text are
    // kept, while the one after the mark leaves no part of its own.
    await app.hasSent('seek/hotspotcomment', { content: '[{"type":"text","conten":"好  文"},{"type":"img","conten":"3"}]' })
    await app.sees('1条评论')
    await app.loseReply('seek/hotspotcomment', { once: true })
    await say(app, '再来一次')
    await app.sees('2条评论')

    await app.open(own)
    await app.page.getByRole('tab', { name: '已发布' }).click()
    await app.tap('管理')
    await app.tap(`选择${title}`)
    await app.tap('删除 1 项')
    await app.loseReply('seek/hotspotdel', { once: true })
    await app.tap('确定')
    await app.sees('没有相关数据')
    await app.hasSent('seek/hotspotmylist', { page: '1', status: '1' })
  })
}

// An empty reply_id addresses the comment itself, and digits address one of the replies under it.
test('a reply goes to whom it was meant for, and the next one to the comment again', async ({ app }) => {
  await app.open('/pages/AIbrain/hotspotdetails?id=3', { member: true })
  await app.loseReply('seek/hotspotfollow', { once: true })
  await app.tap('关注')
  await app.sees('已关注')
  await app.tap('评论')
  await say(app, app.phone)
  await answer(app, app.phone)
  await app.sees('0条回复')
  await say(app, '其一')
  await app.hasSent('seek/hotspotcommentreply', { reply_id: '' })

  await answer(app, '其一')
  // Entering and leaving the field without typing must not lose the reply chosen as the target.
  await app.find('写评论').focus()
  await app.find('写评论').blur()
  await say(app, '其二')
  await app.hasSent('seek/hotspotcommentreply', { reply_id: expect.stringMatching(/^\d+$/) })
  await say(app, '其三')
  await app.hasSent('seek/hotspotcommentreply', { reply_id: '' })

  // Picks a reply as the target and then leaves. Once the comment is opened again that choice must
  // be forgotten, so 其四 goes out with an empty reply_id.
  await answer(app, '其一')
  await app.back()
  await app.sees(/\d+条评论/)
  await answer(app, app.phone)
  await app.sees('3条回复')
  // The reply is sent but the list that should follow is lost, so a retry has to bring the count
  // from 3 to 4.
  await app.drop('seek/hotspotcommentreplylist', { once: true })
  await say(app, '其四')
  await app.seesNo('其一')
  await app.tap(/重新加载|点击重试/)
  await app.hasSent('seek/hotspotcommentreply', { reply_id: '' })
  await app.sees('4条回复')
  // Two taps may remove one reply, not two: 4 becomes 3 with a single request.
  await tapTwice(app.page.getByRole('button', { name: '删除' }))
  await app.sees('3条回复')
  expect(app.sent('seek/hotspotcommentreplydel')).toHaveLength(1)
  await app.loseReply('seek/hotspotcommentreplydel', { once: true })
  await app.tap('删除')
  await app.sees('2条回复')
})

test('a draft taken further on a screen above is not undone by the one below', async ({ app }) => {
  await app.open(families[0]!.editor, { member: true })
  await app.type('标题', '同名')
  await app.tap('草稿箱')
  await app.tap('同名')
  await app.isOn(families[0]!.editor)
  await app.type('输入内容（支持换行）', '后来写的')
  // The lower editor still holds 同名 without the later text. Returning to it must not write that
  // older copy over the draft.
  await app.back()
  await app.isOn('/pages/brain/HotTopic/drafts')
  await app.sees('后来写的')
  await app.back()
  await app.isOn(families[0]!.editor)
  // A new title in the lower editor makes a second draft, and the first one has to remain beside
  // it.
  await app.type('标题', '另一篇')
  await app.tap('草稿箱')
  await app.sees('另一篇')
  await app.sees('后来写的')

  await app.tap('管理')
  await app.tap('选择同名')
  await app.tap('删除 1 项')
  await app.tap('确定')
  await app.seesNo('后来写的')
  expect(await app.stored('draft_同名')).toBeFalsy()
})

test('what is among no drafts is offered to its author again', async ({ app, page }) => {
  // Five characters repeated thirty times give 150. No title goes with them at first, so they are
  // not kept among the drafts.
  const text = '写了很久。'.repeat(30)
  for (const { editor } of families) {
    await app.open(editor, { member: true })
    await page.locator('textarea').fill(text)
    await app.open(editor)
    await app.tap('继续填写')
    await expect(page.locator('textarea')).toHaveValue(text)
  }

  await app.open(families[0]!.editor)
  await app.tap('重新开始')
  await app.type('标题', '有标题的')
  await page.locator('textarea').fill(text)
  // With a title the text survives a reload and is then listed as a draft, so a freshly opened
  // editor must start empty and offer nothing.
  await page.reload()
  await expect(page.locator('textarea')).toHaveValue(text)
  await app.tap('草稿箱')
  await app.sees('有标题的')
  await app.open(families[0]!.editor)
  await app.quiet()
  await expect(page.locator('textarea')).toHaveValue('')
  await app.seesNo('继续填写')
})

test('an article published without a reply is not said to have failed', async ({ app }) => {
  await app.open(families[1]!.editor, { member: true })
  await app.type('标题', '没有回音')
  await app.type('请输入正文...', '正文')
  await app.loseReply('seek/hotspotadd', { once: true })
  await app.tap('发布')
  await app.sees('结果未知，请先查看记录')
})

test('an article whose record has no id is liked and kept under the one it was opened with', async ({ app }) => {
  // The record has no id, so the one from the address must be used. The likes come as text and
  // must be added to as a number: 12 becomes 13, not 121.
  await app.answer('seek/hotspotdetail', { detail: { title: '无号', likes: '12' } })
  await app.open('/pages/brain/HotTopic/ini?id=4', { member: true })
  await app.tap('点赞')
  await expect(app.page.getByRole('button', { name: '点赞 13', exact: true })).toBeVisible()
  await app.tap('收藏')
  await app.hasSent('seek/hotspotfavorite', { id: '4' })
})

test('the income stands without goods, and the statistics follow their range', async ({ app }) => {
  await app.answer('seek/hotspotincome', { total_income: '88.50', cash_balance: '12.00', exchange_goods: { data: [] } })
  await app.open('/pages/AIbrain/brain_profitcenter', { member: '13800138000' })
  await app.sees('88.50')
  await app.sees('没有相关数据')

  await app.open('/pages/brain/HotTopic/DataCenter')
  await app.hasSent('seek/hotspotdatas', { day: '1' })
  await app.tap('近7天')
  await app.hasSent('seek/hotspotdatas', { day: '7' })
  await app.sees('新增粉丝')
})
