/** The short videos' state, and the rules that the service and the legacy backend share. */
import { refuse } from '../../service'
import { state } from '../../state'
import { type Member, memberById, now } from '../members'
import { type Post, reviews, visibilities } from './records'
import { sampleVideos } from './samples'

export const videos = () => state('videos', sampleVideos)
export const nextId = () => ++videos().lastId

export const nameOf = (id: number) => memberById(id) ? memberById(id)!.nickname || '新会员' : '已注销用户'
export const faceOf = (id: number) => memberById(id)?.avatar ?? ''
export const memberAsked = (id: unknown) => memberById(Number(id)) ?? refuse('用户不存在')

/** Takes a row out of a list where it is in, and gives whether it was. */
export function remove<T>(rows: T[], isMeant: (row: T) => boolean) {
  const at = rows.findIndex(isMeant)
  if (at >= 0) rows.splice(at, 1)
  return at >= 0
}

/** Puts an id into a list or takes it out; gives whether it is in afterwards. */
export const toggle = (ids: number[], id: number) => !remove(ids, other => other === id) && ids.push(id) > 0

// Following
export const follows = (member: number | undefined, other: number) =>
  videos().follows.some(({ by, whom }) => by === member && whom === other)
export const areFriends = (member: number, other: number) => follows(member, other) && follows(other, member)
export const fansOf = (id: number) => videos().follows.filter(({ by, whom }) => whom === id && memberById(by))
export const followedBy = (id: number) => videos().follows.filter(({ by, whom }) => by === id && memberById(whom))

export function toggleFollow({ id }: Member, otherId: unknown) {
  const other = memberAsked(otherId).id
  if (other === id) refuse('不能关注自己')
  if (remove(videos().follows, ({ by, whom }) => by === id && whom === other)) return false
  videos().follows.push({ by: id, whom: other, time: now() })
  return true
}

const greeters = [10018, 10019, 10020, 10021]

/** On her first visit, four members of the community become a newcomer's friends. */
export function welcomed(member: Member) {
  if (videos().known.includes(member.id)) return member
  videos().known.push(member.id)
  for (const greeter of greeters.filter(id => memberById(id))) {
    videos().follows.push({ by: member.id, whom: greeter, time: now() }, { by: greeter, whom: member.id, time: now() })
  }
  return member
}

// Posts
function maySee(post: Post, viewer?: Member) {
  if (post.author === viewer?.id) return true
  if (post.status !== reviews.published || !memberById(post.author)) return false
  const isNamed = viewer !== undefined && post.named.includes(viewer.id)
  switch (post.visibility) {
    case visibilities.everyone: return true
    case visibilities.allBut: return !isNamed
    case visibilities.friends: return viewer !== undefined && areFriends(viewer.id, post.author)
    case visibilities.chosen: return isNamed
    default: return false
  }
}

export const postsFor = (viewer?: Member) => videos().posts.filter(post => maySee(post, viewer))
export const postAsked = (id: unknown, viewer?: Member) =>
  postsFor(viewer).find(post => post.id === Number(id)) ?? refuse('作品不存在或已删除')

export function ownPost(id: unknown, member: Member) {
  const post = postAsked(id, member)
  return post.author === member.id ? post : refuse('只能操作自己的作品')
}

export const newestFirst = <T extends { time: string }>(rows: T[]) =>
  [...rows].reverse().sort((one, other) => other.time.localeCompare(one.time))

/** An author's works, the pinned ones first. */
export const worksOf = (author: number, viewer?: Member) =>
  newestFirst(postsFor(viewer).filter(post => post.author === author))
    .sort((one, other) => Number(other.isPinned) - Number(one.isPinned))

export const likesOf = (post: Post) => post.earlierLikes + post.likes.length
export const commentsOn = ({ id }: Post) => videos().remarks.filter(({ post, parent }) => post === id && !parent)
export const mentions = (post: Post, words = '') => [post.title, post.text, nameOf(post.author)]
  .some(text => text.toLowerCase().includes(words.trim().toLowerCase()))

type Draft = Pick<Post, 'author' | 'title' | 'text' | 'category' | 'video' | 'pictures'> & Partial<Post>

export function publish(draft: Draft) {
  // A phone's own paths mean nothing to a server.
  if (![...draft.pictures, ...draft.video ? [draft.video] : []].every(file => /^(https?|sandbox):\/\//.test(file))) {
    refuse('文件还没有上传完成')
  }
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

export function deletePost({ id }: Post) {
  remove(videos().posts, post => post.id === id)
  videos().remarks = videos().remarks.filter(({ post }) => post !== id)
  for (const { posts } of videos().collections) remove(posts, post => post === id)
}

/** A comment takes its replies along. */
export function deleteRemark(doomed: number) {
  videos().remarks = videos().remarks.filter(({ id, parent }) => id !== doomed && parent !== doomed)
}
