/** The entries of the lists that `searchAppMenu` asks for. */
import type { App } from './portal'

export interface AppGroup {
  name: string
  child?: App[] | null
}

/** News, and knowledge entries, which have no picture. */
export interface FoundArticle {
  fpic?: string
  title: string
  /** Empty for the community's own. */
  user_name: string
  create_time: string
  readnum: number | string
  likenum: number | string
}

export interface FoundVideo {
  fpic: string
  title?: string
  userface?: string
  username?: string
  /** Ids of the uploader, the video and its category. */
  uid: number | string
  tid: number | string
  classid: number | string
}
