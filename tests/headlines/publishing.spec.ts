/*
 * Follows an article from the form to drafts, price, publishing and the offer to mirror it among
 * the short videos. `chooseCategory` and `write` fill in what several tests need. Besides the
 * screens, the tests check the bodies sent to `article/mysave` and `video/issue`. Two tests seed
 * the stored `release_form_data`, which brings up the offer without an article being written
 * first.
 */
import { type App, expect, test } from '../app'

const user = '/pages/top/user'

async function chooseCategory(app: App, row: string | RegExp, ...entries: string[]) {
  await app.tap(row)
  // Every entry has to be marked as selected before the next click, so that neither the next
  // column nor the confirmation is pressed while the picker is still settling.
  for (const entry of entries) {
    await app.page.locator('.van-picker-column__item', { hasText: entry }).click()
    await expect(app.page.locator('.van-picker-column__item--selected', { hasText: entry })).toBeVisible()
  }
  await app.tap('确定')
}

async function write(app: App, title: string) {
  await app.type('标题', title)
  // The tags and the line break are there to come back unchanged: later checks expect this very
  // text in the request and in the reader.
  await app.type('添加正文', '第一段 <b>照原样</b>\n第二段')
  await app.pick('封面选择')
  // The preview is awaited so that the next step doesn't overtake the cover.
  await expect(app.find('预览图片')).toBeVisible()
}

test('a paid document is drafted, priced, reopened and published', async ({ app }) => {
  test.slow()
  await app.open(`${user}/release`, { member: true })
  await app.tap('发布')
  await app.sees('请选择项目分类')
  // This picture is picked before the category makes the article a file. The draft is later
  // expected with `images: []`, so it must not be sent along.
  await app.pick('上传图片')
  await app.sees('文件上传成功')
  await chooseCategory(app, '项目分类', '知库', '管理工具')
  await app.pick('添加文件', 'a.png')
  await app.sees('仅支持 pdf|doc|docx|xls|xlsx|ppt|pptx 格式')
  // Four files exceed the limit of three, and the whole choice is turned down. The two picked next
  // are the ones that end up in `video`; the capital extension of the first has to be accepted.
  await app.pick('添加文件', 'a.pdf', 'b.pdf', 'c.pdf', 'd.pdf')
  await app.sees('最多只能上传3个文件')
  await app.pick('添加文件', '排班表.PDF', 'b.pdf')
  await app.sees('排班表.PDF')
  await app.seesNo('文件上传中')
  // The first cover fails to upload and is removed; `write` then picks another.
  await app.refuse('ueditor/index', { once: true })
  await app.pick('封面选择')
  await app.tap('删除图片')
  await write(app, '门店排班表')
  await app.tap('设置价格')
  await app.isOn(`${user}/setprice`)
  // The reload on the price screen shows that the unfinished form outlives the page's memory:
  // price and title still reach the draft afterwards.
  await app.page.reload()
  await app.type('价格', '12.5')
  await app.tap('提交')
  await app.sees('￥12.5')
  await app.tap('返回')
  await app.tap('确定')
  await app.hasSent('article/mysave', { is_draft: 1, type: 'file', images: [], is_buy: 1, price: '12.5' })
  await app.isOn(`${user}/draft`)

  // The reopened draft can't load its categories, so the form doesn't know whether this one may be
  // sold. Publishing has to wait for that answer.
  const mend = await app.refuse('article/articlecategorydata')
  await app.tap('门店排班表')
  await app.tap('发布')
  await expect.poll(() => app.sent('article/articlecategorydata')).toHaveLength(4)
  await app.quiet()
  // The one save counted here is the draft from before.
  expect(app.sent('article/mysave'), 'nothing is saved until the category has told that it is sold').toHaveLength(1)
  mend()
  await app.tap('服务繁忙，点击重试')
  await app.sees('知库 - 管理工具')
  await app.sees('文件2.pdf')
  await app.type('标题', '门店排班表（新版）')
  // The price screen is opened and left without submitting, so the price of 12.50 has to stay as
  // it was.
  await app.tap('￥12.50')
  await app.isOn(`${user}/setprice`)
  await app.back()
  await app.doubleTap('发布')
  await app.isOn(`${user}/creator`)
  await app.sees('门店排班表（新版）')
  await app.seesNo('同步发布到视频')
  // A second load of the draft, say on the way back from the price, would overwrite the changed
  // title.
  expect(app.sent('article/draftdetail')).toHaveLength(1)
  // `slice(1)` drops the draft's save. The single entry left shows that the double tap published
  // once.
  expect(app.sent('article/mysave').slice(1)).toMatchObject([{
    is_draft: 0,
    type: 'file',
    is_buy: 1,
    price: '12.50',
    content: '第一段 <b>照原样</b>\n第二段',
    video: [expect.stringMatching(/\.pdf$/), expect.stringMatching(/\.pdf$/)],
  }])
  await app.open(`${user}/draft`)
  await app.sees('没有数据或者返回重试')
})

test('a reopened draft keeps its pictures, appears in its channel and is mirrored', async ({ app }) => {
  test.slow()
  // The last six digits of the phone number tell this article from others in the search.
  const title = `茶市见闻${app.phone.slice(-6)}`
  await app.open(`${user}/release`, { member: true })
  await chooseCategory(app, '项目分类', '天下事', '城市')
  await write(app, title)
  // Seven pictures exceed the limit of six, and a video among pictures is refused too. The four
  // picked after that are what the draft keeps.
  await app.pick('上传图片', ...Array.from({ length: 7 }, (_, at) => `${at}.png`))
  await app.sees('最多只能上传6张图片')
  await app.pick('上传图片', 'a.png', 'b.mp4')
  await app.sees('不能同时选择视频和图片')
  await app.pick('上传图片', 'a.png', 'b.png', 'c.png', 'd.png')
  await app.tap('请选择位置')
  await app.tap('芳村茶叶市场')
  await app.tap('返回')
  await app.tap('确定')
  await app.isOn(`${user}/draft`)

  // The reply stays held for the rest of the test: the draft has to open and publish without it.
  await app.hold('article/config')
  await app.tap(title)
  await expect(app.find('预览图片4')).toBeVisible()
  await app.tap('发布')
  await app.sees('作品审核中，审核通过即发布成功')
  // After the refusal the offer has to remain, so that the same button can send it again.
  await app.refuse('video/issue', { once: true })
  await app.tap('确定')
  await app.sees('操作失败')
  await app.tap('确定')
  await app.sees('操作成功')
  // The pattern wants exactly five parts between commas: four followed by a comma and a last one.
  // That is the cover plus the four pictures.
  await app.hasSent('video/issue', {
    title,
    scene: 'top',
    dsp_type: '1',
    location: '广东省广州市荔湾区芳村大道中',
    image: expect.stringMatching(/^([^,]+,){4}[^,]+$/),
  })
  expect(await app.stored('release_form_data')).toBe('')

  await app.open(`/pages/top/search?id=2&title=${title}`)
  await app.tap(title)
  await app.sees('第一段 <b>照原样</b>')
  await app.open('/pages/KRvideo/my/my')
  await expect(app.page.getByRole('button', { name: title })).toBeVisible()
})

test('a text published from among the videos shows in the list, and a table in it keeps its columns', async ({ app }) => {
  await app.open(`${user}/creator`, { member: true })
  await app.tap('视频')
  // Neither the videos nor the rejected works would list a new text, so the tap on its title
  // succeeds if publishing has switched the list.
  await app.tap('未通过')
  await app.tap('发布作品')
  await chooseCategory(app, '项目分类', '天下事', '城市')
  await write(app, '春茶价目')
  // Lines with tabs become table rows. The last one has two tabs in a row, which makes three cells
  // with an empty one in the middle; the first line has no tab and gives no cell.
  await app.type('添加正文', '今年的价格：\n品名\t产地\t价格\n明前龙井\t\t380元')
  await app.tap('发布')
  await app.tap('春茶价目')
  await expect(app.page.locator('td')).toHaveText(['品名', '产地', '价格', '明前龙井', '', '380元'])
})

test('an offer whose answer is lost doesn\'t count as declined', async ({ app }) => {
  const release_form_data = { type: 'text', title: '茶市见闻', content: '第一段', cover: 'c.png', images: [], video: [] }
  await app.open(`${user}/creator`, { member: true, stored: { release_form_data } })
  // With the reply lost, nobody knows whether the video was made. The app leads to the records,
  // and the offer has to be there again on return.
  await app.loseReply('video/issue')
  await app.tap('确定')
  await app.sees('结果未知，请先查看记录')
  await app.isOn('/pages/KRvideo/my/my')
  await app.back()
  await app.sees('同步发布到视频')
})

test('an article too long for the short videos says so, and the offer stays', async ({ app }) => {
  const release_form_data = { type: 'text', title: '茶市见闻', content: '长'.repeat(2000), cover: 'c.png', images: [], video: [] }
  await app.open(`${user}/creator`, { member: true, stored: { release_form_data } })
  await app.tap('确定')
  const reason = await app.find('文字太长，无法发送').boundingBox()
  const offer = await app.page.getByRole('alertdialog').boundingBox()
  // The toast's lower edge, y plus height, has to lie above the dialog's top.
  expect(reason!.y + reason!.height, 'the toast leaves the dialog free').toBeLessThan(offer!.y)
  await app.sees('同步发布到视频')
})

test('an article is given up only on the member\'s word, and no step back finds a saved one', async ({ app }) => {
  const asks = '是否另存为草稿，取消则直接退出'
  await app.open(`${user}/creator`, { member: true })
  await app.tap('发布作品')
  const text = app.find('添加正文')
  await app.type('添加正文', '一行\n'.repeat(30))
  // A difference of 0 means that the field has grown with its thirty lines and doesn't scroll
  // inside itself.
  expect(await text.evaluate(field => field.scrollHeight - field.clientHeight), 'all of the text is in sight').toBe(0)
  await app.type('标题', '写了一半')
  await app.back()
  await app.sees(asks)
  // With the question open, a step back closes the question and leaves the form with its text.
  await app.back()
  await app.seesNo(asks)
  await expect(app.find('标题')).toHaveValue('写了一半')
  await app.tap('返回')
  await app.tap('取消')
  await app.isOn(`${user}/creator`)
  expect(app.sent('article/mysave')).toEqual([])

  await app.tap('发布作品')
  await app.type('标题', '初稿')
  await app.back()
  // The request gets no answer, so the draft may or may not exist. The form closes but keeps its
  // content for another try.
  await app.drop('article/mysave', { once: true })
  await app.tap('确定')
  await app.sees('结果未知')
  await app.isOn(`${user}/creator`)
  // The form has closed and kept it.
  await app.tap('发布作品')
  await app.tap('继续填写')
  await expect(app.find('标题')).toHaveValue('初稿')
  await app.tap('返回')
  await app.tap('确定')
  // Since the first attempt may have arrived after all, saving again needs a further confirmation.
  await app.tap('再次提交')
  await app.isOn(`${user}/draft`)
  await app.tap('初稿')
  await expect(app.find('标题')).toHaveValue('初稿')
  await app.type('标题', '二稿')
  await app.tap('返回')
  await app.tap('确定')
  await app.isOn(`${user}/draft`)
  await app.sees('二稿')
  await app.seesNo('初稿')
  // Behind the drafts comes the creator's screen: the form that was saved must not turn up again.
  await app.back()
  await app.isOn(`${user}/creator`)
})

test('drafts are deleted by a list of their ids', async ({ app }) => {
  // Made by direct calls before the list opens; the first one's id is kept to compare with the
  // deletion.
  const draft = (title: string) => app.call<{ id: number }>('top/api.php?s=article/mysave', { is_draft: 1, title })
  const { id } = await draft('旧稿')
  await draft('新稿')
  await app.open(`${user}/draft`, { member: true })
  await app.tap('管理')
  await app.tap('旧稿')
  await app.tap('删除')
  await app.tap('确定')
  await app.hasSent('article/deldraftarticle', { ids: [id] })
  await app.seesNo('旧稿')
  await app.sees('新稿')
})
