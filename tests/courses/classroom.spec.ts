/*
 * Takes a new member through running a classroom on each platform: applying, adding a lecturer,
 * then a course that names this lecturer, and deleting it. The steps build on each other within
 * one test, so their order can't change. Other tests check that a form whose record failed to load
 * offers no saving, and that notices can be edited. Results are read from the requests sent, from
 * the service itself, or from the screen.
 */
import { expect, test } from '../app'
import { pathOf, platforms } from './platforms'

for (const { word, centre, profile, editor, lecturer, menu, category, group } of platforms) {
  test(`${word}: a classroom applies, and adds a lecturer and a course with a video`, async ({ app, page }) => {
    // The phone in the title keeps the search by `keywords` further down to this member's own
    // course.
    const title = `新课${app.phone}`
    await app.open(centre, { member: true })
    await app.tap(menu.join)
    await app.type('请输入名称', '小林课堂')
    await app.type('请输入您的微信号', 'xiaolin')
    await app.tap('我是机构')
    await app.tap('请选择知识课堂')
    await app.tap(group)
    await app.tap('工贸企业')
    await app.find('提交').dblclick()
    await app.sees(/提交成功/)
    // The comparison covers the whole list of requests, so a second one from the double click
    // would fail it.
    expect(app.sent('shop/index/save')).toEqual([expect.objectContaining({ auth_type: '1', category_id: '11' })])
    // The status turns to 2 some time after the application was sent, so it is polled before the
    // classroom is used.
    await expect.poll(() => app.call(pathOf(word, 'shop/index/info'))).toMatchObject({ status: 2 })

    await app.open(centre)
    await app.tap('团队管理')
    await app.tap('添加讲师')
    await app.pick('上传图片')
    await app.type('讲师姓名', '林老师')
    await app.find('提交').dblclick()
    await expect.poll(app.route).not.toBe(lecturer)
    expect(app.sent('shop/lecturer/save'))
      .toEqual([expect.objectContaining({ name: '林老师', status: 1, avatar: expect.stringContaining('/files/') })])

    await app.open(centre)
    await app.tap(menu.courses)
    await app.tap('添加课程')
    await app.pick('上传图片')
    await app.type('课程名称', title)
    await app.type('课程价格', '12.50')
    await app.type('简介', '一节就够')
    await app.tap('请选择课程分类')
    for (const name of category) await app.tap(name)
    await app.tap('结束时间')
    await app.tap('确定')
    // The end is chosen in two steps, each with its own 确定. The heading is still there after the
    // first, which shows that the second step is due.
    await expect(page.getByRole('heading', { name: '结束时间' })).toBeVisible()
    await app.tap('确定')
    await app.tap('任课老师')
    await app.tap('林老师')
    await app.tap('确定')
    await app.type('请输入标题', '第一节')
    await app.tap('提交')
    // The section has a title but no video yet, so the form refuses. The same form is then
    // completed and sent.
    await app.sees('请填写完整的课程小节')
    await app.pick('上传视频', 'a.mp4')
    await app.tap('提交')
    await expect.poll(app.route).not.toBe(editor)
    await app.hasSent('shop/goods/save', { section: [{ title: '第一节', url: expect.stringContaining('.mp4') }] })
    // An array has to match in length too, so exactly one course is found. `section` was sent as a
    // list and comes back as the number of sections.
    expect(await app.call(pathOf(word, 'shop/goods/list'), { keywords: title }))
      .toMatchObject({ data: [{ title, price: '12.50', section: 1 }] })

    await app.open(centre)
    await app.tap(menu.courses)
    await app.tap('删除')
    await app.tap('确定')
    await app.sees('暂无课程')
  })

  test(`${word}: nothing can be saved over a record that didn't load`, async ({ app }) => {
    const forms = [[profile, 'user/tokenuserinfo'], [`${editor}?id=1`, 'shop/goods/mylist'], [`${lecturer}?id=1`, 'shop/lecturer/list']]
    for (const [route, path] of forms as [string, string][]) {
      // Fails once only, so that 重新加载 gets the record and the form may offer 提交 again.
      await app.drop(path, { once: true })
      await app.open(route, { member: '13800138000' })
      await app.sees('加载失败')
      await app.seesNo('提交')
      await app.tap('重新加载')
      await app.sees('提交')
    }
    // The stored picture isn't shown, and is kept all the same.
    await app.refuse('shop/lecturer/save')
    // Works on the screen that the loop left open, so the lecturer's form has to stay last in
    // `forms`. The refusal keeps the stored record as it was.
    await app.tap('提交')
    await app.hasSent('shop/lecturer/save', { id: 1, name: '沈若兰', avatar: expect.stringContaining('avatar-woman') })
  })
}

test('a notice is added, changed and shown to the classroom', async ({ app }) => {
  await app.call(pathOf('school', 'shop/index/save'), { name: '课堂', contacts_weixin: 'w', category_id: 11 })
  await app.open('/pages/college/user/notice', { member: true })
  await app.tap('添加公告')
  await app.type('标题', '停课一周')
  await app.type('内容', '下周恢复')
  // The notice is submitted only once the classroom's status has become 2.
  await expect.poll(() => app.call(pathOf('school', 'shop/index/info'))).toMatchObject({ status: 2 })
  await app.tap('提交')
  await app.tap('编辑')
  await app.type('标题', '停课两周')
  await app.tap('提交')
  await app.sees('停课两周')
  await app.seesNo('停课一周')
})
