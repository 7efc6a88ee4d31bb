/** Comments and their replies, as a panel draws them whatever their service calls each thing. */
import type { Id } from '@/api/service'
import type { PagedList } from '@/composables/paged-list'

export interface Remark {
  id: Id
  avatar?: string
  name: string
  /** The JSON text of its pieces. */
  content?: string
  time: string
  likes?: number | string
  liked: boolean
  /** The member's own: she may delete it. */
  own: boolean
}

export interface Thread extends Remark {
  replies?: Remark[]
  replyCount: number
  isFolded: boolean
}

/** What a panel asks for. Without a reply, a call is about the comment itself. */
export interface CommentService {
  list: PagedList<Thread>
  /** Offers a guest the sign-in. */
  isMember: () => boolean
  /** Without a thread, the text is a new comment. */
  send: (typed: string, thread?: Thread, reply?: Remark) => Promise<unknown>
  like: (thread: Thread, reply?: Remark) => Promise<Pick<Remark, 'liked' | 'likes'> | null>
  /** Offers "删除" for the member's own. */
  remove?: (thread: Thread, reply?: Remark) => Promise<unknown>
  /** Runs before a comment's replies show. */
  unfold: (thread: Thread) => unknown
}
