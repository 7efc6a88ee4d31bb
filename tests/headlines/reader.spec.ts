/*
 * Tests the readers for texts, videos and files: turning to the next by a swipe, likes, comments,
 * buying, opening documents and signing in on the way. `article` asks the service directly, so
 * that the screen can be compared with what is stored. Counts are read first and then checked as
 * differences, which keeps the tests free of fixed numbers. Where timing matters, a reply is held,
 * the screen is used meanwhile, and then the reply is released.
 */
import { readFile } from 'node:fs/promises'
import { type App, expect, test } from '../app'
import { playing, plays, swipe } from '../controls/paging'

/**
 * `video` is a string for files as well: there it holds a JSON list of document addresses.
 */
interface Detail { data: { title: string, video: string, like_count: number, is_lock: number } }

const article = async (app: App, id: number) => (await app.call<Detail>('top/api.php?s=article/detail', { id })).data
/**
 * The name has to be followed by a space or the end: 点赞 finds "点赞 12" but not a longer word that
 * begins the same way.
 */
const button = (app: App, name: string) => app.page.getByRole('button', { name: new RegExp(`^${name}( |$)`) })
/**
 * A reply sits inside the comment it answers, so its words match both elements. The last match is
 * the inner one.
 */
const comment = (app: App, words: string) => app.page.locator('.comment').filter({ hasText: words }).last()

/** Waits until this article alone is in sight. */
const shows = async (app: App, title: string) => expect(app.page.locator('.reader-page h2')).toHaveText([title])

/** Leaves so many px of the article unread. */
const readUpTo = ({ page }: App, rest: number) => page.locator('.reader-page').evaluate(async (text, rest) => {
  // Pictures still loading would change the height after the scroll, and the distance to the end
  // would be wrong.
  await Promise.all([...text.querySelectorAll('img')].map(picture => picture.decode()))
  // With a height of 2000, a window of 700 and a rest of 100, this scrolls to 1200.
  text.scrollTo(0, text.scrollHeight - text.clientHeight - rest)
}, rest)

const unread = ({ page }: App) => page.locator('.reader-page').evaluate(text =>
  Math.round(text.scrollHeight - text.clientHeight - text.scrollTop))

async function send(app: App) {
  // The field empties once the comment is accepted, so waiting for that keeps the next step from
  // running ahead. Where a refusal is expected, the key is pressed directly instead.
  await app.page.getByLabel('写评论').press('Enter')
  await expect(app.page.getByLabel('写评论')).toHaveValue('')
}

test('a member turns the page at the end of an article, likes the next, comments, replies and deletes', async ({ app }) => {
  const [first, second] = [await article(app, 101), await article(app, 102)]
  await app.open('/pages/top/index', { member: true })
  await app.page.getByRole('navigation').getByRole('button', { name: '资讯' }).click()
  await app.page.locator('.picture-row').filter({ hasText: first.title }).getByText('立即查看').click()
  await shows(app, first.title)
  // Reading, also up to the end and back from it, turns nothing. A finger that rests before it lifts throws nothing on.
  await readUpTo(app, 100)
  // The swipe uses up the remaining 100 px and has to stop at the end instead of turning the page.
  await swipe(app, 'up', () => app.quiet())
  await expect.poll(() => unread(app)).toBe(0)
  await swipe(app, 'down', () => app.quiet())
  await expect.poll(() => unread(app)).toBeGreaterThan(0)
  await app.quiet()
  // One request, for the article that was opened: neither swipe has asked for a neighbour.
  expect(app.sent('article/detail')).toHaveLength(1)

  // A turn that fails leaves the article, and its own comments.
  await readUpTo(app, 0)
  // The turn fails in two ways, refused by the service and without a network. Each has its own
  // message, and the first article has to stay in place.
  await app.refuse('article/detail', { once: true })
  await swipe(app, 'up')
  await app.sees('服务繁忙')
  await app.page.context().setOffline(true)
  await swipe(app, 'up')
  await app.sees('没有网络，请稍后再试')
  await app.page.context().setOffline(false)
  await app.seesNo(/加载失败/)
  await app.quiet()
  await shows(app, first.title)
  await button(app, '评论').click()
  // The comments have to belong to 101, although the reader has tried to move on to 102.
  await app.hasSent('article/commentsList', { article_id: '101', page: '1', page_size: '20' })
  await app.page.locator('.comment').last().scrollIntoViewIfNeeded()
  await app.sees('没有更多了...')
  await app.hasSent('article/commentsList', { article_id: '101', page: '2' })
  await app.tap('关闭')
  await expect(app.page.getByRole('dialog')).toHaveCount(0)

  await swipe(app, 'up')
  await shows(app, second.title)
  // While the reply is held, the second tap meets a like under way. It must neither send another
  // nor take the first one back.
  const release = await app.hold('article/like')
  await app.doubleTap(button(app, '点赞'))
  await release()
  await expect(button(app, '点赞')).toHaveText(String(second.like_count + 1))
  expect(app.sent('article/like')).toMatchObject([{ id: 102 }])
  await button(app, '收藏').click()
  await expect(button(app, '收藏')).toHaveAttribute('aria-pressed', 'true')

  const count = Number(await button(app, '评论').textContent())
  const words = `有用😀${app.phone}`
  await button(app, '评论').click()
  await app.type('写评论', words)
  await app.tap('表情')
  // In the field the picture is the plain mark `[%7]`; the sent comment shows it as an image.
  await app.tap('表情7')
  await app.refuse('article/comments', { once: true })
  await app.page.getByLabel('写评论').press('Enter')
  await app.sees('服务繁忙')
  await expect(app.page.getByLabel('写评论')).toHaveValue(`${words}[%7]`)
  // Sooner it would be the rest of a double press.
  await app.page.waitForTimeout(500)
  await send(app)
  await expect(comment(app, words).getByAltText('表情7')).toBeVisible()

  const reply = `再补一句${app.phone}`
  const answer = async () => {
    await comment(app, words).getByRole('button', { name: '回复' }).first().click()
    await app.type(/^回复 /, reply)
    await send(app)
    await expect(comment(app, words)).toContainText(reply)
    // The comment and its reply make two more. From 5 the count goes to 7, back to 6 when the
    // reply is deleted, and from 7 to 5 when a comment goes together with its reply.
    await app.sees(`${count + 2}条评论`)
  }
  await answer()
  await comment(app, reply).getByLabel('赞').click()
  await expect(comment(app, reply).getByLabel('赞')).toHaveText('1')
  // The second tap must not hit the confirmation that the first has opened.
  await app.doubleTap(comment(app, reply).getByRole('button', { name: '删除' }))
  await app.quiet()
  expect(app.sent('article/deleteComment')).toEqual([])
  await app.tap('确定')
  await app.seesNo(reply)
  await app.sees(`${count + 1}条评论`)

  // The service has the reply but its answer is lost. `answer` expects the same as before: an
  // empty field, the reply in place and a count two higher.
  await app.loseReply('article/comments', { once: true })
  await answer()
  await comment(app, words).getByRole('button', { name: '删除' }).first().click()
  await app.tap('确定')
  await app.seesNo(words)
  await app.sees(`${count}条评论`)
  expect(await article(app, 102)).toMatchObject({ user_like: 1, user_favor: 1, comment_count: count })
})

test('a like shows in the list beneath, also if its reply comes later', async ({ app }) => {
  await app.open('/pages/top/index', { member: true })
  const likes = app.page.locator('article.card').first().locator('.counter').first()
  const before = Number(await likes.textContent())
  await app.page.locator('article.card .title').first().click()
  // The reply arrives when the reader has already closed, and the card in the list still has to
  // count it.
  const release = await app.hold('article/like')
  await button(app, '点赞').click()
  await app.back()
  await release()
  await expect(likes).toHaveText(String(before + 1))
})

test('a paid file stays locked until the provider has the money, and then opens', async ({ app }) => {
  await app.open('/pages/top/fileDetail?id=501', { member: true })
  await app.tap('打开文件')
  await app.sees('未购买，请先购买')
  await app.tap('立刻购买')
  await app.tap('支付宝')
  await app.tap(/确认购买/)
  await app.tap('取消')
  await app.sees('支付失败')
  await app.hasSent('order/pay', { payment_id: '2', application_client_type: 'android' })
  const locked = await article(app, 501)
  expect(locked.is_lock).toBe(1)
  // Before payment, the article must not give away the document's address.
  expect(locked.video).not.toContain('http')

  // An order whose panel was closed stays unpaid.
  const make = await app.hold('buy/add')
  await app.tap(/确认购买/)
  await app.back()
  await app.seesNo(/确认购买/)
  // Waiting begins before the order is released, since a response that came earlier would be
  // missed. The pattern also accepts an encoded slash.
  const made = app.page.waitForResponse(/buy(\/|%2F)add/)
  make()
  await made
  await app.quiet()
  // The single payment is the cancelled one: an order that arrives after its panel has closed must
  // not start another.
  expect(app.sent('order/pay')).toHaveLength(1)

  await app.tap('立刻购买')
  await app.tap('微信支付')
  const release = await app.hold('buy/add')
  await app.doubleTap(/确认购买/)
  await release()
  // The service may hear of the payment later than the app: until then the article is asked for, and not offered again.
  const publish = await app.answer('article/detail', { data: locked })
  // The count before payment. More than `asked + 1` afterwards means at least two new requests, so
  // the app keeps asking while the article is still locked.
  const asked = app.sent('article/detail').length
  await app.tap('支付')
  await app.sees('支付成功')
  await expect.poll(() => app.sent('article/detail').length).toBeGreaterThan(asked + 1)
  await app.seesNo(/确认购买|立刻购买|已购买/)
  publish()
  await app.sees('已购买')
  await app.seesNo(/确认购买|立刻购买|打开文档/)
  // Cancelled, closed and paid make three orders; the double tap has added none.
  expect(app.sent('buy/add')).toHaveLength(3)

  await app.tap('打开文件')
  const saving = app.page.waitForEvent('download')
  await app.tap('打开')
  // latin1 turns each byte into one character, so binary parts of the file don't disturb the
  // search.
  const document = await readFile(await (await saving).path(), 'latin1')
  expect(document).toMatch(/^%PDF-/)
  // The document holds its title as hex of big-endian UTF-16, while Node writes little-endian;
  // `swap16` exchanges the bytes. 采 (U+91C7) is c791 before and 91c7 after.
  expect(document).toContain(Buffer.from(locked.title.slice(0, 8), 'utf16le').swap16().toString('hex'))

  await swipe(app, 'up')
  await shows(app, (await article(app, 502)).title)
  await app.sees('立刻购买')
})

test('a free article opens its documents by itself, but no program', async ({ app }) => {
  // The second address ends in .pdf only within its query; its path names an .apk. Judging by the
  // end of the whole address would let it through.
  const video = JSON.stringify([
    `${process.env.APP_ADDRESS}/services/documents/501.pdf?v=1`,
    'https://elsewhere.example/setup.apk?a=.pdf',
  ])
  await app.answer('article/detail', { data: { ...await article(app, 501), title: '合同范本', is_buy: 0, video } })
  const asked: string[] = []
  // Listening starts before the screen opens, so early requests count too. What is kept is the
  // part after the last slash, query included.
  app.page.on('request', request => void asked.push(request.url().split('/').at(-1)!))
  await app.open('/pages/top/fileDetail?id=501')
  await app.sees('文件有误')
  await app.sees('合同范本.pdf')
  expect(asked).toContain('501.pdf?v=1')
  expect(asked).not.toContain('setup.apk?a=.pdf')
})

test('a guest watches videos in silence, unfolds replies, and is asked to sign in for a like', async ({ app }) => {
  await app.open('/pages/top/videoDetail?id=302')
  await app.tap('静音')
  await swipe(app, 'up')
  const { title, video } = await article(app, 303)
  const clip = /([^/]*)\.mp4/.exec(video)![1]!
  await shows(app, `@${title}`)
  await plays(app, clip)
  // Sound was turned off on the previous video, and the choice has to carry over to this one.
  await expect(app.page.locator('video')).toHaveJSProperty('muted', true)
  await app.page.mouse.click(150, 300)
  expect(await playing(app)).toEqual([clip])

  await button(app, '评论').click()
  await app.tap('展开2条回复')
  await app.sees('谢谢，后面还会接着写')
  // With the comments open, a swipe belongs to them. The two article requests counted below are
  // 302 and 303, so no page was turned.
  await swipe(app, 'down')
  await comment(app, '谢谢，后面还会接着写').getByRole('button', { name: '回复' }).click()
  await expect(app.page.getByLabel('写评论')).toHaveAttribute('placeholder', /^回复 /)
  // Leaving the empty field drops the person being answered, and the next text would be a comment
  // of its own.
  await app.page.getByLabel('写评论').blur()
  await expect(app.page.getByLabel('写评论')).toHaveAttribute('placeholder', '留下你的评论')
  await app.tap('关闭')
  expect(app.sent('article/detail')).toHaveLength(2)

  await button(app, '点赞').click()
  await app.tap('去登陆')
  await app.isOn('/pages/loginAndRegister/login?pagename=top&tourl=/pages/top/user/index')
  expect(app.sent('article/like')).toEqual([])
  // The video must not go on playing behind the sign-in screen.
  expect(await playing(app)).toEqual([])
})

test('a guest\'s comment outlasts the sign-in that it asks for', async ({ app }) => {
  const words = `写在登录之前${app.phone}`
  await app.call('shared/group/api.php?s=personal/save', { nickname: '林晓' })
  await app.open('/pages/top/detail?id=101')
  await button(app, '评论').click()
  await app.type('写评论', words)
  await app.page.getByLabel('写评论').press('Enter')
  await app.tap('去登陆')
  await app.signIn()
  await app.isOn('/pages/top/detail?id=101')
  // The text has to survive the way through the sign-in and is sent only by the next press.
  await expect(app.page.getByLabel('写评论')).toHaveValue(words)
  await send(app)
  await expect(comment(app, words)).toBeVisible()
})
