/*
 * Plays the exchange of contact details between two page owners: an invitation goes from one page
 * to the other, and the answer either opens the contacts or declines. One side acts on the
 * screens, while the other, where needed, acts through service calls under her own phone. The
 * first three journeys publish a page for each side before a screen opens; the last two rely on
 * the fixed page ids 503 and 501.
 */
import { expect, newPhone, test } from '../app'
import { ip, publishPage } from './own-page'

const directory = '/pages/ipmake/index'
const pageOf = ({ id }: { id: number }) => `/pages/ipmake/personIP6?id=${id}`
const locked = '交换IP后才能查看联系方式'

test('two members exchange contacts, from the invitation to the consent', async ({ app }) => {
  const owner = newPhone()
  const [mine, theirs] = [await publishPage(app), await publishPage(app, owner)]

  await app.open(pageOf(theirs), { member: true })
  await app.tap('电话')
  await app.sees(locked)
  await app.tap('交换IP')
  await app.sees('已发起交换IP')
  await app.tap('我知道了')
  await app.seesNo('已发起交换IP')
  // The first tap sent the invitation, so this one finds it pending and gets a different message.
  await app.tap('交换IP')
  await app.sees('已发起交换，请等待对方同意')
  // The service keeps the number to itself, whatever a screen does.
  await expect(app.call(ip('nav', 'list'), { id: `${theirs.id}-contacts_tel` })).rejects.toThrow(locked)
  // Agreeing takes an invitation from the other side. The owner has sent none, so the inviter
  // can't unlock the contacts by herself.
  await expect(app.call(ip('index', 'interchange'), { to_shop_id: theirs.id, type: 'agree' })).rejects.toThrow('没有等待回复的邀请')

  await app.open(directory, { member: owner })
  await expect(app.page.getByRole('alertdialog', { name: mine.name })).toBeVisible()
  await app.tap('同意交换')
  await app.sees('交换成功')
  await app.tap(mine.name)
  await app.tap('电话')
  await app.sees(app.phone)

  await app.open(pageOf(theirs), { member: true })
  // A count of zero would also hold on a page that is still loading, so the wait for a
  // neighbouring button comes first.
  await app.find('电话').waitFor()
  await expect(app.find('交换IP')).toHaveCount(0)
  await app.tap('电话')
  await app.isOn(`/pages/ipmake/engineeringpage?id=${theirs.id}-contacts_tel&userid=${theirs.id}`)
  await app.sees(owner)
})

test('who waits on the other\'s page sees the contacts as soon as she has agreed', async ({ app }) => {
  const owner = newPhone()
  const [mine, theirs] = [await publishPage(app), await publishPage(app, owner)]
  const agree = { to_shop_id: mine.id, type: 'agree' }
  await app.open(pageOf(theirs), { member: true })
  await app.tap('交换IP')
  await app.tap('我知道了')
  await app.tap('电话')
  await app.sees(locked)
  await app.call(ip('index', 'interchange'), agree, owner)
  // The screen was loaded before the consent and still offers the button; this tap makes it catch
  // up.
  await app.tap('交换IP')
  await app.sees('你们已经交换过IP')
  await expect(app.find('交换IP')).toHaveCount(0)
  await app.tap('电话')
  await app.sees(owner)
})

test('an invitation stays until an answer has arrived; the cross declines it', async ({ app }) => {
  const inviter = newPhone()
  // The inviter's page is published too, though its id isn't needed, because inviting takes a page
  // of one's own.
  const [mine] = [await publishPage(app), await publishPage(app, inviter)]
  await app.call(ip('index', 'interchange'), { to_shop_id: mine.id, type: 'invite' }, inviter)

  await app.open(directory, { member: true })
  await app.refuse('shop/index/interchange', { once: true })
  await app.tap('同意交换')
  await app.sees('服务繁忙')
  await app.quiet()
  await app.drop('shop/index/interchange', { once: true })
  // Counted before the tap, so that the poll below proves a fresh load of the list after the
  // failed answer. The invitation must outlast that load, or there would be no cross to tap.
  const asked = app.sent('shop/index/shoplist').length
  await app.tap('同意交换')
  await expect.poll(() => app.sent('shop/index/shoplist').length).toBeGreaterThan(asked)
  await app.quiet()
  await app.tap('关闭')
  await app.sees('已婉拒')
  expect(await app.call(ip('index', 'detail'), { id: mine.id }, inviter)).toMatchObject({ is_interchange: 0 })
})

test('a member without a page is asked to make one', async ({ app }) => {
  await app.open(pageOf({ id: 503 }), { member: true })
  await app.tap('交换IP')
  await app.sees('您还没有自己的IP')
  await app.seesNo('请先制作您的IP')
  await app.tap('去制作')
  await app.isOn('/pages/ipmake/ipmakelist')
  await app.back()
  await app.tap('再看看')
  await app.seesNo('您还没有自己的IP')
})

test('the owner opens her own contacts, and has nobody to invite', async ({ app }) => {
  await app.open(pageOf({ id: 501 }), { member: '13800138000' })
  await app.find('微信').waitFor()
  await expect(app.find('交换IP')).toHaveCount(0)
  await app.tap('微信')
  await app.sees('微信二维码')
})
