/** Posts: who may see them, publishing and deleting. The service and the legacy backend share these rules. */
import { refuse } from '../../service'
import { type Member, memberById, now } from '../members'
import { newestFirst, takeOut } from '../rows'
import { nextId, videos } from '.'
import { areFriends, nameOf } from './people'
import { type Post, reviews, visibilities } from './records'

function maySee(post: Post, viewer?: Member) {
  // Comes before the other checks, so authors still see their own posts while these are under
  // review, rejected or hidden from everybody.
  if (post.author === viewer?.id) return true
  if (post.status !== reviews.published || !memberById(post.author)) return false
  const isNamed = viewer !== undefined && post.named.includes(viewer.id)
  // A visitor without an account is never named, so "allBut" shows the post to visitors while
  // "chosen" and "friends" don't. "nobody" and unknown values end in the default.
  switch (post.visibility) {
    case visibilities.everyone: return true
    case visibilities.allBut: return !isNamed
    case visibilities.friends: return viewer !== undefined && areFriends(viewer.id, post.author)
    case visibilities.chosen: return isNamed
    default: return false
  }
}

export const postsFor = (viewer?: Member) => videos().posts.filter(post => maySee(post, viewer))
/**
 * A hidden post and a missing one give the same refusal, so the answer doesn't reveal that a
 * hidden post exists.
 */
export const postAsked = (id: unknown, viewer?: Member) =>
  postsFor(viewer).find(post => post.id === Number(id)) ?? refuse('作品不存在或已删除')

/**
 * Visibility is checked first: someone else's visible post is refused as not one's own, a hidden
 * one as not existing.
 */
export function ownPost(id: unknown, member: Member) {
  const post = postAsked(id, member)
  return post.author === member.id ? post : refuse('只能操作自己的作品')
}

/** An author's works, the pinned ones first. */
export const worksOf = (author: number, viewer?: Member) =>
  newestFirst(postsFor(viewer).filter(post => post.author === author))
    .sort((one, other) => Number(other.isPinned) - Number(one.isPinned))

export const likesOf = (post: Post) => post.earlierLikes + post.likes.length
export const commentsOn = ({ id }: Post) => videos().remarks.filter(({ post, parent }) => post === id && !parent)
/**
 * Blank words match every post, because each text includes the empty string.
 */
export const mentions = (post: Post, words = '') => [post.title, post.text, nameOf(post.author)]
  .some(text => text.toLowerCase().includes(words.trim().toLowerCase()))

type Draft = Pick<Post, 'author' | 'title' | 'text' | 'category' | 'video' | 'pictures'> & Partial<Post>

export function publish(draft: Draft) {
  // A phone's own paths mean nothing to a server.
  if (![...draft.pictures, ...draft.video ? [draft.video] : []].every(file => /^(https?|sandbox):\/\//.test(file))) {
    refuse('文件还没有上传完成')
  }
  // Built only after the check of the files, so a refused draft uses up no id. The draft is spread
  // last and may replace any default, such as the status or the visibility.
  const post: Post = {
    id: nextId(),
    status: reviews.published,
    visibility: visibilities.everyone,
    named: [],
    goods: 0,
    time: now(),
    isPinned: false,
    views: 0,
    likes: [],
    earlierLikes: 0,
    savedBy: [],
    ...draft,
  }
  videos().posts.push(post)
  return post
}

/**
 * Takes the post's comments and replies along, and its id out of the collections. A collection
 * that loses its last post stays, empty.
 */
export function deletePost(doomed: Post) {
  takeOut(videos().posts, doomed)
  videos().remarks = videos().remarks.filter(({ post }) => post !== doomed.id)
  for (const { posts } of videos().collections) takeOut(posts, doomed.id)
}

/** A comment takes its replies along. */
export function deleteRemark(doomed: number) {
  // One pass is enough because replies stand directly below a comment, never below another reply.
  // The list is replaced, not changed in place, so an array fetched earlier still holds the old
  // remarks.
  videos().remarks = videos().remarks.filter(({ id, parent }) => id !== doomed && parent !== doomed)
}
