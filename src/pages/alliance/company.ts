/** What a company's public pages share. */
import type { Id } from '@/api/service'
import { type AllianceCompany, type CompanyDetail, settleGoodsDetail } from '@/api/union'
import { useLoading } from '@/composables/record'
import { allianceRecords, picture, webBuild } from '@/config'
import { openWebPage } from '@/links/menu'
import { openScreen, useScreen } from '@/platform/screens'
import { picturesIn } from '@/utils/lists'
import type { HeaderConfig } from './components/header.vue'

export type Company = Partial<AllianceCompany>

/** The company that the screen's query names. Without an id nothing is asked. */
export function useCompanyDetail() {
  const { id } = useScreen().query
  return useLoading<Partial<CompanyDetail>>(async () => id && (await settleGoodsDetail({ id })).data || {})
}

export const alliancePicture = (name: string) => picture(`alliance/${name}.png`)

export const bannerOf = (company?: Company) => picturesIn(company?.banner).map(({ url }) => ({ images_url: url }))

/** The alliance doesn't promote itself on its own page. */
export const isOwnCompany = (id?: Id) => String(id) === allianceRecords.ownCompany

/** Companies type their addresses themselves: a route, or a web address with or without its "https://". */
export function openAddress(typed?: string) {
  const address = typed?.trim()
  if (!address) return
  if (/^(\/(?!\/)|pages\/)/.test(address)) return openScreen(address.replace(/^\/?/, '/'))
  return openWebPage(/^https?:\/\//i.test(address) ? address : `https://${address.replace(/^\/\//, '')}`)
}

/** The bar of a company's home page, and what it shares. */
export function headerOf({ id, name, content, logo, share }: Company = {}): HeaderConfig {
  const home = id ? `${webBuild}/#/pages/alliance/companyDetails?id=${id}` : ''
  const page = share || { url: home, title: name, content, image: logo }
  const title = page.title ?? ''
  return {
    title,
    share: { type: 0, href: page.url ?? '', title, summary: page.content ?? '', imageUrl: page.image ?? '' },
  }
}
