/** The feed and its search; likes, saves and follows. */
import { type Member, now } from '../../data/members'
import { takeOut, toggle } from '../../data/rows'
import { videos } from '../../data/video'
import { faceOf, follows, nameOf, toggleFollow } from '../../data/video/people'
import { commentsOn, likesOf, mentions, postAsked, postsFor } from '../../data/video/works'
import { categories, categoryName, feeds, goods } from '../../data/video/catalogue'
import { collectionOf, postsIn } from '../../data/video/collections'
import * as menus from '../../data/video/menus'
import { greetings, postRows } from '../../data/video/posts'
import { type Post, reviews } from '../../data/video/records'
import { pageOf, Reply, type Service } from '../../service'
import { forSignedIn, signedIn, viewerOf } from './calls'

/** What a member has published herself leads her feed; others find it behind the sample, whose order stays. */
function feedFor(viewer: Member | undefined, category: number, search?: string) {
  // The followed feed goes by author, the recommended one takes every category, and any other
  // number must equal the post's own category.
  const belongs = (post: Post) => category === feeds.followed
    ? follows(viewer?.id, post.author)
    : [feeds.recommended, post.category].includes(category)
  const posts = postsFor(viewer)
    .filter(post => post.status === reviews.published && belongs(post) && mentions(post, search))
  // The id separates later posts from the sample: with 20 rows, a viewer's own post 120 keeps its
  // place and 121 leads. A guest has no id, so nothing leads for her.
  const leads = ({ id, author }: Post) => author === viewer?.id && id > 100 + postRows.length
  // Her later posts are reversed so that the last one added comes first; the rest keep the order
  // of `postsFor`.
  return [...posts.filter(leads).reverse(), ...posts.filter(post => !leads(post))]
}

/**
 * The look follows from the position in `greetings`, so reordering that list changes it. Position
 * 0 gives types 1 and 2 with image style 0, position 1 gives 1 and 1 with style 1, and position 2
 * gives 0 and 2 with style 0. Each greeting needs at least one template.
 */
function greetingOf({ id }: Post) {
  const at = greetings.findIndex(({ post }) => post === id)
  return at < 0 ? { name_show_type: 0 } : {
    year_type: at === 2 ? 0 : 1,
    name_show_type: at === 1 ? 1 : 2,
    name_show_style: { user_img_style: at % 2, year_img_style: 0 },
    tem_img: menus.drawn('template', greetings[at]!.templates[0]!),
  }
}

function collectionLine(post: Post, viewer?: Member) {
  const collection = collectionOf(post)
  // One test covers both a post in no collection, where the status is undefined, and a collection
  // that is not published.
  if (collection?.status !== reviews.published) return { collection_id: 0, collection_title: '', next_cover_title: '' }
  const posts = postsIn(collection, viewer)
  // In a collection of A, B and C, B is followed by C, and C by undefined, which leaves the next
  // title empty. `indexOf` compares objects, so `postsIn` must return the same post records that
  // the feed holds.
  const next = posts[posts.indexOf(post) + 1]
  return { collection_id: collection.id, collection_title: collection.title, next_cover_title: next ? `下一集：${next.title}` : '' }
}

/**
 * Turns a post into the feed's fields as this viewer sees it. For a guest the likes and saves
 * match nobody, so `islike` and `is_favorite` are 0.
 */
function feedVideo(post: Post, viewer?: Member) {
  const linked = goods.find(({ id }) => id === post.goods)
  return {
    cover_id: post.id,
    cover_userid: post.author,
    cover_url: post.video,
    cover_img: post.pictures[0],
    cover_desc: [post.title, post.text].filter(Boolean).join('｜'),
    cover_face: faceOf(post.author),
    shop_name: nameOf(post.author),
    module_name: categoryName(post.category),
    cover_like: likesOf(post),
    cover_books: commentsOn(post).length,
    islike: Number(post.likes.some(({ by }) => by === viewer?.id)),
    is_favorite: Number(post.savedBy.some(id => id === viewer?.id)),
    // Nobody is asked to follow herself.
    isgz: Number(post.author === viewer?.id || follows(viewer?.id, post.author)),
    shopping_car: linked ? { name: linked.title, shopping_car_img: menus.cartIcon, url: linked.goods_url } : '',
    ...collectionLine(post, viewer),
    ...greetingOf(post),
  }
}

export const feed: Service['paths'] = {
  'video/main'(call) {
    const viewer = viewerOf(call)
    return {
      category_module: menus.categoryLinks,
      more: menus.moreLinks,
      bottom_menu: { data: menus.tabs },
      category: categories,
      app_share_link: 'sandbox://video/index.php?s=share',
      send_user: viewer
        ? { user_id: viewer.id, user_name: nameOf(viewer.id), user_avatar: viewer.avatar }
        : { user_id: 0, user_name: 'Veldra 商友', user_avatar: 'sandbox://images/logo.png' },
      to_user: { user_id: 0, user_name: '各位亲朋好友', user_avatar: '' },
      ...menus.greetingLooks,
    }
  },
  'video/list'(call) {
    const viewer = viewerOf(call)
    // A missing or unreadable category gives NaN, and 0 is falsy as well, so each of them opens
    // the recommended feed.
    const posts = feedFor(viewer, Number(call.data.category) || feeds.recommended, call.data.search)
    const { data, page_total } = pageOf(posts, call.data)
    return { video_list: { datas: data.map(post => feedVideo(post, viewer)), pagenum: page_total } }
  },
  'video/readlog': call => void postAsked(call.data.vid, viewerOf(call)).views++,
  'video/sharemenulist': () => ({ menu: menus.shareMenu }),

  'video/attention': call => new Reply(toggleFollow(signedIn(call), call.data.touid) ? '关注成功' : '取消关注'),
  'video/praise': forSignedIn((member, { data }) => {
    const { likes } = postAsked(data.vid, member)
    // Without an earlier like, `find` gives undefined; `takeOut` must then answer falsy so that
    // the call goes on to add one. A like keeps its time because the legacy backend's list of
    // likes shows and sorts by it.
    if (takeOut(likes, likes.find(({ by }) => by === member.id))) return new Reply('取消点赞')
    likes.push({ by: member.id, time: now() })
    return new Reply('点赞成功')
  }),
  'video/favorite': forSignedIn((member, { data }) =>
    new Reply(toggle(postAsked(data.vid, member).savedBy, member.id) ? '收藏成功' : '取消收藏')),

  'video/searchweb': call => ({
    search_recommend: menus.suggestedWords,
    search_record: (videos().searches[viewerOf(call)?.id ?? 0] ?? []).map(search => ({ search })),
  }),
  'video/searchlist'(call) {
    const viewer = viewerOf(call)
    const words = call.data.search?.trim()
    const { searches } = videos()
    // Putting the new words first and passing all through a Set moves a repeated search to the
    // front: '茶', '酒' followed by a search for '酒' becomes '酒', '茶'. Ten are kept, and neither a
    // guest's search nor a blank one is recorded.
    if (viewer && words) searches[viewer.id] = [...new Set([words, ...searches[viewer.id] ?? []])].slice(0, 10)
    // Answers only 1 or 0, for whether the recommended feed has a match; the posts themselves come
    // from `video/list`.
    return Number(feedFor(viewer, feeds.recommended, words).length > 0)
  },
}
