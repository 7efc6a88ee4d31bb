/** A member's page, her record and her shop. */
import { applicationOf, findCompany } from '../../data/alliance'
import { ownCompanyId } from '../../data/alliance/company'
import { gradeOf } from '../../data/grades'
import { type Member, memberById } from '../../data/members'
import { serviceChat } from '../../data/menus'
import { record } from '../../data/record'
import { fansOf, followedBy, follows, memberAsked, nameOf } from '../../data/video/people'
import { commentsOn, likesOf, worksOf } from '../../data/video/works'
import { collectionsOf } from '../../data/video/collections'
import { centreMenus, gradeIcon, showcase } from '../../data/video/menus'
import { intros } from '../../data/video/posts'
import type { Post } from '../../data/video/records'
import { type Call, pageOf, refuse, type Service } from '../../service'
import { account } from '../member/account'
import { signedIn, viewerOf } from './calls'
import { worksTabs } from './works'

export const legacyWork = (post: Post) => ({
  tid: post.id,
  uid: post.author,
  classid: post.category,
  fpic: post.pictures[0],
  title: post.title,
  zan: likesOf(post),
  read_log_total: post.views,
})

/**
 * Undefined for a member without a company, so callers need a fallback: her own `company` text,
 * `ownCompanyId` or an empty `show_list`.
 */
const companyOf = (member: Member) => findCompany(applicationOf(member)?.id)

/**
 * Keys of an object are strings, hence Number. An id without a member becomes an empty list, which
 * `flatMap` drops. The page's owner and the viewer are left out by comparing objects, so
 * `memberById` must return the shared records.
 */
const suggestions = (member: Member, viewer?: Member) => Object.keys(intros)
  .flatMap(id => memberById(Number(id)) ?? [])
  .filter(other => other !== member && other !== viewer)
  .map(({ id, avatar }) =>
    ({ id, avatar, nickname: nameOf(id), follower: fansOf(id).length, is_follow: Number(follows(viewer?.id, id)) }))

function profile(call: Call) {
  const viewer = viewerOf(call)
  // Without a `uid` the page is the caller's own and needs a login; with one, a guest may look
  // too.
  const member = call.data.uid ? memberAsked(call.data.uid) : signedIn(call)
  const { id, avatar, city } = member
  const isOwn = member === viewer
  const posts = worksOf(id, viewer)
  // The sums run over the works this viewer may see, so two viewers can get different figures.
  // Works with 3 and 4 likes give 7.
  const total = (count: (post: Post) => number) => posts.reduce((sum, post) => sum + count(post), 0)
  // Built before the answer because the legacy fields below repeat its `intro`, `fans`, `praise`,
  // `remark` and `follow_status`, which keeps both sets of names in agreement.
  const page = {
    uid: id,
    nickname: nameOf(id),
    avatar,
    praise: total(likesOf),
    fans: fansOf(id).length,
    follow: followedBy(id).length,
    remark: total(post => commentsOn(post).length),
    intro: intros[id] ?? '',
    company: companyOf(member)?.company_name ?? member.company,
    city,
    category: [
      { id: worksTabs.works, tag: 'works', title: '作品' },
      { id: worksTabs.shop, tag: 'shop', title: '店铺' },
      { id: worksTabs.liked, tag: 'like', title: '喜欢' },
      ...isOwn ? [{ id: worksTabs.saved, tag: 'favorite', title: '收藏' }] : [],
    ],
    // One who runs no shop offers the alliance's own.
    shop_id: companyOf(member)?.id ?? ownCompanyId,
    follow_status: Number(follows(viewer?.id, id)),
  }
  const { grade_name } = gradeOf(member)
  // Spreading `isOwn && centreMenus(id)` adds nothing when it is false, so others get no menus. A
  // tag with an empty title, such as a missing city, is dropped. `items` holds only the first
  // page, while `total` counts all the visible works. A grade '金牌会员' would give the `vipname`
  // '金牌'.
  return {
    ...page,
    ...isOwn && centreMenus(id),
    show_tag: [{ img: gradeIcon, title: grade_name }, { img: '', title: city }].filter(({ title }) => title),
    show_list: companyOf(member) ? { showcase } : '',
    interesting: suggestions(member, viewer),

    // The same in the legacy backend's words.
    m: { avatar, realname: member.nickname, sex: ['', '女', '男'][member.gender], bio: page.intro },
    vipname: grade_name.replace(/会员$/, ''),
    isgz: page.follow_status,
    gznum: page.fans,
    zannum: page.praise,
    booknum: page.remark,
    collectionnum: collectionsOf(id).length,
    items: pageOf(posts, {}).data.map(legacyWork),
    total: posts.length,
    tongren: Number(isOwn),
  }
}

export const profiles: Service['paths'] = {
  'video/my': profile,
  'user/tokenuserinfo': call => record(signedIn(call)),
  'personal/save': call => call.data.nickname?.trim() ? account['personal/save']!(call) : refuse('请填写昵称'),
  'shop/index/detail'({ data }) {
    // `refuse` throws, so `page` is read only from a company that was found.
    const { page } = findCompany(data.id) ?? refuse('店铺不存在')
    return { shop: { name: page.name, describe: page.describe }, chat: serviceChat('union') }
  },
}
