/** Entries of the services' menus, banners and bars, and what a tap on one opens. */
import type { Id, MenuItem } from '@/api/service'
import { hosts, isServicePage } from '@/config'
import { isWebAddress } from '@/platform/frame'
import { withQuery } from '@/platform/request'
import { encode, openScreen, type Outcome, relaunch, switchTab } from '@/platform/screens'
import { stored } from '@/platform/storage'

export type { MenuItem }

export interface OpeningRule {
  /** A route closes every open screen, as a bar's entries do. */
  relaunches?: boolean
  /** Only 0 opens a web address; what is neither 1 nor 0 opens nothing. */
  strict?: boolean
  /** The route entry named "商城" opens the mall's web pages. */
  knowsMall?: boolean
}

/** Some menus name the two fields differently: hand over `{ event_type, event_value: entry.url }`. */
type Target = Pick<MenuItem, 'event_type' | 'event_value'> & { name?: string }

export async function openMenuItem(item: Target, rule: OpeningRule = {}): Promise<Outcome | undefined> {
  const type = Number(item.event_type)
  if (type === 1) {
    if (rule.knowsMall && item.name === '商城') return openMall()
    return (rule.relaunches ? relaunch : openScreen)(item.event_value)
  }
  if (type === 0 || !rule.strict) return openWebPage(item.event_value)
}

/** Shows a web address inside the app. */
export const openWebPage = (address: string, extra: { title?: string, type?: string } = {}) =>
  openScreen(withQuery('/pages/webview/index', { ...extra, url: address }))

/** Follows a link of a service that may be either: a route of the app, or a web address. */
export const openLink = (link: string) => isWebAddress(link) ? openWebPage(link) : openScreen(link)

/** The feed of short videos. */
export const videoFeed = '/pages/KRvideo/videoHome/videoHome'
export const openVideoFeed = () => openScreen(`${videoFeed}?token=${encode(stored('token') ?? '')}`)

/** The tab switch also leaves the query in storage. */
export async function switchToFeed(query: Record<string, Id> = {}) {
  const url = withQuery(videoFeed, query)
  if (await switchTab(url) === 'failed') await openScreen(url)
}

/** The mall reads its member's token from the address, and takes "null" for a guest. */
export const openMall = (front = `${hosts.shop}/index.html#/`) =>
  openWebPage(`${front}?token=${isServicePage(front) && stored('token') || 'null'}`, { title: '商城', type: 'app' })
