/*
 * Makes a role, chats with it and edits it, then checks that the twin's screens send nothing by
 * POST. What was entered when making the role is kept in one object and compared with both the
 * first request and the later edit.
 */
import { expect, test } from '../app'

const at = (name: string) => `/pages/brain/DigitalAvatar/${name}`

test('a role is made, talked to, and edited without losing anything', async ({ app, page }) => {
  const persona = '你是律师&顾问? 100%20 #可靠'
  // Lists that come as null must be taken as empty, so the invitation to create appears.
  await app.answer('seek/rolemain', { role_list: { data_list: null }, role_sys: { data_list: null } }, { once: true })
  await app.open(at('index'), { member: true })
  await app.tap('点击去创建')
  await app.tap('新建分身')
  await app.tap('确定')
  await app.sees('描述不能为空')
  await app.type(/^输入要创建的分身/, persona)
  await app.tap('确定')
  await app.isOn(at('fenshensite'))
  await app.type('称呼', '合同小律师')
  await app.tap('保存')
  await app.sees('头像不能为空')
  await app.pick(/设置头像/)
  await app.type(/^开场白是/, '把合同发来看看。')
  await app.type('个人介绍', '专看合同')
  await app.tap('男')
  await app.type('请选择出生日期', '1990-03-05')
  await app.tap('添加社会履历')
  await app.type('任职单位', '远山律所')
  await app.type('开始时间', '2015-07-01')
  await app.tap('新增爱好')
  await app.type('输入标签', ' 围棋 ')
  await app.tap('确定')
  await app.sees('新增成功')
  await app.tap('围棋')
  await app.tap('成熟稳重')
  await app.doubleTap('保存')
  await app.isOn(at('index'))
  const society = [{ name: '远山律所', start_time: '2015-07-01', end_time: '', experience: '' }]
  const made = { personal_identity: persona, birthday: '1990-03-05', personality: [3], hobby: [expect.any(Number)], society }
  expect(app.sent('seek/roleadd')).toMatchObject([{ ...made, gender: '2' }])
  // A new role has no role_id. Sending one belongs to the edit at the end.
  expect(app.sent('seek/roleadd')[0]).not.toHaveProperty('role_id')

  // The list shortens the five-character name to its first three and dots.
  await app.tap('合同小...')
  await app.sees('把合同发来看看。')
  await page.getByLabel('消息', { exact: true }).fill('违约金怎么写？')
  await page.keyboard.press('Enter')
  await app.sees('示例回答')

  // Dropped for the rest of the test, so saving must still send all fields of the role though this
  // request keeps failing.
  await app.drop('seek/roleaddmain')
  await app.open(at('fenshenlist?type=1'))
  await app.tap('合同小律师')
  await app.sees('加载失败')
  await app.tap('保存')
  await app.hasSent('seek/roleadd', { ...made, gender: 2, role_id: expect.any(Number) })
})

test('the twin\'s screens keep to the phone', async ({ app, page }) => {
  // Collection starts before the first screen opens, so requests made while loading count too.
  const posts: string[] = []
  page.on('request', request => request.method() === 'POST' && posts.push(request.url()))
  await app.open(at('luanshengchat'))
  await page.getByLabel('消息', { exact: true }).fill('在吗')
  await page.keyboard.press('Enter')
  await expect(page.getByRole('log')).toContainText('在吗')

  await app.open(at('luanshengsite'))
  await app.tap('保存')
  await app.tap('去编辑')
  await app.type('昵称', '小林')
  await app.tap('女')
  await app.sees('保存失败')
  expect(posts).toEqual([])
})
