/**
 * Links of the former web site, as the services still send them, and the screens that took its pages' place.
 * What a link opens differs a little with where it stands.
 */
import { $get } from '@/api/legacy'
import { rememberScreen } from '@/api/legacy/return-road'
import { startStart } from '@/api/live'
import { hosts } from '@/config'
import { whileWaiting } from '@/platform/feedback'
import { isPageStatus, pageStatus } from '@/platform/frame'
import { currentRoute, openScreen, readQuery, redirectTo, relaunch } from '@/platform/screens'
import { forget, store, stored } from '@/platform/storage'
import { state } from '@/store'
import { openWebPage, videoFeed } from './menu'

declare module '@/platform/storage' {
  interface StoredValues {
    /** Address that the older web view shows when it is opened with `loc`. */
    loc: string
    /** The one address that the older web view hands the member's phone number. */
    is_mobile: string
    /** The same for the member's id. */
    is_mid: string
  }
}

export interface LegacyLink {
  /** A path of the former web site with its query, a route or a web address. */
  linkurl?: string
  is_login?: boolean | number | string
  text?: string
  event_type?: number | string
  is_mobile?: boolean | number | string
  is_mid?: boolean | number | string
}

interface Link {
  entry: LegacyLink
  url: string
  path: string
  /** Up to a second "?", and passed on as it stands. */
  query: string
  /** False once the member has followed another link or left the screen, while this one still waited for an answer. */
  isWanted(): boolean
}

type Opening = (link: Link) => unknown
type Table = Record<string, Opening>

/** Opens a screen with the link's query. */
const open = (route: string): Opening => ({ query }) => openScreen(query ? `${route}?${query}` : route)
/** Opens an address that takes nothing from the link. */
const openOnly = (address: string): Opening => () => openScreen(address)

const unlessOn = (route: string, opening: Opening): Opening => link => currentRoute() === route || opening(link)

const olderWebView = '/pages/announcementPage/webView'

const everywhere: Table = {
  '/pages/zy/sign/index': open('/pages/group/user/signIn/index'),
  '/pages/zy/sign/records': open('/pages/group/user/signIn/particulars'),
  '/sign/rank': open('/pages/group/user/signIn/rankingList'),
  '/shop/brand/showlist': open('/pages/ip/ipHome'),
  '/shop/brand/my': openOnly('/pages/ip/ipAdmin'),
}

/** The recruitment pages and "custom" have no screen any more: their links open nothing. */
const inPages: Table = {
  '/searchall/index': openOnly('/pages/announcementPage/searchTransfer?title=应用中心'),
  '/dsp/temlist': open('/pages/KRvideo/videoHome/newYearVideoTemplate'),
  '/dsp/my': open('/pages/KRvideo/my/my'),
  '/knowledge/my': open('/pages/knowledgeBase/my'),
  '/merch/index': openOnly('/pages/commercialTenant/enter'),
  '/shop/advnew/my': openOnly('/pages/advertising/advManagement'),
  '/pages/web/index': open(olderWebView),
  '/pages/custom/index': open('/pages/announcementPage/diyPage'),
  '/recruit/company/index': open('/pages/recruitment/firmInformation'),
  '/recruit/company/job': open('/pages/recruitment/jobManagementCenter'),
  '/recruit/company/recruit': open('/pages/recruitment/talentMarket'),
  '/recruit/company/subjob': open('/pages/recruitment/createJobs'),
  '/recruit/member/index': open('/pages/recruitment/curriculumVitae'),
  '/recruit/member/recruit': open('/pages/recruitment/jobList'),
  '/recruit/member/resume': open('/pages/recruitment/createAResume'),
}

const homes: Table = {
  '/pages/index/index': unlessOn('pages/home/index', () => relaunch('/pages/home/index')),
  '/pages/member/index/index': unlessOn('pages/memberCenter/memberCenter', open('/pages/memberCenter/memberCenter')),
  '/pages/changce/article/list': () => {
    store('loc', `${hosts.legacy}/app/index.php?i=1&c=entry&m=krn&do=mobile&r=diypage&id=211`)
    return openScreen(`${olderWebView}?loc=1`)
  },
  '/pages/custom/index2': openOnly('/pages/announcementPage/diyPage?pageid=217'),
}

interface Profile {
  table: Table
  /** For a path that the table doesn't know. */
  otherwise: Opening
  /** The sign-in screen opens on top of this one, so that back returns here. */
  keepsScreen?: boolean
  asksSession: (entry: LegacyLink) => unknown
  before?: (entry: LegacyLink, query: string) => void
}

const asksLogin = (entry: LegacyLink) => entry.is_login

const profiles = {
  /** Blocks of pages. */
  page: {
    table: { ...everywhere, ...inPages, ...homes, '/dsp/show': openOnly(videoFeed) },
    asksSession: asksLogin,
    otherwise: ({ path, query }) =>
      !query && path.includes('http') && openScreen(`${olderWebView}?url=${encodeURIComponent(path)}`),
  },

  /** The main bottom menu. */
  menu: {
    table: {
      ...everywhere,
      ...homes,
      '/dsp/show': () => relaunch(videoFeed),
      '/pages/custom/index': openOnly('/pages/livebroadcast/livelist'),
      '/pages/group/user/index': openOnly('/pages/group/user/index'),
      '/pages/web/index': open('/pages/webview/index'),
    },
    otherwise: ({ entry, url }) => Number(entry.event_type) === -1 ? openScreen(url) : openWebPage(url),
    keepsScreen: true,
    asksSession: entry => entry.linkurl && (entry.is_login || entry.text === 'Veldra荟'),
  },

  /** The grid of functions on a page. */
  grid: {
    table: {
      ...everywhere,
      ...inPages,
      '/knowledge/issue': open('/pages/knowledgeBase/postFile'),
      '/pages/web/index': link => link.entry.text === '加入直播' ? joinLive() : open(olderWebView)(link),
      '/dsp/show': openOnly(videoFeed),
    },
    otherwise: checkLink,
    asksSession: asksLogin,
    before: (entry, query) => {
      const { url } = readQuery(query)
      flag('is_mobile', entry.is_mobile && url)
      flag('is_mid', entry.is_mid && url)
    },
  },
} satisfies Record<string, Profile>

const flag = (key: 'is_mobile' | 'is_mid', address: unknown) => address ? store(key, String(address)) : forget(key)

/** Starts the broadcast of a member who may. Neither the broadcaster's page nor the audience's has a screen. */
async function joinLive() {
  const { isbroadcaster, title, category, live_sak } = state.live.broadcaster
  if (Number(isbroadcaster) === 1) await startStart({ title, category, live_sdk: live_sak })
}

async function checkLink({ url, isWanted }: Link) {
  if (!isPageStatus(await pageStatus(url)) || !isWanted()) return
  store('loc', url)
  return openScreen(`${olderWebView}?loc=true`)
}

/** Whether the legacy backend still knows the member; if not, its sign-in screen opens, and the call fails. */
async function hasSession(keepsScreen?: boolean) {
  const token = stored('token')
  if (token) {
    await $get('', { r: 'member.index.check_token_expire', token })
    return true
  }
  rememberScreen()
  await (keepsScreen ? openScreen : redirectTo)('/pages/login/login')
  return false
}

/** The link that was tapped last, for as long as it is being followed. */
let latest: { name: string } | undefined

/** Tells whether the link was followed: not where it is empty or still under way, nor if the sign-in came between. */
export async function followLegacyLink(link: LegacyLink | string, place: keyof typeof profiles) {
  const entry = typeof link === 'string' ? { linkurl: link } : link
  const route = currentRoute()
  const asked = { name: JSON.stringify([route, entry.linkurl, entry.text]) }
  if (latest?.name === asked.name) return false
  latest = asked
  try {
    return await whileWaiting(follow(entry, profiles[place], () => latest === asked && currentRoute() === route))
  } finally {
    if (latest === asked) latest = undefined
  }
}

async function follow(entry: LegacyLink, profile: Profile, isWanted: Link['isWanted']) {
  const { table, otherwise, keepsScreen, asksSession, before } = profile
  if (asksSession(entry) && !(await hasSession(keepsScreen) && isWanted())) return false
  const { linkurl: url = '' } = entry
  const [path = '', query = ''] = url.split('?')
  before?.(entry, query)
  if (!url) return false
  const opening = Object.hasOwn(table, path) ? table[path]! : otherwise
  await opening({ entry, url, path, query, isWanted })
  return true
}
