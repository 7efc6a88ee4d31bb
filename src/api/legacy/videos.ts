/** What the legacy backend still answers for the short videos: menus, members' lists, greetings and publishing. */
import { type Id, ServiceFailure, type ServiceReply } from '@/api/service'
import { hosts } from '@/config'
import { $get, $post, legacy, type LegacyPage, type LegacyReply } from '.'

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
  legacy.get<{ diymenu?: { data?: { text: string, linkurl: string }[] } }>('dsp.show.main')

/** `help` is HTML. */
export const dspMyHelp = () =>
  legacy.get<{ setting?: { help?: string } }>('dsp.show.my_help', { curr_page: '/dsp/my_help' })

// A member's page
/** Follows the member, or no longer. */
export const dspGuanzhu = (data: { uuid: Id }) => legacy.post('dsp.show.guanzhu', data)
export const dspDeleteVideo = (data: { tid: Id }) => legacy.post('dsp.show.deleteVideo', data)
export const dspMyVideoList = (query: { uid: Id, page: number }) =>
  $post<{ result?: LegacyPage<LegacyWork> }>('&r=dsp.show.my_video_list', query).then(byStatus)

// The member's audience
const audience = (r: string) => (query: { page: number }) => legacy.get<LegacyPage<AudienceEntry>>(r, query)

export const dspMyFans = audience('dsp.show.my_fans')
export const dspMyLike = audience('dsp.show.my_like')
export const dspMyCommit = audience('dsp.show.my_commit')
export const dspDelCommit = (data: { tid: Id }) => legacy.post('dsp.show.del_commit', data)

// Greeting videos
/** Gives the reply as it comes, for its `error` 402. */
export const dspYearTem = (query: { tid: Id }) => $get<GreetingBadges>('', { r: 'dsp.year_tem', ...query })
export const dspYearTemList = () => legacy.get<{ list?: GreetingGroup[] }>('dsp.year_tem.get_list')

// Publishing
/** The backend's own form, for a web view. */
export const dspIssuePage = `${hosts.legacy}/app/index.php?i=1&c=entry&m=krn&do=mobile&r=dsp.issue&uniapp=1&new=1`
export const dspShowBase = () => legacy.get<{ category?: { tid: Id, title: string }[] }>('dsp.show.base')
/** `pdes` is the introduction, `fvpic` the cover. */
export const dspShowIssue = (work: { pdes: string, fvideo: string, fvpic: string, classid: Id }) =>
  $post<WorkPlace>('&r=dsp.show.issue', work).then(byStatus)
