/** Publishing a post, and reporting one. */
import { now } from '../../data/members'
import { videos } from '../../data/video'
import { areFriends, faceOf, followedBy, nameOf } from '../../data/video/people'
import { postAsked, publish } from '../../data/video/works'
import { categories, goods, goodsCategories } from '../../data/video/catalogue'
import { ownCollection } from '../../data/video/collections'
import { reportKinds } from '../../data/video/menus'
import { visibilities } from '../../data/video/records'
import { type Call, need, pageOf, refuse, Reply, type Service } from '../../service'
import { listIn } from '../union/records'
import { forSignedIn, signedIn } from './calls'

/**
 * Splits at commas and drops empty pieces: 'a.jpg,,b.jpg,' gives two addresses, a missing field
 * none.
 */
const addressesIn = (text = '') => text.split(',').filter(Boolean)

/**
 * `dsp_type` '0' is a video, which needs the video and a picture as its cover. Any other type
 * needs pictures only, and a video sent along with it is dropped.
 */
function mediaOf({ dsp_type, video = '', image }: Call['data']) {
  const pictures = addressesIn(image)
  if (dsp_type === '0' && !video) refuse('请上传视频')
  if (!pictures.length) refuse(dsp_type === '0' ? '请上传封面' : '请上传图片')
  if (pictures.length > 9) refuse('最多上传 9 张图片')
  return { video: dsp_type === '0' ? video : '', pictures }
}

function audienceOf({ browse_type, no_browse, browse }: Call['data']) {
  // A missing `browse_type` means everyone. Text that is no number becomes NaN, which the next
  // check refuses.
  const visibility = Number(browse_type ?? visibilities.everyone)
  if (!Object.values(visibilities).includes(visibility)) refuse('请选择谁可以看')
  // Only two visibilities come with a list of members: `allBut` reads `no_browse`, `chosen` reads
  // `browse`. For the others the lookup gives undefined, so a list sent by mistake is ignored.
  const named = { [visibilities.allBut]: no_browse, [visibilities.chosen]: browse }[visibility]
  return { visibility, named: listIn(named).map(Number) }
}

/** An article of the headlines names no category of ours, and is either public or its author's alone. */
const asPost = (article: Call['data']): Call['data'] => ({
  ...article,
  classid: '4',
  classid_sub: '41',
  browse_type: String(article.is_privacy === '1' ? visibilities.nobody : visibilities.everyone),
})

/**
 * Everything that can be refused here is checked before or while the argument of `publish` is
 * built, so a refusal leaves no half-made post.
 */
function issue(call: Call) {
  const member = signedIn(call)
  const data = call.data.scene === 'top' ? asPost(call.data) : call.data
  const { title = '', content = '', classid, classid_sub, collection_id, goods_id } = data
  if (!title.trim()) refuse('请填写标题')
  if (title.length > 55) refuse('标题不能超过 55 个字')
  const category = categories.find(({ tid }) => tid === Number(classid))
  // The second number must belong to the first: `classid` 2 with `classid_sub` 31 is refused, even
  // though each may exist.
  if (!category?.detail.some(({ id }) => id === Number(classid_sub))) refuse('请选择视频分类')
  if (goods_id && !goods.some(({ id }) => id === Number(goods_id))) refuse('商品不存在或已下架')
  // Looked up before publishing: a collection that is refused must not leave a post behind.
  const collection = collection_id ? ownCollection(collection_id, member) : undefined
  const { id } = publish({
    author: member.id,
    title,
    text: content,
    category: category.tid,
    goods: Number(goods_id) || 0,
    ...mediaOf(data),
    ...audienceOf(data),
  })
  // The post has its number only now, and goes to the end of the collection.
  collection?.posts.push(id)
  return new Reply('发布成功', { id })
}

const longestReport = 200

function report(call: Call) {
  const member = signedIn(call)
  const { content, category_id } = need(call.data, { category_id: '请选择举报类型', content: '请填写举报说明' })
  const kind = reportKinds.find(({ id }) => id === Number(category_id)) ?? refuse('请选择举报类型')
  if (content.length > longestReport) refuse(`举报说明不能超过 ${longestReport} 个字`)
  const post = postAsked(call.data.video_id, member).id
  const { reports } = videos()
  // One report for each member and post, whatever its kind, so a second one with another
  // `category_id` is refused too.
  if (reports.some(earlier => earlier.by === member.id && earlier.post === post)) refuse('您已举报过该作品，我们正在处理')
  reports.push({ by: member.id, time: now(), post, kind: kind.id, text: content, pictures: addressesIn(call.data.img) })
  return new Reply('举报成功')
}

export const publishing: Service['paths'] = {
  'video/issue': issue,
  'video/friendlist': forSignedIn(({ id }, call) => {
    // Following alone isn't enough, `areFriends` must hold as well. Without `search` the empty
    // text matches every name.
    const friends = followedBy(id)
      .filter(({ whom }) => areFriends(id, whom) && nameOf(whom).includes(call.data.search ?? ''))
      .map(({ whom }) => ({ id: whom, avatar: faceOf(whom), nickname: nameOf(whom) }))
    return pageOf(friends, call.data).data
  }),
  /** Without a category, the goods of the first. */
  'video/goodsget'({ data }) {
    // A missing or unreadable number gives NaN or 0, and both fall back to the first category.
    const category = Number(data.category_id) || goodsCategories[0]!.id
    const found = goods.filter(({ category_id, title }) => category_id === category && title.includes(data.keyword?.trim() ?? ''))
    return { category: goodsCategories, data: pageOf(found, data).data }
  },
  'report/main': () => ({
    cagetory: { title: '举报类型', cagetory: reportKinds },
    content: { title: '举报说明', max_len: longestReport, tips: '请描述您遇到的问题，便于我们尽快核实' },
    img: { title: '图片证据' },
  }),
  'report/index': report,
}
