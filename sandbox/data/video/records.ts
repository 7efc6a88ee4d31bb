/** What the short-video service keeps. Members are named by their ids. */

export const reviews = { published: 1, underReview: 0, rejected: -1 }
export const reviewText = (status: number) => ['未通过', '审核中', '已发布'][status + 1]!

export const visibilities = { everyone: 0, allBut: 1, friends: 2, chosen: 3, nobody: 4 }

/** Who did something, and when. */
export interface Mark {
  by: number
  time: string
}

export interface Post {
  id: number
  author: number
  title: string
  text: string
  category: number
  /** Empty for a post of pictures. */
  video: string
  /** The first is the cover. */
  pictures: string[]
  status: number
  visibility: number
  /** The members whom the visibility shuts out, or lets in. */
  named: number[]
  /** Id of the linked goods; 0 for none. */
  goods: number
  time: string
  isPinned: boolean
  views: number
  likes: Mark[]
  /** Likes of members whom the sample doesn't hold. */
  earlierLikes: number
  savedBy: number[]
}

/** A comment, or a reply below one. */
export interface Remark extends Mark {
  id: number
  post: number
  /** The comment that it stands below; 0 for a comment. */
  parent: number
  pieces: { type: string, conten: string }[]
  likedBy: number[]
}

export interface Collection {
  id: number
  owner: number
  title: string
  text: string
  cover: string
  status: number
  time: string
  /** In order. A post is in one collection at most. */
  posts: number[]
}

export interface Videos {
  lastId: number
  posts: Post[]
  /** Oldest first. */
  remarks: Remark[]
  collections: Collection[]
  follows: (Mark & { whom: number })[]
  /** The members who have been here. */
  known: number[]
  /** By member, newest first. */
  searches: Record<number, string[]>
  reports: (Mark & { post: number, kind: number, text: string, pictures: string[] })[]
}
