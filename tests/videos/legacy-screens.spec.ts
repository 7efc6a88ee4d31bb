/** The short-video screens that still ask the legacy backend. */
import { type App, expect, newPhone, test } from '../app'
import { feed } from './feed'
import { centre, publishWorks, video } from './own-works'

/**
 * The openid is derived from the phone of the test's own member, so the legacy screens read the
 * lists of the same member who published the works.
 */
const asOwnMember = (app: App) => ({ member: true as const, stored: { openid: `o-${app.phone}` } })
const ownId = async (app: App) => (await app.call<{ uid: number }>(video('my'))).uid

test('the statistics list comments and likes, delete a comment and lead to the liked work', async ({ app }) => {
  const [vid] = await publishWorks(app, '采青')
  const uid = await ownId(app)
  // A new phone keeps the praise and the comment apart from the owner, whose statistics are opened
  // below.
  const fan = newPhone()
  await app.call(video('praise'), { vid }, fan)
  await app.call(video('comment'), { vid, content: '[{"type":"text","conten":"好茶"}]' }, fan)

  await app.open(centre(`statisticalData?uid=${uid}&pichOn=4`), asOwnMember(app))
  await app.sees(':好茶')
  await app.tap('删除评论')
  await app.tap('确定')
  await app.sees('亲！您目前还没有评论哎')
  await app.tap('喜欢')
  await app.tap(/赞了你的视频，快去看看吧/)
  await app.isOn(`${feed}?uid=${uid}&tid=${vid}&cutTagsId=2&index=1`)
})

test('a fan leads to her detail, where she can be followed but her works not deleted', async ({ app }) => {
  const uid = await ownId(app)
  await app.call(video('attention'), { touid: uid }, '13800138001')
  await app.open(centre(`statisticalData?uid=${uid}`), asOwnMember(app))
  await app.tap('陈志远关注了你')
  await app.isOn(centre('detailedInformation?uid=10002'))
  await app.sees('♂男')
  await expect(app.page.getByLabel('删除作品')).toHaveCount(0)
  await app.tap('关注')
  await app.sees('关注成功')
  await app.tap('已关注')
  await app.sees('已取消关注')
})

test('a work is deleted after a question, and the further page of one\'s own detail skips none', async ({ app }) => {
  // Twelve works run from 第1集 to 第12集, and the newest must show at once. One is deleted before the
  // end of the list is reached, so 11 must be left. If the deletion moved a work across a page
  // border unseen, the count would be 10.
  await publishWorks(app, ...Array.from({ length: 12 }, (_, at) => `第${at + 1}集`))
  await app.open(centre(`detailedInformation?uid=${await ownId(app)}`), asOwnMember(app))
  await app.sees('第12集')
  await app.page.getByLabel('删除作品').first().click()
  await app.tap('确定')
  await app.sees('删除成功')
  // The scroll and the check are retried together, because a page that arrives makes the body
  // taller and the former end is no longer the end. The short timeout lets the next scroll follow
  // soon.
  await expect(async () => {
    await app.page.locator('.screen-body').evaluate(body => body.scrollTo(0, body.scrollHeight))
    await expect(app.find('没有更多了~')).toBeVisible({ timeout: 500 })
  }).toPass()
  await expect(app.page.getByLabel('删除作品')).toHaveCount(11)
})

test('the legacy editor saves texts, cover and works, and offers a removed work again', async ({ app }) => {
  const [first, second] = await publishWorks(app, '采青', '晒青')
  await app.open(centre('createCo'), asOwnMember(app))
  await app.type('请输入合集标题', '做茶')
  await app.pick('上传图片', 'cover.png')
  await app.tap('+添加作品')
  await app.sees('共2个作品')
  await app.type('请输入作品描述查找作品', '采青')
  await app.tap('搜索')
  await app.sees('共1个作品')
  await app.tap('采青')
  // A work that was added cannot be added twice: its button is disabled while the picker stays
  // open for the next one.
  await expect(app.page.getByRole('button', { name: /已添加/ })).toBeDisabled()
  await app.tap('清空')
  await app.tap('晒青')
  await app.tap('关闭')
  await app.tap('确认修改')
  await app.isOn(centre('myCollection'))
  await app.sees('做茶')

  const { list } = await app.call<{ list: { id: number }[] }>(video('mycollectionlist'))
  await app.open(centre(`createCo?id=${list[0]!.id}`))
  await expect(app.find('预览图片')).toBeVisible()
  // The collection was saved as 采青, 晒青. Removing the first entry and adding 采青 again puts it last,
  // which is why the final check expects the second id before the first.
  await app.page.getByRole('button', { name: '移除' }).first().click()
  await app.tap('+添加作品')
  await app.tap('关闭')
  await app.tap('+添加作品')
  // The locator has to match exactly one checkbox, so this also shows that only the removed work
  // is on offer, and that closing the picker without a choice did not tick it.
  await expect(app.page.getByRole('checkbox')).not.toBeChecked()
  await app.tap('采青')
  await app.tap('关闭')
  await app.tap('确认修改')
  await app.sees('保存成功')
  const { datas } = await app.call<{ datas: object[] }>(video('collectiondetail'), { collection_id: list[0]!.id })
  expect(datas).toMatchObject([{ cover_id: second }, { cover_id: first }])
})

test('a greeting template opens the feed in greeting mode; an invitation sends a guest to sign in', async ({ app }) => {
  await app.open('/pages/KRvideo/videoHome/newYearVideoTemplate')
  await app.tap('新春大吉')
  await app.isOn(`${feed}?tid=105&is_year=1&index=1&uid=0`)

  // No member is signed in here, so the invitation ends at the sign-in, which must still carry the
  // tid of 99.
  await app.open('/pages/KRvideo/videoHome/newYearVideoTemplate?tid=99')
  await app.sees('请先注册会员')
  await app.isOn('/pages/login/login?tid=99&type=year')
})
