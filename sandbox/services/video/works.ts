/** A member's works and collections. */
import type { Member } from '../../data/members'
import { newestFirst, takeOut } from '../../data/rows'
import { videos } from '../../data/video'
import { memberAsked } from '../../data/video/people'
import { commentsOn, deletePost, likesOf, mentions, ownPost, postsFor, worksOf } from '../../data/video/works'
import { collectionOf, collectionsOf, ownCollection, postsIn, saveCollection } from '../../data/video/collections'
import { type Collection, type Post, reviewText } from '../../data/video/records'
import { pageOf, refuse, Reply, type Service } from '../../service'
import { listIn } from '../union/records'
import { forSignedIn, shown, signedIn } from './calls'

/**
 * The numbers arrive as `category`. `onTab` treats only `liked` and `saved` apart; any other
 * number, or none, gives the owner's works.
 */
export const worksTabs = { works: 1, shop: 2, liked: 3, saved: 4 }

/**
 * The same post number goes out under two names, `cover_id` and `tid`. `cover_books` is the number
 * of comments, and yes or no is sent as 1 or 0.
 */
export const work = (post: Post) => ({
  cover_id: post.id,
  tid: post.id,
  cover_img: post.pictures[0],
  cover_url: post.video,
  cover_title: post.title,
  cover_desc: post.text,
  views: post.views,
  cover_books: commentsOn(post).length,
  cover_like: likesOf(post),
  status: reviewText(post.status),
  addtime: shown(post.time),
  is_top: Number(post.isPinned),
  is_join_collection: Number(Boolean(collectionOf(post))),
})

/** What a member has saved is for her eyes alone. */
export function onTab(tab: number, owner: Member, viewer: Member) {
  // Starts from what the viewer may see, so a liked post that is hidden from her doesn't show up
  // in someone else's list.
  const posts = postsFor(viewer)
  if (tab === worksTabs.liked) return posts.filter(({ likes }) => likes.some(({ by }) => by === owner.id))
  // Compares the member objects themselves, so both must be the same stored object, not copies.
  if (tab === worksTabs.saved) return posts.filter(({ savedBy }) => owner === viewer && savedBy.includes(owner.id))
  return worksOf(owner.id, viewer)
}

/** A work's entry in a collection has a number of its own. */
const entryId = (post: number) => 900_000 + post

function summary(collection: Collection, owner: Member) {
  const { id, title, status, time } = collection
  const posts = postsIn(collection, owner)
  const play = posts.reduce((sum, { views }) => sum + views, 0)
  // Counts people, not savings: a member who saved three of the posts counts once.
  const favorite = new Set(posts.flatMap(({ savedBy }) => savedBy)).size
  return { id, title, play, favorite, status: reviewText(status), time: time.slice(0, 10) }
}

export const works: Service['paths'] = {
  'video/mylist': forSignedIn((viewer, call) => {
    const { uid, category, search, sel_is_add, page } = call.data
    // Without `uid` the viewer sees her own. `sel_is_add` 'true' leaves out posts that are already
    // in a collection.
    const posts = onTab(Number(category), uid ? memberAsked(uid) : viewer, viewer)
      .filter(post => mentions(post, search) && !(sel_is_add === 'true' && collectionOf(post)))
    const { data, total } = pageOf(posts, call.data)
    return { datas: data.map(work), my_color: ['#bde4e4', '#c5d7f4', '#f8d0c2', '#f7e0b3'], video_sum: total, page: Number(page) || 1 }
  }),
  'video/mysetvideotop'(call) {
    // Only the text '1' pins; anything else, or nothing, unpins.
    ownPost(call.data.vid, signedIn(call)).isPinned = call.data.top === '1'
    return new Reply('操作成功')
  },
  'video/delvideo'(call) {
    deletePost(ownPost(call.data.vid, signedIn(call)))
    return new Reply('删除成功')
  },

  /** `status` 3 asks for all. */
  'video/mycollectionlist': forSignedIn((member, call) => {
    const asked = Number(call.data.status ?? 3)
    // 3 is always in the pair, so asking for 3 lets each collection through; any other number must
    // equal its status.
    const found = collectionsOf(member.id).filter(({ status }) => [3, status].includes(asked))
    const { data, total } = pageOf(newestFirst(found), call.data)
    return { list: data.map(collection => summary(collection, member)), count: total }
  }),
  'video/collectiondetail': forSignedIn((member, { data }) => {
    const posts = postsIn(ownCollection(data.collection_id, member), member)
    // Post 103 in first place gets `id` 900103 and `sort` 1.
    return { datas: posts.map((post, at) => ({ ...work(post), id: entryId(post.id), sort: at + 1 })) }
  }),
  'video/collectioncreate'(call) {
    // With a `collection_id` this saves an existing collection, without one it makes a new one.
    const { collection_id, title = '', video_id = '' } = call.data
    saveCollection(signedIn(call), collection_id, { title, posts: video_id.split(',').filter(Boolean).map(Number) })
    return new Reply(collection_id ? '保存成功' : '创建成功')
  },
  /** The order of the entries counts, not their `sort`. Entries that aren't named keep their places. */
  'video/collectionupdatesort'(call) {
    // Turns entry numbers back into posts, 900103 into 103. Doubles must go: each one would take a
    // place below and push another post out of the collection.
    const order = [...new Set(listIn<{ id: number }>(call.data.data).map(entry => Number(entry?.id) - entryId(0)))]
    // The request doesn't name the collection, so it is the member's first one that holds all the
    // posts sent. An empty list would fit any collection, hence the check of its length.
    const collection = collectionsOf(signedIn(call).id)
      .find(({ posts }) => order.length && order.every(id => posts.includes(id))) ?? refuse('合集不存在或已删除')
    let next = 0
    // The named posts share out the places they already had: [1, 2, 3, 4] with the order [4, 2]
    // becomes [1, 4, 3, 2].
    collection.posts = collection.posts.map(id => order.includes(id) ? order[next++]! : id)
    return new Reply('排序成功')
  },
  'video/delcollection'(call) {
    takeOut(videos().collections, ownCollection(call.data.id, signedIn(call)))
    return new Reply('删除成功')
  },
}
