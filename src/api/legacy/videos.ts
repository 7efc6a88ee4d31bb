/** What the legacy backend still answers for the short videos: menus, members' lists, greetings and publishing. */
import { type Id, ServiceFailure, type ServiceReply } from '@/api/service'
import { hosts } from '@/config'
import { $get, $post, asServiceReply, type LegacyReply } from '.'

/** What leads to a work in the feed. */
export interface WorkPlace {
  tid: Id
  /** Its author. */
  uid: Id
  classid: Id
}

export interface LegacyWork extends WorkPlace {
  /** The cover. */
  fpic: string
  title?: string
  /** Likes and views. */
  zan?: number | string
  read_log_total?: number | string
}

/** A fan, a like or a comment. */
export interface AudienceEntry extends WorkPlace {
  userface: string
  username: string
  dateline: string
  /** Of a comment: its text, and the work's cover. */
  content?: string
  fpic?: string
}

export interface GreetingBadges {
  /** For the groups of `attr_type` 0, 1 and 2. */
  type_image0?: string
  type_image1?: string
  type_image3?: string
  /** With `error` 402, which asks for the legacy sign-in: a text to show, and the query of that screen. */
  msg?: string
  tid?: Id
  type?: Id
}

export interface GreetingGroup {
  attr_typ_name: string
  /** The group's label. */
  attr_type_image: string
  /** Which badge its templates wear. */
  attr_type: number | string
  tid: Id
  data?: { tem_img: string, title: string }[]
}

/** Two routes tell success as `status` 1, where the others say `error` 0. */
function byStatus<T>(reply: LegacyReply<T & { status?: number | string }>): ServiceReply<T> {
  if (Number(reply.status) !== 1) throw new ServiceFailure(reply.message || '操作失败')
  return { code: 0, msg: reply.message || '操作成功', data: reply }
}

/** The former bottom bar. */
export const dspShowMain = () =>
  $get<{ diymenu?: { data?: { text: string, linkurl: string }[] } }>('', { r: 'dsp.show.main' }).then(asServiceReply)

/** `help` is HTML. */
export const dspMyHelp = () =>
  $get<{ setting?: { help?: string } }>('', { r: 'dsp.show.my_help', curr_page: '/dsp/my_help' }).then(asServiceReply)

// A member's page
/** Follows the member, or no longer. */
export const dspGuanzhu = (data: { uuid: Id }) => $post('&r=dsp.show.guanzhu', data).then(asServiceReply)
export const dspDeleteVideo = (data: { tid: Id }) => $post('&r=dsp.show.deleteVideo', data).then(asServiceReply)
export const dspMyVideoList = (query: { uid: Id, page: number }) =>
  $post<{ result?: { list?: LegacyWork[], total?: number } }>('&r=dsp.show.my_video_list', query).then(byStatus)

// The member's audience
const audience = (r: string) => (query: { page: number }) =>
  $get<{ list?: AudienceEntry[], total?: number }>('', { r, ...query }).then(asServiceReply)

export const dspMyFans = audience('dsp.show.my_fans')
export const dspMyLike = audience('dsp.show.my_like')
export const dspMyCommit = audience('dsp.show.my_commit')
export const dspDelCommit = (data: { tid: Id }) => $post('&r=dsp.show.del_commit', data).then(asServiceReply)

// Greeting videos
/** Gives the reply as it comes, for its `error` 402. */
export const dspYearTem = (query: { tid: Id }) => $get<GreetingBadges>('', { r: 'dsp.year_tem', ...query })
export const dspYearTemList = () =>
  $get<{ list?: GreetingGroup[] }>('', { r: 'dsp.year_tem.get_list' }).then(asServiceReply)

// Publishing
/** The backend's own form, for a web view. */
export const dspIssuePage = `${hosts.legacy}/app/index.php?i=1&c=entry&m=krn&do=mobile&r=dsp.issue&uniapp=1&new=1`
export const dspShowBase = () =>
  $get<{ category?: { tid: Id, title: string }[] }>('', { r: 'dsp.show.base' }).then(asServiceReply)
/** `pdes` is the introduction, `fvpic` the cover. */
export const dspShowIssue = (work: { pdes: string, fvideo: string, fvpic: string, classid: Id }) =>
  $post<WorkPlace>('&r=dsp.show.issue', work).then(byStatus)
