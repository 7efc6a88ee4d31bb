/** A settled company edits its sections, slides and codes. */
import { type App, expect, test } from '../app'
import { company, openAsOwner } from './own-company'

/**
 * The name matches as a part, so a row is found by its title whether its text goes on with 去编辑 or
 * 已完成.
 */
const row = (app: App, title: string) => app.page.getByRole('button', { name: title })
const group = (app: App, label: string) => app.page.getByRole('group', { name: label })

test('sections and a slide are edited, and seen on the public page', async ({ app }) => {
  test.slow()
  await openAsOwner(app, 'company')
  await expect(row(app, '顶部轮播图')).toContainText('去编辑')

  await app.tap('页面头部名称')
  await app.type('页面头部名称 :', '青禾 100% & 茶')
  await app.tap('提交')
  await app.isOn(`${company}/company`)

  await app.tap('顶部轮播图')
  await app.tap('提交')
  await app.sees('请上传轮播图')
  // Six pictures are offered, one more than the banner takes; the saved list below has five.
  await app.pick('上传图片', ...[1, 2, 3, 4, 5, 6].map(n => `${n}.png`))
  await app.tap('提交')
  await expect(row(app, '顶部轮播图')).toContainText('已完成', { timeout: 10_000 })
  // The first save was that of the page's name, so the banner is the second. The submission
  // without pictures in between must not have sent one. The field holds JSON text and has to be
  // parsed.
  const banner = JSON.parse(app.sent('shop/index/save')[1]!.banner as string) as { url: string }[]
  expect(banner).toHaveLength(5)

  await app.tap('品牌宣传')
  await app.tap('新增')
  await app.type('名称', '春茶上市')
  await app.tap('请选择')
  // Confirming without moving the wheel takes the first kind, which is sent as type 1.
  await app.tap('确定')
  await app.pick('选择图片')
  await app.tap('保存')
  await app.isOn(`${company}/slider`)
  await app.sees('春茶上市')
  const slide = app.sent('shopslider/saveslider')[0]!
  expect(slide).toMatchObject({ name: '春茶上市', type: 1 })
  // A picture slide goes without a cover, unlike the video slides of type 2 further down.
  expect(slide).not.toHaveProperty('cover')

  await app.back()
  await app.tap('预览')
  await app.isOn('/pages/alliance/companyDetails')
  await app.sees('青禾 100% & 茶')
  // Both uploads must appear on the public page with the very addresses that were saved. Being in
  // the document is enough, as a slide need not be in view.
  for (const url of [banner[0]!.url, slide.images_url])
    await expect(app.page.locator(`.screen:not(.covered) img[src="${url}"]`).first()).toBeAttached()
})

test('a section names its first empty field, and is sent once', async ({ app }) => {
  await openAsOwner(app, 'company')
  await app.tap('基本信息')
  await app.tap('提交')
  await app.sees('法定代表人不能为空')
  // Each field gets its own label as its value, so a value that ended up under the wrong key would
  // show in the request checked below.
  for (const label of ['法定代表人', '成立日期', '联系电话', '联系邮箱', '官网']) await app.type(`${label} :`, label)
  await app.tap('提交')
  await app.sees('企业LOGO不能为空')
  expect(app.sent('shop/index/save')).toEqual([])

  await app.pick(group(app, '企业LOGO').getByRole('button'))
  await app.doubleTap('提交')
  await app.isOn(`${company}/company`)
  await expect(row(app, '基本信息')).toContainText('已完成')
  // An array of one also proves that the double tap sent a single request.
  expect(app.sent('shop/index/save')).toMatchObject([{ legal_person: '法定代表人', url: '官网', logo: expect.stringContaining('http') }])
})

test('no section is edited before its values have come', async ({ app }) => {
  const info = 'shop/index/info'
  await app.refuse(info, { once: true })
  await openAsOwner(app, 'edit/contact')
  await app.sees('服务繁忙')
  await app.seesNo('传真')
  await app.tap('重新加载')
  await app.sees('传真')

  // The list has its values by now, but the editor asks for them again. That request fails, and
  // without values there must be no button to submit with.
  await app.drop(info, { once: true })
  await app.tap('地址')
  await app.sees('加载失败')
  await app.seesNo('提交')
  await app.tap('重新加载')
  await expect(app.page.getByLabel('地址 :')).toHaveValue('体育西路1号')
})

test('a save that ends after its editor was left shows in the list, and in the editor opened again', async ({ app }) => {
  const save = 'shop/index/save'
  const text = app.page.locator('.ql-editor')
  await openAsOwner(app, 'edit/department')
  await app.tap('市场部')
  await text.fill('春茶展')
  const release = await app.hold(save)
  await app.tap('提交')
  // The save has to be on its way before the editor is left, otherwise going back might come
  // first.
  await app.hasSent(save)
  await app.back()
  await app.isOn(`${company}/edit/department`)
  await app.tap('市场部')
  // While the save is held the editor shows what the service still has, which is nothing. It must
  // take up the new text by itself once the save ends.
  await expect(text).toHaveText('')
  release()
  await expect(text).toHaveText('春茶展')

  await app.back()
  await expect(row(app, '市场部')).toContainText('已完成')
})

test('a text is saved with the picture that was still on its way', async ({ app }) => {
  await openAsOwner(app, 'edit/department')
  await app.tap('市场部')
  await app.page.locator('.ql-editor').fill('春茶展')
  const release = await app.hold(/ueditor/)
  await app.pick('插入图片')
  await app.sees('上传中')
  await app.tap('提交')
  // Gives a hasty save time to show itself before the upload is let through. The one accepted must
  // hold the text followed by the picture.
  await app.quiet()
  release()
  await app.hasSent('shop/index/save', { market: expect.stringMatching(/春茶展.*<img/) })
})

test('the hotline stands first, once, and only where the alliance offers it', async ({ app }) => {
  const titles = app.page.locator('.section-row .title')
  // Meant for the first load alone: the service line is switched off there, so the list begins
  // without the hotline.
  await app.answer('shop/index/info', { id: 101, base_config: { is_service_info: 0 } }, { once: true })
  await openAsOwner(app, 'edit/contact')
  await expect(titles).toHaveText(['联系电话', '传真', '邮箱', '地址'])
  // After the first save the ready answer is used up and the hotline appears on top. Saving the
  // hotline itself next must not give it a second row.
  for (const title of ['传真', '客服热线']) {
    await app.tap(title)
    await app.type(`${title} :`, '020-1234567')
    await app.tap('提交')
    await app.isOn(`${company}/edit/contact`)
    await expect(titles).toHaveText(['客服热线', '联系电话', '传真', '邮箱', '地址'])
    await expect(row(app, title)).toContainText('已完成')
  }
})

test('a hand-over or a banner that cannot be read counts as empty', async ({ app }) => {
  // The stored text neither decodes nor parses as JSON, so the screen has nothing to edit and says
  // so.
  await app.open(`${company}/edit/text`, { member: '13800138000', stored: { settledobj: '%E0{' } })
  await app.sees('没有数据或者返回重试')

  // This answer stays in force, so list and editor both meet the broken banner. The editor asking
  // for pictures shows that it took the banner as empty.
  await app.answer('shop/index/info', { id: 101, banner: '[{"url":' })
  await app.open(`${company}/company`)
  await app.tap('顶部轮播图')
  await app.tap('提交')
  await app.sees('请上传轮播图')
})

test('a video slide is changed, and deleted after a refusal', async ({ app }) => {
  const files = { cover: 'sandbox://images/cover-tea.png', images_url: 'sandbox://videos/tea.mp4' }
  await openAsOwner(app, 'slideredit')
  await app.tap('保存')
  await app.sees('请选择分类')

  // Makes the video slide past the form, so that the test has a cover and a film to start from.
  await app.call('shared/union/api.php?s=shopslider/saveslider', { name: '茶园', type: 2, ...files })
  await app.open(`${company}/slider`)
  await app.tap('编辑')
  await app.type('名称', '走进茶园')
  await app.tap('删除视频')
  await app.pick('选择视频', 'garden.mp4')
  await app.tap('保存')
  await app.isOn(`${company}/slider`)
  await app.sees('走进茶园')
  // Only the film was exchanged: the old cover must go along unchanged, while the old film's
  // address may not.
  await app.hasSent('shopslider/saveslider', { type: 2, cover: expect.stringContaining('cover-tea'), images_url: expect.not.stringContaining('tea.mp4') })

  await app.refuse('shopslider/sliderdelete', { once: true })
  await app.tap('删除')
  await app.tap('确定删除')
  await app.sees('服务繁忙')
  // The reload of the list is held and never released, so the row has to vanish without waiting
  // for it.
  await app.hold('shopslider/sliderlist')
  await app.tap('确定删除')
  await app.sees('删除成功')
  await app.sees('没有数据或者返回重试')
})

test('a further QR code keeps its picture; only the first three places stay when cleared', async ({ app }) => {
  const places = app.page.locator('figure')
  await app.open(`${company}/edit/qrcode`, { member: '13800138000' })
  await app.pick('其他二维码')
  // The picture goes into the fourth place, and a fifth one stands open for the next.
  await expect(places).toHaveCount(5)
  // The source must be the uploaded address, not a local preview of the chosen picture.
  await expect(places.nth(3).locator('img')).toHaveAttribute('src', /^http/)

  await places.nth(1).getByLabel('删除图片').click()
  await app.seesNo('法人二维码')
  // Clearing one of the first three empties it but keeps its place, so five remain. Clearing the
  // fourth takes the place away too, which leaves four.
  await expect(places).toHaveCount(5)
  await places.nth(3).getByLabel('删除图片').click()
  await expect(places).toHaveCount(4)
})
