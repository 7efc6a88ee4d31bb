/** The one table of service addresses and version words. Hosts are settings, told in `.env.example`. */
import { origin } from '@/platform/system'

const settings = import.meta.env as Record<string, string | undefined>

/** A host from the settings, or the sandbox's stand-in for it; a setting left empty counts as none. */
const host = (name: string) => settings[`VITE_${name}_HOST`] || `${origin}/services/${name.toLowerCase()}`
const socket = (name: string) => settings[`VITE_${name}_SOCKET`] || host(name).replace(/^http/, 'ws')

const shared = host('SHARED')

export const appConfig = {
  loginURL: `${shared}/`,
  groupURL: `${shared}/group/api.php?s=`,
  schoolURL: `${shared}/school`,
  goldenURL: `${shared}/finance`,
  legalURL: `${shared}/legal`,
  bossURL: `${shared}/boss/api.php?s=`,
  ipURL: `${shared}/ip/api.php`,
  unionURL: `${shared}/union`,
  videoURL: `${host('VIDEO')}/api.php`,
  liveURL: `${host('LIVE')}/api.php`,
  aivideoURL: `${host('AIVIDEO')}/api.php`,
  shopURL: `${host('SHOP')}/api.php?s=`,
  delicateURL: `${host('DELICATE')}/api.php`,
  seekURL: `${host('SEEK')}/api.php`,
  topURL: `${host('TOP')}/api.php`,
  engURL: `${host('ENG')}/api.php`,
  bizgroupURL: `${host('BIZGROUP')}/api.php`,
  unionwebsoketURL: socket('UNION'),
  bossSocketURL: socket('BOSS'),
  /** Package and build, sent as the header `packageinfo`. */
  version: 'com.vdr.information_vdr_5.0.0_5.26',
  currentversion: '5.0.0',
  /** Sent as the header `application`. */
  port: 'app',
} as const

/** Addresses beside the table. */
export const hosts = {
  images: host('IMAGES'),
  /** Files of the former web site. */
  storage: host('STORAGE'),
  /** The mall's web pages. */
  shop: host('SHOP'),
  /** Tells a customer-service chat where its visitor comes from. */
  chatSource: host('CHAT_SOURCE'),
  /** The legacy backend, with its two entry files. */
  legacy: host('LEGACY'),
  /** The region files of the recruitment service. */
  regions: host('REGIONS'),
  /** The recruitment's web site, with the pages of the jobs and the chat between the two roles. */
  recruitment: host('BOSS_SITE'),
} as const

/** A socket on a port of its service's host, or of a host of its own. The sandbox has one port, and a path for each. */
function socketOn(name: string, port: number) {
  const server = settings[`VITE_${name}_SOCKET_HOST`] || settings[`VITE_${name}_HOST`]
  return server ? `wss://${/^(?:\w+:\/\/)?([^/:]*)/.exec(server)![1]}:${port}` : `${host(name).replace(/^http/, 'ws')}/${port}`
}

/** The address of a picture that the app itself names, such as an icon or a background. */
export const picture = (path: string) => `${hosts.images}/static/image/${path}`

/** The sockets of the business chat and the live rooms: append the query. */
export const sockets = {
  bizgroup: `${socketOn('BIZGROUP', 9505)}/wss`,
  liveAnchor: socketOn('LIVE', 9901),
  liveAudience: socketOn('LIVE', 9902),
} as const

/** Where the app's own web build is served: shared links lead there. */
export const webBuild = settings.VITE_WEB_BUILD || origin

/** The legacy backend's page that tells what a brand page is worth. */
export const ipValuePage = settings.VITE_IP_VALUE_PAGE || '198'

/** Records of the services that the company alliance names by number. */
export const allianceRecords = {
  /** The alliance's own company, whose home page carries none of the alliance's promotion. */
  ownCompany: settings.VITE_ALLIANCE_OWN_COMPANY || '230339',
  /** The shop service's list of video adverts. */
  videoAdverts: settings.VITE_ALLIANCE_VIDEO_ADVERTS || '1439',
  /** The region of a category's list until one is chosen. */
  defaultCity: settings.VITE_ALLIANCE_DEFAULT_CITY || '231',
} as const

/** How the portals start, and the records of the services that they name by number. */
export const portalSettings = {
  /** 1 shows the portal. With any other number the shop service decides between the portal and the showcase. */
  mode: Number(settings.VITE_PORTAL_MODE || 1),
  /** The shop service's list of articles for the notice tickers. */
  headlines: Number(settings.VITE_PORTAL_HEADLINES || 27),
  /** The shop service's category that holds the merchants' trades. */
  merchantCategories: Number(settings.VITE_PORTAL_MERCHANT_CATEGORIES || 1447),
  /** The member service's layout of the older portal. */
  olderLayout: settings.VITE_PORTAL_OLDER_LAYOUT || '111',
} as const

/** The category of goods that holds the packages of compute points, in the AI studio and the AI assistant. */
export const computePointsCategory = Number(settings.VITE_COMPUTE_POINTS_CATEGORY || 911)

/** Where the short profile of a member's twin is sent. While it is empty, nothing is. */
export const twinProfileAddress = settings.VITE_TWIN_PROFILE_ADDRESS || ''

/** The member of the legacy backend in whose name the live centre opens "更多功能". */
export const liveFunctionsMember = settings.VITE_LIVE_FUNCTIONS_MEMBER || '2651'

/** The member of the legacy backend that the address of its page for publishing knowledge names. */
export const knowledgePageMember = settings.VITE_KNOWLEDGE_PAGE_MEMBER || '1'

/** The product's web site. It is none of the services, and gets none of their trust. */
export const webSite = host('SITE')

/** The online viewer of office documents: an outside site too. */
export const documentViewer = host('DOCUMENT_VIEWER')

/** Asks the version check for test versions. */
export const $debug: boolean = false

const serviceWords = ['top', 'legal', 'finance', 'school', 'boss', 'union', 'ip', 'group'] as const
export type ServiceWord = typeof serviceWords[number]

/** Web sites of the customer-service chats, one for each service word. */
export const chats = Object.fromEntries(serviceWords.map(word =>
  [word, host(`CHAT_${word.toUpperCase()}`)])) as Record<ServiceWord, string>

/** Six characters that end every AES key, as agreed with the services. */
export const keyEnding = settings.VITE_KEY_ENDING || 'Veldra'

function parse(address: string) {
  try {
    return new URL(address)
  } catch {
    return undefined
  }
}

/** Tells whose address is on one of these hosts. They speak https; the sandbox, at the app's own origin, may not. */
function isOn(...tables: Record<string, string>[]) {
  const origins = new Set(tables.flatMap(table => Object.values(table)).map(host => parse(host)?.origin))
  return (address: string) => {
    const asked = parse(address)
    return !!asked && origins.has(asked.origin) && (asked.protocol === 'https:' || asked.href.startsWith(`${origin}/`))
  }
}

/** A folder of uploads, or a name that isn't a page's: a server may read "a.svg", "a.svg;b" and "a.svg/b.php" alike. */
const fileName = /^(?:(?:upload|attach)[^.]*|files|images|videos|sounds|documents)$|\.(?!(?:html|php)$)/i

/** A file may be anybody's upload, on the host of a service too. */
function isFile(address: string) {
  try {
    return decodeURIComponent(new URL(address).pathname).split(/[/\\]/).some(name => fileName.test(name))
  } catch {
    return true
  }
}

const { legacy, shop, recruitment, images, storage } = hosts
/** Get the member's token with every call. */
const isOnService = isOn(appConfig, { legacy, shop, recruitment }, chats)
/** Have pages that sign the member in, share, and open screens. */
const isOnSteering = isOn({ legacy, shop, recruitment }, chats)

/** Whether an address is a page of the services, which may be given the token. */
export const isServicePage = (address: string) => isOnService(address) && !isFile(address)

/** Whether a page, or the origin that a message comes from, may ask more of the app than to be closed. */
export const maySteer = (address: string) => isOnSteering(address) && !isFile(address)

/** Whether an update of the app may lie there: at the member service, which offers it, or among the product's files. */
export const mayHoldUpdate = isOn({ member: appConfig.groupURL, legacy, images, storage })

/**
 * The host to be named over a page, unless it is the services' own. A long one loses its beginning, for its end tells
 * whose it is.
 */
export const foreignHost = (address: string) =>
  isServicePage(address) ? '' : parse(address)?.host.replace(/^.+(?=.{22}$)/, '…') ?? ''
