/** Forming a team, and its members. A member leads one team at most: forming it again changes it. */
import { type Member, memberOf, now } from '../../data/members'
import { type Call, need, pageOf, refuse, Reply, type Service } from '../../service'
import { listIn } from '../union/records'
import { placeOf, teamCategories } from './choices'
import { cityIn, standingOf } from './settle-in'
import { newId, store } from './store'

/**
 * Keeps at most one team per owner, found by the owner's member id and not by the team's own id.
 * saveTeam creates the team or changes its profile, and the member handlers then work on its
 * members list. Members join in two ways: the leader adds them, or somebody follows the link that
 * invitation builds, which leads back to addMember with the owner's id.
 */
const teamOf = (owner: number) => store().teams.find(team => team.owner === owner)
const ownTeam = (call: Call) => teamOf(memberOf(call).id) ?? refuse('请先成为团队')

/**
 * A group marked other is itself a choice: the trade takes the group's id and the typed name, or
 * the group's name if none was typed. Any other id must be that of an item inside a group.
 */
function tradeOf({ category_id, category_other }: Record<string, string>) {
  const id = Number(category_id)
  const free = teamCategories.find(group => group.other && group.id === id)
  return free ? { id, name: category_other || free.name } : placeOf(teamCategories, id)?.item ?? refuse('行业类型有误')
}

const newTeam = (member: Member) =>
  ({ id: newId(), owner: member.id, ...standingOf(member), avatar: member.avatar, members: [], added: now() })

function saveTeam(call: Call) {
  const member = memberOf(call)
  const trades = listIn<Record<string, string>>(call.data.category).map(tradeOf)
  if (!trades.length) refuse('请选择行业类型')
  // The Set drops repeats of the same object only. tradeOf builds a new object for a free-text
  // category, so two of those both stay.
  const profile = {
    trades: [...new Set(trades)],
    city: cityIn(call),
    introduce: need(call.data, { introduce: '请填写公司简介' }).introduce,
    banners: listIn<string>(call.data.banners),
    certificates: listIn<string>(call.data.certificates),
  }
  const team = teamOf(member.id)
  // An edit overwrites the profile alone; id, name, auth, avatar and members stay as they were.
  if (team) Object.assign(team, profile)
  else store().teams.unshift({ ...newTeam(member), ...profile })
  return new Reply('提交成功')
}

function addMember(call: Call) {
  const { source, team_user_id } = call.data
  // Called for its check alone: somebody who was invited must be a member too.
  memberOf(call)
  // Source 3 means the caller's own team. Otherwise team_user_id names the owner, as in the link
  // from invitation.
  const team = Number(source) === 3 ? ownTeam(call) : teamOf(Number(team_user_id)) ?? refuse('邀请已失效')
  const { real_name, job, describe, avatar } =
    need(call.data, { real_name: '请填写真实姓名', job: '请填写职务', describe: '请填写个人简介', avatar: '请上传形象照' })
  team.members.push({ id: newId(), real_name, job, describe, avatar })
  return new Reply('添加成功')
}

function removeMembers(call: Call) {
  const team = ownTeam(call)
  const ids = listIn(call.data.ids).map(Number)
  // every is true for an empty list, hence the length test. One unknown id refuses the whole call,
  // so nothing is removed in part.
  if (!ids.length || !ids.every(id => team.members.some(member => member.id === id))) refuse('成员不存在')
  team.members = team.members.filter(({ id }) => !ids.includes(id))
  return new Reply('删除成功')
}

function invitation(call: Call) {
  const { owner, name, introduce, avatar } = ownTeam(call)
  return {
    href: `http://${call.headers.host}/#/pages/engineering/filladdmemberinfo?team_user_id=${owner}&source=1`,
    title: `邀请您加入${name}`,
    summary: introduce,
    imageUrl: avatar,
  }
}

export const ownTeams: Service['paths'] = {
  'shop/shop/ShopCategory': () => teamCategories,
  'Article/TeamSave': saveTeam,
  'shop/shop/ShopTeamList': call => pageOf(teamOf(memberOf(call).id)?.members ?? [], call.data),
  'shop/shop/ShopTeamSave': addMember,
  'shop/shop/ShopTeamDelete': removeMembers,
  'shop/shop/InviteShareConfig': invitation,
}
