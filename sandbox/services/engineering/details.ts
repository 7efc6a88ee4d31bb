/** A project or a team in full, and what members follow and have seen. */
import { memberById, memberOf, visitorOf } from '../../data/members'
import { toggle } from '../../data/rows'
import { type Call, escapeHtml, pageOf, refuse, Reply, type Service, WebPage } from '../../service'
import { areaName, placeOf, projectCategories } from './choices'
import { shareOf } from './lists'
import { authNames, projectRow, teamRow, typeOf } from './rows'
import { accountOf, type Kind, store } from './store'

/**
 * Serves the detail pages of projects and teams, the follow switch, the lists of followed and
 * visited records, and a contact page. Both detail handlers look the record up, refuse an unknown
 * id and call visit, which writes to the member's account. switchFollow changes that same account
 * and kept reads it back. Accounts hold ids alone, so the records are looked up in the store again
 * at each read.
 */
const projectOf = (id?: string) => store().projects.find(project => project.id === Number(id)) ?? refuse('项目不存在或已删除')
const teamOf = (id?: string) => store().teams.find(team => team.id === Number(id)) ?? refuse('团队不存在')

/** Notes the visit, and gives the buttons as this visitor sees them. */
function visit(call: Call, kind: Kind, id: number) {
  // Without a member behind the call there is no account, so nothing is noted and the button shows
  // as not followed.
  const visitor = visitorOf(call)
  const account = visitor && accountOf(visitor)
  // A repeated visit moves the id to the front instead of adding it twice: visiting 3 with [1, 2,
  // 3] noted gives [3, 1, 2].
  if (account) account.seen[kind] = [id, ...account.seen[kind].filter(seen => seen !== id)]
  return {
    buttons: {
      btn1: `sandbox://images/engineering-button-${account?.followed[kind].includes(id) ? 'followed' : 'follow'}.png`,
      btn2: 'sandbox://images/engineering-button-contact.png',
    },
    chat_url: `sandbox://eng/api.php?s=Article/Contact&kind=${kind}&id=${id}`,
  }
}

/**
 * Lines with an empty value are dropped, so a plain project, whose target is empty, shows no line
 * for it.
 */
const basicInfo = (lines: Record<string, string | undefined>) =>
  ({ title: '基本信息', data: Object.entries(lines).filter(([, value]) => value).map(([name, value]) => ({ name, value })) })

function projectDetail(call: Call) {
  const project = projectOf(call.data.id)
  // Counted before the row is built, so that access_count includes this very visit.
  project.views++
  const row = projectRow(project)
  const { group, item } = placeOf(projectCategories, project.category)!
  return {
    data: {
      ...row,
      ...visit(call, 'projects', project.id),
      deadline: row.deadline_time,
      basic_info: basicInfo({
        项目类型: `${group.name} · ${item.name}`,
        [typeOf(project) === 2 ? '采购产品' : '中标单位']: project.target,
        发布方: row.auth_type_name,
        发布时间: project.added,
      }),
      content_title: '内容详情',
      content: project.content.split('\n').map(line => `<p>${escapeHtml(line)}</p>`).join(''),
    },
    share: shareOf(project.title, row.province_city, `projectdetails?id=${project.id}`),
  }
}

function teamDetail(call: Call) {
  const team = teamOf(call.data.id)
  return {
    data: {
      ...visit(call, 'teams', team.id),
      banners: team.banners,
      company_name: team.name,
      auth_type_name: authNames[team.auth],
      province_city: areaName(team.city),
      basic_info: basicInfo({ 行业类型: team.trades.map(({ name }) => name).join('、'), 服务地区: areaName(team.city), 入驻时间: team.added }),
      introduce_title: '团队简介',
      introduce: team.introduce,
      team_title: '团队成员',
      team_data: team.members,
      certificates_title: '荣誉证书',
      certificates: team.certificates,
    },
    share: shareOf(team.name, team.introduce, `teamdetails?id=${team.id}`),
  }
}

function switchFollow(call: Call) {
  const { followed } = accountOf(memberOf(call))
  const { article_id, team_id } = call.data
  // article_id wins if both ids are sent. An unknown id is refused here, before the list changes.
  // ids is the account's own array, which toggle has to change in place for the switch to last.
  const [ids, { id }] = article_id ? [followed.projects, projectOf(article_id)] : [followed.teams, teamOf(team_id)]
  return new Reply(toggle(ids, id) ? '关注成功' : '已取消关注')
}

/** The records with these ids that are still there, in the order of the ids. */
export const among = <T extends { id: number }>(records: T[], ids: number[]) =>
  ids.flatMap(id => records.filter(record => record.id === id))

/**
 * Makes one handler per list. Tab '1' gives projects, any other value teams, and empty search
 * words match everything. The id of a deleted project stays in the account, and among passes over
 * it.
 */
const kept = (list: 'followed' | 'seen') => (call: Call) => {
  const { projects, teams } = accountOf(memberOf(call))[list]
  const words = call.data.kwywords?.trim() ?? ''
  return pageOf<object>(call.data.tab === '1'
    ? among(store().projects, projects).filter(({ title }) => title.includes(words)).map(projectRow)
    : among(store().teams, teams).filter(({ name }) => name.includes(words)).map(teamRow), call.data)
}

function contact({ data }: Call) {
  // A kind other than 'teams' is looked up as a project. visit writes the kind into chat_url, so
  // the two must agree on its values.
  const record = data.kind === 'teams' ? teamOf(data.id) : projectOf(data.id)
  return new WebPage('在线联系', `<p>${escapeHtml('name' in record ? record.name : record.title)}</p>
    <p>联系人：${escapeHtml(memberById(record.owner)?.nickname || '平台客服')}</p><p>真实的服务会在这里接通在线咨询。</p>`)
}

export const details: Service['paths'] = {
  'Article/detail': projectDetail,
  'Article/TeamDetail': teamDetail,
  'Article/SwitchFollow': switchFollow,
  'Article/UserFollowList': kept('followed'),
  'Article/FootprintList': kept('seen'),
  'Article/Contact': contact,
}
