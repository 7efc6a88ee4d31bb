/*
 * Calls the handlers of the video services and the legacy backend directly, with no server
 * between. `caller` stands for one phone: it holds a member's session, turns fields into text and
 * unwraps the answer, and `publish` and `feed` are short forms of such calls. The tests share one
 * set of data in memory, so what one publishes stays for the next. They therefore work with
 * newcomers, and with titles of their own where a search must find one post alone.
 */
import { expect, test, vi } from 'vitest'
import { join, leave, type Member, memberById, startSession } from '../../data/members'
import { Reply } from '../../service'
import standIns from '../video'

// Hoisted above the imports because the folder is read once, when the state module loads. Set
// later, the tests would start from what a developer's sandbox has saved.
vi.hoisted(() => process.env.SANDBOX_FOLDER = '/nowhere')

/**
 * The fields that the tests look at, not whole answers. `id` and `sort` belong to entries of a
 * collection; in the list of collections `id` is the collection's own.
 */
interface Work { cover_id: number, id: number, sort: number, cover_like: number, cover_books: number, islike: number }

/** Asks as a phone does, the service or, by a dotted route, the legacy backend; a refusal throws. */
function caller(member?: Member) {
  const token = member ? startSession(member) : ''
  return <T>(path: string, fields: object = {}) => {
    // Handlers get text only, as from a form: 0 becomes '0' and the list [10018] becomes
    // '[10018]'.
    const data = Object.fromEntries(Object.entries(fields)
      .map(([name, value]) => [name, typeof value === 'object' ? JSON.stringify(value) : String(value)]))
    // The dot picks the place in the list of services: 'video/list' gives 0, 'dsp.show.my_commit'
    // gives 1. The order of that list matters here.
    const result = standIns[Number(path.includes('.'))]!.paths[path]!({ data, token, headers: {}, sms() {} })
    return (result instanceof Reply ? result.data : result) as T
  }
}
type Caller = ReturnType<typeof caller>

/**
 * Raised before each use, so the first newcomer joins with 15900000001 and no two share a number.
 */
let phone = 15900000000
const newcomer = () => caller(join(String(++phone)))
const guest = caller()
/**
 * The table below counts on both being friends of a newcomer from the start.
 */
const [friend, otherFriend] = [10018, 10019].map(id => caller(memberById(id))) as [Caller, Caller]

/**
 * Valid as it stands, so a test that changes one field is refused for that field alone.
 */
const draft = { dsp_type: '0', video: 'https://files/a.mp4', image: 'https://files/a.jpg', classid: 2, classid_sub: 21, title: '新茶' }
const publish = (ask: Caller, more = {}) => ask<{ id: number }>('video/issue', { ...draft, ...more }).id
const feed = (ask: Caller, query = {}) => ask<{ video_list: { datas: Work[] } }>('video/list', query).video_list.datas
const ids = (works: Work[]) => works.map(({ cover_id }) => cover_id)

test.each([
  [{ browse_type: 0 }, ['author', 'friend', 'otherFriend', 'stranger', 'guest']],
  [{ browse_type: 1, no_browse: [10018] }, ['author', 'otherFriend', 'stranger', 'guest']],
  [{ browse_type: 2 }, ['author', 'friend', 'otherFriend']],
  [{ browse_type: 3, browse: ['10018'] }, ['author', 'friend']],
  [{ browse_type: 4 }, ['author']],
])('a post with %j is seen by %j', (visibility, expected) => {
  const author = newcomer()
  // `phone` still holds the author's number here, as the stranger joins later. That makes the
  // title unique, and the search finds this post only.
  const title = `新茶${phone}`
  const vid = publish(author, { title, ...visibility })
  const viewers = Object.entries({ author, friend, otherFriend, stranger: newcomer(), guest })

  // Names come out in the order of `viewers`, so the table must list them in that order.
  expect(viewers.filter(([, ask]) => feed(ask, { search: title }).length).map(([name]) => name)).toEqual(expected)
  // Being left out of the feed isn't enough: whoever knows the number must not reach the post
  // either.
  for (const [, ask] of viewers.filter(([name]) => !expected.includes(name))) {
    expect(() => ask('video/commentlist', { vid })).toThrow('作品不存在')
  }
})

test('a new post leads its author\'s feed, and leaves the first page of the others as it was', () => {
  const before = ids(feed(guest))
  const author = newcomer()
  const id = publish(author)
  expect(ids(feed(author))[0]).toBe(id)
  expect(ids(feed(guest))).toEqual(before)
})

test('every suggested word finds a video', () => {
  const words = guest<{ search_recommend: { title: string }[] }>('video/searchweb').search_recommend.map(({ title }) => title)
  // A search that finds something answers 1. '恐龙' finds nothing and is there to prove that the
  // check can tell the difference.
  expect([...words, '恐龙'].filter(search => guest('video/searchlist', { search }) !== 1)).toEqual(['恐龙'])
})

test('likes and comments are counted, by the legacy backend too, and can be taken back', () => {
  const [author, fan] = [newcomer(), newcomer()]
  const vid = publish(author)
  fan('video/praise', { vid })
  fan('video/comment', { vid, content: [{ type: 'text', conten: '好茶' }] })
  // `islike` is about the one who asks: the fan's like counts, but the author has given none.
  expect(feed(author)[0]).toMatchObject({ cover_like: 1, islike: 0, cover_books: 1 })
  const [comment] = author<{ list: { tid: number }[] }>('dsp.show.my_commit').list
  expect(comment).toMatchObject({ content: '好茶' })

  expect(() => friend('video/commentdel', { commentid: comment!.tid })).toThrow('只能删除自己的评论')
  fan('video/commentdel', { commentid: comment!.tid })
  // The same call a second time takes the like back, from 1 to 0.
  fan('video/praise', { vid })
  expect(feed(author)[0]).toMatchObject({ cover_like: 0, cover_books: 0 })
})

test('a collection takes the order of the entries sent, and loses a deleted work', () => {
  const author = newcomer()
  const [first, second, third] = [1, 2, 3].map(() => publish(author))
  author('video/collectioncreate', { title: '春茶', video_id: [first, second, third].join() })
  const collection_id = author<{ list: Work[] }>('video/mycollectionlist', { status: 3 }).list[0]!.id
  const entries = () => author<{ datas: Work[] }>('video/collectiondetail', { collection_id }).datas

  // Reversed, the entries still carry their old `sort` of 3, 2, 1, so this passes only if their
  // order decides.
  author('video/collectionupdatesort', { data: entries().reverse().map(({ id, sort }) => ({ id, sort })) })
  author('video/delvideo', { vid: second })
  expect(ids(entries())).toEqual([third, first])
  expect(() => author('video/collectioncreate', { title: '秋茶', video_id: first })).toThrow('已在其他合集中')
})

test('the posts of a closed account leave the feed', () => {
  const member = join(String(++phone))
  publish(caller(member), { title: '告别' })
  leave(member)
  expect(feed(guest, { search: '告别' })).toEqual([])
})

// The numbers 101 and 103 are works of other members, there from the start. The first row has one
// finished picture, one still at its `blob:` address and a trailing comma.
test.each([
  ['video/issue', { ...draft, dsp_type: '1', image: 'https://files/a.jpg,blob:http://phone/1,' }, '文件还没有上传完成'],
  ['video/issue', { ...draft, classid_sub: 31 }, '请选择视频分类'],
  ['video/issue', { ...draft, collection_id: 1 }, '合集不存在'],
  ['video/delvideo', { vid: 101 }, '只能操作自己的作品'],
  ['dsp.show.deleteVideo', { tid: 101 }, '只能操作自己的作品'],
  ['dsp.show.del_commit', { tid: 1001 }, '评论不存在'],
  ['video/collectioncreate', { title: '借来的', video_id: 103 }, '只能操作自己的作品'],
  ['video/comment', { vid: 101, content: '好茶' }, '内容不能为空'],
])('%s with %j is refused', (path, fields, message) => expect(() => newcomer()(path, fields)).toThrow(message))
