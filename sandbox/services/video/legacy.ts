/** The legacy backend's routes for the short videos. They work on the service's own records. */
import { legacyMemberOf } from '../../data/legacy-accounts'
import type { Member } from '../../data/members'
import { newestFirst } from '../../data/rows'
import { videos } from '../../data/video'
import { faceOf, fansOf, memberAsked, nameOf, toggleFollow, welcomed } from '../../data/video/people'
import { commentsOn, deletePost, deleteRemark, mentions, ownPost, publish, worksOf } from '../../data/video/works'
import { categories } from '../../data/video/catalogue'
import { collectionOf, ownCollection, postsIn, saveCollection } from '../../data/video/collections'
import { drawn, help, legacyTabs } from '../../data/video/menus'
import { greetings } from '../../data/video/posts'
import { type Mark, type Post, reviews } from '../../data/video/records'
import { type Call, handlersFor, need, pageOf, refuse, type Service } from '../../service'
import { listOf } from '../legacy'
import { shown } from './calls'
import { legacyWork } from './profile'

/**
 * Members are recognised here through `legacyMemberOf`, so this and the two helpers below stand in
 * for those of `./calls`, from which only `shown` is taken.
 */
const signedIn = (call: Call) => welcomed(legacyMemberOf(call))
const forSignedIn = handlersFor(signedIn)
/**
 * A call with neither a token nor an `openid` is a guest's. One that carries either has to pass
 * `signedIn`.
 */
const viewerOf = (call: Call) => call.token || call.data.openid ? signedIn(call) : undefined

/** A list of who did what to the member or her works. */
const audience = <Row extends Mark>(rowsOf: (member: Member) => Row[], more: (row: Row) => object) => (call: Call) =>
  listOf(newestFirst(rowsOf(signedIn(call))).map(row =>
    ({ userface: faceOf(row.by), username: nameOf(row.by), dateline: shown(row.time), ...more(row) })), call.data)

/**
 * Gathers the rows of all of a member's works and adds the work to each. The spread makes a new
 * object, so the stored like or comment is not altered.
 */
const onWorks = <Row>(rowsOf: (post: Post) => Row[]) => (member: Member) =>
  worksOf(member.id, member).flatMap(work => rowsOf(work).map(row => ({ ...row, work })))

const members: Service['paths'] = {
  'dsp.show.guanzhu': call => ({ isgz: Number(toggleFollow(signedIn(call), call.data.uuid)) }),
  'dsp.show.deleteVideo': call => deletePost(ownPost(call.data.tid, signedIn(call))),
  'dsp.show.my_video_list'(call) {
    // `uid` names whose works are listed, while the viewer decides which of them are visible.
    const { data, total } = pageOf(worksOf(memberAsked(call.data.uid).id, viewerOf(call)), call.data)
    return { status: 1, result: { list: data.map(legacyWork), total } }
  },
  'dsp.show.my_fans': audience(({ id }) => fansOf(id), ({ by }) => ({ tid: by, uid: by, classid: 0 })),
  'dsp.show.my_like': audience(onWorks(({ likes }) => likes), ({ work }) =>
    ({ tid: work.id, uid: work.author, classid: work.category })),
  /** Here `tid` is the comment's, as deleting needs it. */
  'dsp.show.my_commit': audience(onWorks(commentsOn), ({ id, pieces, work }) => ({
    tid: id,
    uid: work.author,
    classid: work.category,
    content: pieces.map(({ type, conten }) => type === 'text' ? conten : '[表情]').join(''),
    fpic: work.pictures[0],
  })),
  /** An author may delete any comment on her works. */
  'dsp.show.del_commit'(call) {
    // The search covers only comments on the member's own works, so this lookup is also the
    // permission check: a comment elsewhere is simply not found.
    const { id } = onWorks(commentsOn)(signedIn(call)).find(({ id }) => id === Number(call.data.tid)) ?? refuse('评论不存在或已删除')
    deleteRemark(id)
  },
}

const collected = (post: Post) => ({
  id: post.id,
  tid: post.id,
  cover: post.pictures[0],
  title: post.title,
  addtime_text: shown(post.time),
  is_add: Number(Boolean(collectionOf(post))),
})

/**
 * The form travels both ways: `saveForm` reads the cover back from this same shape. A url ending
 * in 'a/b.png' gives the filename 'b.png' and a count of 1; an empty url gives no images and 0.
 */
const formWith = (url = '') => ({
  id: 12,
  fields: { diygongsilogo: { name: '合集封面', max: 1 } },
  f_data: { diygongsilogo: { images: url ? [{ url, filename: url.split('/').at(-1) }] : [], count: Number(Boolean(url)) } },
})

/** A new title, description or cover is reviewed. */
function saveForm(call: Call) {
  const member = signedIn(call)
  const { id, collecttitle: title = '', collectdesc: text = '' } = call.data
  // Unlike the other fields, these two arrive as a list and an object, hence the cast. It checks
  // nothing at run time, so the next line refuses a form without fields.
  const { tid = [], diyform } = call.data as { tid?: unknown[], diyform?: ReturnType<typeof formWith> }
  if (!diyform?.fields) refuse('表单已失效，请重新打开')
  const cover = diyform.f_data.diygongsilogo.images[0]?.url.replace(/^.*?\/services\//, 'sandbox://') ?? ''
  const before = id ? ownCollection(id, member) : undefined
  // For a new collection `before` is undefined and never equals the title, which is at least an
  // empty string, so it goes to review.
  const isSame = before?.title === title && before.text === text && before.cover === cover
  // The posts are not compared: changing only which works belong to a collection keeps its status.
  const status = isSame ? before.status : reviews.underReview
  saveCollection(member, id, { title, text, cover, status, posts: tid.map(Number) })
  return { message: isSame ? '保存成功' : '已提交审核' }
}

const collections: Service['paths'] = {
  'dsp.collection.get_collection_video_list'(call) {
    // Only published collections are found here, even for their owner; her own list is read
    // through `dsp.mycollection.get_collection_video_list`.
    const collection = videos().collections
      .find(({ id, status }) => id === Number(call.data.collection_id) && status === reviews.published)
    return { list: postsIn(collection ?? refuse('合集不存在或已删除'), viewerOf(call)).map(collected) }
  },
  /** Read by a GET and saved by a POST. */
  'dsp.mycollection.detail'(call) {
    // This must come first, since a save may also lack an id and would otherwise be answered with
    // an empty form.
    if (call.data.uniappData) return saveForm(call)
    const member = signedIn(call)
    if (!call.data.id) return { diyform: formWith() }
    const { title, text, cover } = ownCollection(call.data.id, member)
    return { diyform: formWith(cover), oldData: { title, desc: text } }
  },
  'dsp.mycollection.get_collection_video_list': forSignedIn((member, { data }) =>
    ({ list: postsIn(ownCollection(data.collection_id, member), member).map(collected) })),
  'dsp.mycollection.get_my_video_list': forSignedIn((member, { data }) => {
    // `sel_is_add` is text, so only the exact word 'true' leaves out works that are already in a
    // collection.
    const { keyword, sel_is_add } = data
    return listOf(worksOf(member.id, member)
      .filter(post => mentions(post, keyword) && !(sel_is_add === 'true' && collectionOf(post))).map(collected), data, 10)
  }),
}

/** The link of an invitation, which only members may follow. */
const invitation = '99'

export const legacyRoutes: Service['paths'] = {
  ...members,
  ...collections,
  'dsp.show.main': () => ({ diymenu: { data: legacyTabs } }),
  'dsp.show.my_help': () => ({ setting: { help } }),
  'dsp.year_tem': call => call.data.tid === invitation && !viewerOf(call)
    ? { error: 402, msg: '请先注册会员', tid: invitation, type: 'year' }
    : { type_image0: drawn('badge', '热门'), type_image1: drawn('badge', '新品'), type_image3: drawn('badge', '精选') },
  'dsp.year_tem.get_list': () => ({
    list: greetings.map(({ post, group, templates }, at) => ({
      attr_typ_name: group,
      attr_type_image: drawn('label', group),
      attr_type: at,
      tid: post,
      data: templates.map(title => ({ title, tem_img: drawn('template', title) })),
    })),
  }),
  'dsp.show.base': () => ({ category: categories.map(({ tid, title }) => ({ tid, title })) }),
  'dsp.show.issue'(call) {
    const author = signedIn(call).id
    const { fvideo, fvpic } = need(call.data, { fvideo: '请上传视频', fvpic: '请上传封面' })
    // Number turns a missing `classid` into NaN, which equals no `tid`, so it is refused just like
    // an unknown category.
    const category = categories.find(({ tid }) => tid === Number(call.data.classid))?.tid ?? refuse('请选择分类')
    // A missing or empty `pdes` gives the title '分享视频', and the single cover becomes the post's
    // only picture.
    const { id } = publish({ author, category, title: call.data.pdes || '分享视频', text: '', video: fvideo, pictures: [fvpic] })
    return { status: 1, uid: author, tid: id, classid: category }
  },
}
