/** The IP pages, as they are now. */
import { type Call, refuse } from '../../service'
import { state } from '../../state'
import { type Member, memberById, memberOf, visitorOf } from '../members'
import { blankSections, type Order, type Page } from './page'
import { samples } from './samples'
import { templateOf } from './templates'

export const kept = () => state('ip', () => ({ ...samples(), orders: [] as Order[], lastId: 40_000_000 }))

export const nextId = () => ++kept().lastId

export const belongingsOf = (owner: number) => kept().belongings[owner] ??= { slides: [], goods: [] }

/** A page goes with its owner's account. */
export const publishedPages = () => kept().pages.filter(({ isPublished, owner }) => isPublished && memberById(owner))

export const publishedPageOf = (owner: number) => publishedPages().find(page => page.owner === owner)

/** A page that the caller may see. */
export function pageAsked(call: Call, id: unknown) {
  const viewer = visitorOf(call)
  const own = kept().pages.filter(({ owner }) => owner === viewer?.id)
  return [...publishedPages(), ...own].find(page => page.id === Number(id)) ?? refuse('该IP页面不存在或尚未发布')
}

/** The caller's page of a template, begun when it is first asked for. */
export function ownPage(call: Call, type = call.data.template_type) {
  const owner = memberOf(call).id
  const { template_type } = templateOf(type) ?? refuse('模版不存在')
  const { pages } = kept()
  const found = pages.find(page => page.owner === owner && page.template_type === template_type)
  if (found) return found
  const blank = { sections: blankSections(), news: [], visits: [], followers: [] }
  pages.push({ id: nextId(), owner, template_type, isPublished: false, ...blank })
  return pages.at(-1)!
}

export const exchangeBetween = (...members: [number, number]) =>
  kept().exchanges.find(({ from, to }) => from !== to && members.includes(from) && members.includes(to))

export const knowsContacts = (viewer: Member | undefined, { owner }: Page) =>
  !!viewer && (viewer.id === owner || !!exchangeBetween(viewer.id, owner)?.isAgreed)

export const routeOf = ({ id }: Page) => `/pages/ipmake/personIP6?id=${id}`

/** The screen that shows one section of a page. */
export const sectionRoute = ({ id }: Page, field: string) => `/pages/ipmake/engineeringpage?id=${id}-${field}`

/** Pinned ones first; rows without a file are not shown. */
export const shownSlides = ({ owner }: Page) =>
  belongingsOf(owner).slides.filter(({ type }) => type).sort((one, other) => Number(other.is_top) - Number(one.is_top))

export const goodsOf = (owner: number) => belongingsOf(owner).goods.filter(({ is_enable }) => is_enable)

/** The first paragraph of its profile, as plain text. */
export const summaryOf = ({ sections }: Page) =>
  sections.info.split('</p>')[0]!.replace(/<[^>]*>|&\w+;/g, '').slice(0, 40)
