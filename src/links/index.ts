/** How every screen opens routes, links and files that it got from a service. */
import { chats, hosts, type ServiceWord } from '@/config'
import { openScreen, redirectTo, relaunch, switchTab } from '@/platform/screens'
import { stored } from '@/platform/storage'
import type { LegacyLink } from './legacy-links'
import { openWebPage } from './menu'

const modes = new Map([
  ['navigateTo', openScreen],
  ['redirectTo', redirectTo],
  ['reLaunch', relaunch],
  ['switchTab', switchTab],
])

/** Any other mode, such as "", takes the address for a web page's. */
export const $toroute = (mode: string, url: string) => (modes.get(mode) ?? openWebPage)(url)

/** Follows a link of the former web site. */
export async function $logicJump(link: LegacyLink | string) {
  const { followLegacyLink } = await import('./legacy-links')
  await followLegacyLink(link, 'page')
}

/** The full address of a file that the former web site stored. */
export const $examineUrl = (path: string) => path.includes('http') ? path : `${hosts.storage}/${path}`

/** Opens a service's customer-service chat. A guest may chat too. */
export const openServiceChat = (word: ServiceWord) => openWebPage(
  `${chats[word]}/?s=plugins/index/pluginsname/chat/pluginscontrol/index/pluginsaction/index/client_type/h5`
  + `/source/${btoa(hosts.chatSource)}/token/${stored('token') ?? ''}`,
  { title: '客服服务' },
)
