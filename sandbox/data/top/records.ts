/** What the headlines service keeps. Members are named by their ids. */

export type Kind = 'text' | 'video' | 'file'

export interface Category {
  id: number
  /** 0 for a channel. */
  parent: number
  name: string
  kind: Kind
  isSold: boolean
}

export const review = { pending: 0, published: 1, refused: 2 }

export interface Article {
  id: number
  author: number
  category: number
  kind: Kind
  title: string
  summary: string
  /** HTML; plain text for a video. */
  content: string
  /** The body as its author typed it in the app. */
  typed?: string
  cover: string
  images: string[]
  /** Addresses of the video or of the documents. */
  media: string[]
  /** In yuan; 0 is free. */
  price: number
  /** One of `review`. */
  status: number
  isDraft: boolean
  isPrivate: boolean
  /** On the home screen. */
  isRecommended: boolean
  /** Stands under "会员专享". */
  isForMembers: boolean
  location: object | ''
  time: string
  views: number
  likedBy: number[]
  /** Oldest first. */
  favouredBy: { member: number, time: string }[]
  /** Those whose payment the provider has confirmed. */
  boughtBy: number[]
}

export interface Comment {
  id: number
  article: number
  author: number
  /** The comment that it answers, or 0. */
  parent: number
  /** JSON text of its pieces. */
  content: string
  time: string
  likedBy: number[]
}

/** A member has read an article: one for each pair, with the latest time. */
export interface Visit {
  member: number
  article: number
  time: string
}

export interface Order {
  id: number
  buyer: number
  article: number
  price: number
  isPaid: boolean
  time: string
}

export interface Message {
  id: number
  to: number
  /** Who acted; 0 for the system. */
  from: number
  article: number
  text: string
  time: string
}

/** Every list is oldest first. */
export interface Headlines {
  articles: Article[]
  comments: Comment[]
  visits: Visit[]
  orders: Order[]
  messages: Message[]
  lastId: number
}
