/** Where the alliance's lists and adverts lead. */
import type { Id } from '@/api/service'
import type { AllianceCategory, AllianceListItem } from '@/api/union'
import { hosts } from '@/config'
import { withQuery } from '@/platform/request'
import { encode, openScreen } from '@/platform/screens'
import { store } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    /** The mall's page of the goods whose advert was tapped last. */
    krnUrl: string
  }
}

/** The address of one of the alliance's screens. */
export const allianceLink = (screen: string, query: Record<string, Id | undefined>) =>
  withQuery(`/pages/alliance/${screen}`, query, value => encode(String(value)))

/** A company's home page, a union's members; other kinds of entry lead nowhere. */
export function entryLink({ id, type }: AllianceListItem) {
  const screen = { 1: 'companyDetails', 2: 'unionlist' }[Number(type)]
  return screen && allianceLink(screen, { id })
}

/** The list of a first-level trade, which starts on its first branch. */
export const categoryLink = ({ id, name, children }: AllianceCategory) =>
  allianceLink('index', { func: id, title: name, funcs: children?.[0]?.id })

/** Nothing opens as long as the app declares no such screen. */
export function openAdvertGoods({ id }: { id: Id }) {
  store('krnUrl', `${hosts.shop}/index.html#/pages/goods-detail/goods-detail?id=${id}`)
  return openScreen('/pages/webview/webview')
}
