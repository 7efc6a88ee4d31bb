/** The member's own team, and the public pages of the union. */
import type { Flag, Id, PagenumQuery } from '@/api/service'
import { read } from './request'
import type { Advert, SharedLink } from './types'

export interface LiveTeamMember {
  uid: Id
  /** Picture and name within the team, where they were given. */
  t_avatar?: string
  t_nickname?: string
  avatar?: string
  username?: string
  intro?: string
}

export interface LiveTeam {
  teams: LiveTeamMember[] | null
  shopInfo: { id: Id } | null
}

export interface TeamInfo {
  /** The anchor that is followed. */
  id?: Id
  avatar?: string
  name?: string
  is_follow?: Flag
  teams?: { u_avatar?: string, nickname?: string, intro?: string }[] | null
  describe?: string
}

export interface BookableLive {
  id: Id
  start_time?: string
  is_booking?: Flag
  title?: string
}

export interface LiveMixDetail {
  adv: Advert[] | null
  /** `url` is the route that the picture `join_team_img` opens. */
  detail: { team_info?: TeamInfo | null, start_time?: string, url?: string, join_team_img?: string } | null
  list: BookableLive[] | null
}

export interface TeamMemberInfo {
  avatar: string
  nickname: string
  real_name: string
  province_name: string
  city_name: string
  county_name: string
  intro: string
  /** The portrait. */
  img: string
  /** 0 while the application is pending. */
  status: Flag
}

export const livemyteam = (query: PagenumQuery) => read<LiveTeam>('live/myteam', query)

/** `ids` is the list of the members' `uid`, as JSON text. */
export const liveremoveteammember = (query: { team_id: Id, ids: string }) => read('live/removeteammember', query)

export const liveinviteshare = () => read<SharedLink>('live/inviteshare')
export const liveteammemberinfo = (query: { uid: Id, team_id: Id }) => read<TeamMemberInfo>('live/teammemberinfo', query)

/** 1 passes the applicant, 2 rejects. */
export const liveauditteammember = (query: { uid: Id, team_id: Id, status: 1 | 2 }) => read('live/auditteammember', query)

export const livemixdetail = (query: { id: Id, from: 'union1' | 'union0' | 'preview' }) =>
  read<LiveMixDetail>('live/mixdetail', query)

export const livebookingpreview = (query: { id: Id }) => read('live/bookingpreview', query)
