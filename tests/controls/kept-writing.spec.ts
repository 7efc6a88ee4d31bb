/** What has been written and not sent outlasts its screen. */
import { App, expect, test } from '../app'

const publishing = '/pages/KRvideo/components_android/new_uploadfile'
const question = '上次填写的内容还没有提交'
const pictures = (app: App) => app.find('预览图片1')
const title = (app: App) => app.page.getByLabel('标题')

test('a short video\'s words and pictures come back after a step back and a reload, but not once it is published', async ({ app }) => {
  await app.open('/pages/KRvideo/my/my', { member: true })
  // Changing the hash moves to the screen without loading the document again, so what the app
  // holds in memory survives this step. Only the reload further down shows that the writing is
  // kept outside it.
  const enter = () => app.page.evaluate(url => void (location.hash = url), publishing)
  await enter()
  await app.type('作品描述', '明前采的')
  await app.type('标题', '春茶')
  await app.tap('完成编辑')
  await app.pick('上传图片', 'a.png')
  await expect(pictures(app)).toBeVisible()
  await app.back()
  await app.isOn('/pages/KRvideo/my/my')

  await enter()
  await app.sees(question)
  await app.tap('继续填写')
  await expect(title(app)).toHaveValue('春茶')
  await expect(app.page.getByLabel('作品描述')).toHaveValue('明前采的')
  await expect(pictures(app)).toBeVisible()

  await app.type('标题', '春茶上市')
  await app.page.reload()
  await expect(title(app)).toHaveValue('春茶上市')
  await expect(pictures(app)).toBeVisible()
  // A reload puts the words straight back. The question belongs to entering the screen anew, as
  // after the step back above.
  await app.seesNo(question)

  await app.tap('选择视频分类')
  await app.tap('确定')
  // Without `exact` a name matches by substring, so a button whose name merely contains 发布 would
  // match too.
  await app.page.getByRole('button', { name: '发布', exact: true }).click()
  await app.sees('发布成功')
  await expect(title(app)).toHaveValue('')
  await app.back()
  await enter()
  await app.quiet()
  await app.seesNo(question)
  await expect(title(app)).toHaveValue('')
})

test('what was chosen by taps alone outlasts a reload', async ({ app }) => {
  await app.open('/pages/home/settle', { member: true })
  for (const text of ['请选择', '餐饮食品', '茶叶酒水']) await app.tap(text)
  await app.sees('餐饮食品 / 茶叶酒水')
  await app.page.reload()
  await app.sees('餐饮食品 / 茶叶酒水')
})

test('a withdrawal without a reply asks before it goes out again, also once the app has been closed', async ({ app, page }) => {
  const [route, create] = ['/pages/group/user/withdraw', 'wallet/cash/Create']
  await app.open(route, { member: true })
  await app.type('提现金额', '1')
  // Has to be in place before the tap, or the reply would arrive and the result would be known.
  await app.loseReply(create)
  await app.tap('提交')
  await app.sees('结果未知')

  // A second page of the same context shares its local storage and cookies, but nothing from the
  // first page's memory or session storage.
  const again = new App(await page.context().newPage(), app.phone)
  await page.close()
  await again.open(route, { member: true })
  await again.sees('上次提交的内容可能已经成功')
  await again.tap('继续填写')
  await expect(again.page.getByLabel('提现金额')).toHaveValue('1')
  await again.tap('提交')
  await again.sees('上一次可能已经成功，仍要再次提交吗？')
  // The tap only raised the question. As nobody has confirmed it, no request may have left the new
  // page.
  expect(again.sent(create)).toEqual([])
})
