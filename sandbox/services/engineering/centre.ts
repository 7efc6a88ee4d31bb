/** The menus of the home screen and the personal centre, and the member as the centre shows them. */
import { opens, tabs } from '../../data/entries'
import { memberOf } from '../../data/members'
import { masked, nameOrPhone } from '../../data/record'
import type { Call, Service } from '../../service'
import { among } from './details'
import { accountOf, store } from './store'

/**
 * Supplies the menus, banners and icons of the engineering screens, and a summary of the signed-in
 * member. The menus are fixed tables, built anew for each call because one of them depends on the
 * call's type; the caller picks blocks by name. The summary joins the member's data with the
 * account and the store's projects and teams.
 */
const picture = (name: string) => `sandbox://images/${name}.png`

type Entry = [name: string, picture: string, route: string]

const screen = (name: string) => `/pages/engineering/${name}`
/**
 * Ids run on from the given start: the four entries of member1 get 31 to 34. The blocks start ten
 * apart, so one with more than ten entries would run into the next.
 */
const entries = (from: number, rows: Entry[]) => rows.map(([name, icon, route], at) =>
  ({ id: from + at, name, images_url: picture(icon), ...opens(screen(route)) }))

// A bar's entry closes all other screens, so the third leads back to the app's portal.
const foot = tabs([
  ['首页', 'house', screen('index')],
  ['发现', 'compass', screen('findpage')],
  ['Veldra', 'layout-grid', '/pages/home/index'],
  ['订阅', 'bell', screen('mysubscribe')],
  ['我的', 'user', screen('my')],
])

/**
 * The type lights one of the two switches: 1 the projects, 2 the teams. With any other value both
 * show their "-off" picture.
 */
const blocks = (type?: string): Record<string, unknown> => ({
  foot,
  index_banner: [0, 1, 2].map(at => ({ id: 11 + at, images_url: picture(`engineering-banner-${at}`) })),
  index_icon: ['projects', 'teams'].map((kind, at) =>
    ({ id: 21 + at, images_url: picture(`engineering-switch-${kind}${Number(type) === at + 1 ? '' : '-off'}`) })),
  member1: entries(31, [
    ['发布项目', 'icon-file-plus', 'releaseproject'],
    ['成为团队', 'icon-hard-hat', 'becometeam'],
    ['项目管理', 'icon-folder-kanban', 'projectmanagement'],
    ['团队管理', 'icon-users', 'editteam'],
  ]),
  member2: entries(41, [
    ['申请入驻', 'icon-settle', 'projectsettled'],
    ['我的订阅', 'icon-bell', 'mysubscribe'],
    ['浏览记录', 'icon-clock', 'browserecord'],
  ]),
})

/**
 * Sent only with the index page, and only when several blocks are asked for at once.
 */
const head = {
  back_icon: picture('icon-engineering'),
  title_icon: picture('engineering-title'),
  share_icon: picture('engineering-share'),
  title_icon1: picture('icon-bell'),
  title2: '订阅商机',
  desc: '匹配的项目第一时间通知您',
  btn_icon: picture('engineering-button-subscribe'),
}

function menus({ data }: Call) {
  const all = blocks(data.type)
  const names = data.func?.split(',') ?? []
  // The shape of the answer depends on the number of names: "foot" alone gives the bare list, or
  // [] if unknown, while "foot,member1" gives an object with a key for each. Without any func the
  // object has no blocks.
  if (names.length === 1) return all[names[0]!] ?? []
  // Spreading false adds nothing, so other pages get no index key.
  return { ...Object.fromEntries(names.map(name => [name, all[name]])), ...data.page === 'index' && { index: head } }
}

function userCentre(call: Call) {
  const member = memberOf(call)
  // The follow counts below come from matching the followed ids with the store's rows, not from
  // the length of the member's own list. Any level other than 0 or none makes is_vip 1.
  const { followed, level } = accountOf(member)
  return {
    avatar: member.avatar,
    user_name_view: nameOrPhone(member),
    mobile_security: masked(member.phone),
    article_follow: { name: '关注项目', value: among(store().projects, followed.projects).length },
    team_follow: { name: '关注团队', value: among(store().teams, followed.teams).length },
    is_vip: level ? 1 : 0,
    upgrade: { image: picture('engineering-upgrade'), url: '/pages/engineering/upgradevip' },
  }
}

export const centre: Service['paths'] = { 'banner/index': menus, 'shop/shop/usercenter': userCentre }
