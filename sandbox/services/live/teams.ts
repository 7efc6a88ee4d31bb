/** An anchor's own team, and the public pages of the union. */
import { type Anchor, anchorById, asAnchor, fansOf, liveById, lives, notify } from '../../data/live'
import { teammates, teamOf } from '../../data/live/teams'
import { forMember, memberById, memberOf, visitorOf } from '../../data/members'
import { poster } from '../../data/pictures'
import { takeOut } from '../../data/rows'
import { type Call, refuse, Reply, type Service } from '../../service'
import { listIn } from '../union/records'
import { areaOf } from './certification'

/** The team that the call names, which must be the caller's. */
function ownTeam(call: Call) {
  // A team has no record of its own: the anchor stands for it, and the anchor's id is the team's
  // id.
  const team = asAnchor(memberOf(call))
  return team.id === Number(call.data.team_id) ? team : refuse('无权管理该团队')
}

/**
 * An application is found by team and member together, so an anchor reaches only those made to
 * their own team.
 */
function applicantIn(call: Call) {
  const { id } = ownTeam(call)
  return teammates().find(({ team, uid }) => team === id && uid === Number(call.data.uid)) ?? refuse('申请不存在')
}

/**
 * The name is encoded because a character such as & would otherwise cut the query short: A&B
 * becomes A%26B.
 */
const joinRoute = ({ id, name }: Anchor) =>
  `/pages/livebroadcast/components/liveSettled?type=3&id=${id}&teamname=${encodeURIComponent(name)}`

function publicPage(call: Call) {
  // 0 stands for a visitor who is not signed in; it is looked up among fans and bookings like a
  // member's id.
  const visitor = visitorOf(call)?.id ?? 0
  const preview = call.data.from === 'preview' ? liveById(call.data.id) ?? refuse('直播不存在') : undefined
  // The id in the call names a live when it comes from a preview, and an anchor otherwise. Both
  // ways lead to the anchor whose page is shown.
  const anchor = anchorById(preview?.anchor ?? call.data.id) ?? refuse('主播不存在')
  const own = lives().filter(live => live.anchor === anchor.id)
  // A preview shows the cover of its own live alone; otherwise the covers of all the anchor's
  // lives are gathered. The set drops repeated ones before the first three are taken.
  const covers = new Set((preview ? [preview] : own).map(({ cover }) => cover))
  return {
    adv: [...covers].slice(0, 3).map(adv_cover => ({ adv_cover })),
    detail: {
      team_info: {
        id: anchor.id,
        avatar: anchor.avatar,
        name: anchor.name,
        describe: anchor.intro,
        is_follow: Number(fansOf(anchor.id).includes(visitor)),
        teams: teamOf(anchor.id)
          .map(({ portrait, realName, intro }) => ({ u_avatar: portrait, nickname: realName, intro })),
      },
      start_time: preview?.start,
      url: joinRoute(anchor),
      join_team_img: poster({ icon: 'users-round', tone: 'teal' }, '加入我们', '和团队一起开播'),
    },
    list: own.filter(({ stage }) => stage === 'announced').map(({ id, start, title, bookedBy }) =>
      ({ id, title, start_time: start, is_booking: Number(bookedBy.includes(visitor)) })),
  }
}

export const teams: Service['paths'] = {
  'live/myteam': forMember(({ id }) => {
    const rows = teamOf(id).map(({ uid, portrait, realName, intro }) => {
      // Portrait and real name belong to the team's row, avatar and nickname to the member.
      // Without a member the last two stay undefined, and the row is still listed.
      const { avatar, nickname: username } = memberById(uid) ?? {}
      return { uid, intro, t_avatar: portrait, t_nickname: realName, avatar, username }
    })
    return { teams: rows, shopInfo: { id } }
  }),
  'live/removeteammember'(call) {
    const members = teamOf(ownTeam(call).id)
    // Every id is looked up before anybody is removed, so one unknown id refuses the whole call
    // and leaves the team as it was.
    const leaving = listIn(call.data.ids).map(id => members.find(({ uid }) => uid === Number(id)) ?? refuse('该成员已不在团队中'))
    if (!leaving.length) refuse('请选择要删除的成员')
    for (const mate of leaving) takeOut(teammates(), mate)
    return new Reply('删除成功')
  },
  'live/inviteshare'(call) {
    const team = asAnchor(memberOf(call))
    return { href: `https://veldra.example/#${joinRoute(team)}`, title: `邀请您加入${team.name}的直播团队`, summary: team.intro, imageUrl: team.avatar }
  },
  'live/teammemberinfo'(call) {
    const { uid, realName, portrait, intro, area, status } = applicantIn(call)
    const [province_name, city_name, county_name] = areaOf(area).map(({ name }) => name)
    const { avatar, nickname } = memberById(uid) ?? {}
    const home = { province_name, city_name, county_name }
    // An empty nickname gives way to the real name too, not only a missing one.
    return { avatar, nickname: nickname || realName, real_name: realName, ...home, intro, img: portrait, status }
  },
  'live/auditteammember'(call) {
    const applicant = applicantIn(call)
    const status = Number(call.data.status)
    // A decision is final: status goes from 0 to 1 (accepted) or 2 (declined) and cannot be
    // changed here afterwards.
    if (applicant.status !== 0) refuse('该申请已经审核过了')
    // A missing status becomes NaN and is refused here, before the application is touched.
    if (status !== 1 && status !== 2) refuse('审核状态不正确')
    applicant.status = status
    const team = ownTeam(call)
    notify(applicant.uid, {
      type: 1,
      name: team.name,
      title: status === 1 ? '通过了您的入队申请' : '拒绝了您的入队申请',
      text: '查看团队',
      url: `/pages/livebroadcast/liveuniondetails?auth_type=${Number(team.isCompany)}&id=${team.id}`,
    })
    return new Reply(status === 1 ? '已通过' : '已拒绝')
  },
  'live/mixdetail': publicPage,
  'live/bookingpreview': forMember(({ id }, { data }) => {
    const live = liveById(data.id)
    // One test covers both a live that does not exist and one that has started or ended.
    if (live?.stage !== 'announced') refuse('该直播不能预约')
    // Keeps each member in the list at most once; the public page reads the same list for
    // is_booking.
    if (live.bookedBy.includes(id)) refuse('您已经预约过了')
    live.bookedBy.push(id)
    return new Reply('预约成功')
  }),
}
