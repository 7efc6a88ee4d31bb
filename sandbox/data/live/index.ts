/** The state of the live service that all its paths share. */
import { refuse } from '../../service'
import { state } from '../../state'
import { type Member, now } from '../members'
import { nextIdIn } from '../rows'
import { sampleNotices, violated } from './notices'
import type { Anchor, Live, Notice } from './records'
import { sampleAnchors, sampleFans, sampleLives } from './samples'

export type * from './records'

export const anchors = () => state('live-anchors', sampleAnchors)
export const lives = () => state('live-lives', sampleLives)

type Id = number | string | undefined

export const anchorById = (id: Id) => anchors().find(anchor => anchor.id === Number(id))
export const liveById = (id: Id) => lives().find(live => live.id === Number(id))
export const asAnchor = (member: Member) => anchorById(member.id) ?? refuse('您还不是主播')

/** Makes a member an anchor, who has yet to accept the agreement. */
export function certify(anchor: Omit<Anchor, 'hasAgreed'>) {
  if (anchorById(anchor.id)) refuse('您已经是主播了')
  anchors().push({ ...anchor, hasAgreed: false })
}

/** A live that runs from now on. A title that promises "全网最低" is a violation. */
export function openLive(anchor: Anchor, title: string) {
  const live: Live = {
    id: nextIdIn(lives()),
    anchor: anchor.id,
    title,
    cover: anchor.avatar,
    stage: 'running',
    video: '',
    start: now(),
    seconds: 0,
    views: 0,
    bookedBy: [],
    collectedBy: [],
  }
  lives().push(live)
  if (title.includes('全网最低')) notify(anchor.id, violated(nextIdIn(notices()), live.id, '使用绝对化用语'))
  return live
}

/** The sandbox records nothing, so the live leaves no review. */
export function endLive(live: Live) {
  Object.assign(live, { stage: 'ended', video: '', seconds: Math.round((Date.now() - Date.parse(live.start)) / 1000) })
}

/** The ids of those who follow an anchor. Change it in place. */
export const fansOf = (anchor: number) => state<Record<number, number[]>>('live-fans', sampleFans)[anchor] ??= []

/** The system messages of all members, newest first. */
export const notices = () => state('live-notices', sampleNotices)

export function notify(to: number, notice: Omit<Notice, 'id' | 'to' | 'time' | 'isRead'>, time = now()) {
  notices().unshift({ ...notice, id: nextIdIn(notices()), to, time, isRead: false })
}
