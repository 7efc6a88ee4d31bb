/** What the live service keeps. Members are named by their ids. */

export interface Anchor {
  /** The member's id, which is also that of the anchor's team. */
  id: number
  isCompany: boolean
  /** The company's or the person's. */
  name: string
  avatar: string
  intro: string
  /** Ids of any level. */
  categories: number[]
  hasAgreed: boolean
}

export interface Live {
  /** Also its room's. */
  id: number
  anchor: number
  title: string
  cover: string
  stage: 'announced' | 'running' | 'ended'
  /** What plays: the trailer, the stream or the recording. An ended live without one is listed nowhere. */
  video: string
  /** As 2024-07-05 20:00:00. */
  start: string
  /** How long it ran. */
  seconds: number
  views: number
  bookedBy: number[]
  collectedBy: number[]
}

export interface Category {
  id: number
  title: string
  children?: Category[]
}

/** A system message. */
export interface Notice {
  id: number
  to: number
  time: string
  isRead: boolean
  /** 1 is told by `name` and `title`, any other by `type_text` and `detail`. */
  type: number
  title: string
  name?: string
  type_text?: string
  detail?: string
  /** The label of its link, and the route that it opens. */
  text: string
  url: string
  /** What was found in which live, where the message tells of a violation. */
  violation?: { live: number, finding: string }
}
