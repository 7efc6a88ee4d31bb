/** Reads what the backend sends of a page: any part may be missing, and a list may come as a keyed record. */
import type { CSSProperties } from 'vue'
import type { DiyItem, DiyPage, Entries } from '@/api/legacy/pages'
import { rpx } from '@/platform/system'

const isWholeNumber = (key: string) => /^(0|[1-9]\d*)$/.test(key)

/** Whole-number keys rising, then the others as they came. A record itself sorts only those below 2³². */
export function inKeyOrder<Entry>(entries?: Entries<Entry> | null): Entry[] {
  const pairs = Object.entries<Entry>(entries ?? {})
  const numbered = pairs.filter(([key]) => isWholeNumber(key)).sort(([a], [b]) => Number(BigInt(a) - BigInt(b)))
  return [...numbered, ...pairs.filter(([key]) => !isWholeNumber(key))].map(([, entry]) => entry)
    .filter(entry => entry !== null)
}

/** The blocks of a page, each advert slot with the page's pictures. */
export function itemsOf(page?: DiyPage | null): DiyItem[] {
  const { items, adv1_img, adv2_img, adv_btn_img1, adv_btn_img2 } = page ?? {}
  return inKeyOrder(items)
    .map(item => item.id === 'advnew' ? { ...item, adv1_img, adv2_img, adv_btn_img1, adv_btn_img2 } : item)
}

/** A block reads its item once, when it is created. */
export const readItem = <Style, Params, Entry>({ style, params, data }: DiyItem<Style, Params, Entry>) => ({
  style: (style ?? {}) as Partial<Style>,
  params: (params ?? {}) as Partial<Params>,
  entries: inKeyOrder(data),
})

/** The number of a setting; 0 where it is empty or no number. */
export const amount = (setting: unknown) => Number(setting) || 0

/** A setting as a length in the design's units. */
export const units = (setting: unknown) => rpx(amount(setting))

/** Entries to a row, where the setting is a whole number above 0. */
export const perRow = (setting: unknown, otherwise: number) =>
  Number.isInteger(amount(setting)) && amount(setting) > 0 ? amount(setting) : otherwise

/** The style that aligns a text as a setting says. */
export const aligned = (setting?: string) => ({ textAlign: setting }) as CSSProperties
