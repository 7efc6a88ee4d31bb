/** Collections, which the service and the legacy backend both edit. */
import { refuse } from '../../service'
import { type Member, now } from '../members'
import { nextId, videos } from '.'
import { ownPost, postsFor } from './works'
import { type Collection, type Post, reviews } from './records'

export const collectionOf = ({ id }: Post) => videos().collections.find(({ posts }) => posts.includes(id))
export const collectionsOf = (member: number) => videos().collections.filter(({ owner }) => owner === member)

export const ownCollection = (id: unknown, member: Member) =>
  collectionsOf(member.id).find(collection => collection.id === Number(id)) ?? refuse('合集不存在或已删除')

/** Those of its posts that the viewer may see, in order. */
export function postsIn(collection: Collection, viewer?: Member) {
  const visible = postsFor(viewer)
  return collection.posts.flatMap(id => visible.filter(post => post.id === id))
}

/** Changes the member's collection of that id, or makes one when there is no id. */
export function saveCollection(member: Member, id: string | undefined, fields: Pick<Collection, 'title' | 'posts'> & Partial<Collection>) {
  const saved = id ? ownCollection(id, member) : undefined
  if (!fields.title.trim()) refuse('请填写合集标题')
  if (fields.title.length > 30) refuse('合集标题不能超过 30 个字')
  const posts = [...new Set(fields.posts)]
  for (const post of posts.map(id => ownPost(id, member))) {
    if ((collectionOf(post) ?? saved) !== saved) refuse(`“${post.title}”已在其他合集中`)
  }
  if (saved) return void Object.assign(saved, fields, { posts })
  videos().collections
    .push({ id: nextId(), owner: member.id, text: '', cover: '', status: reviews.published, time: now(), ...fields, posts })
}
