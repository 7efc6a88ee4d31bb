/** The goods of a goods block, and the labels that each one carries. */
import type { Settings } from '@/api/legacy/pages'
import { amount } from './items'

export interface Goods {
  thumb?: string
  title?: string
  ctype?: number | string
  /** Above 0 where the price can be bargained for. */
  bargain?: number | string | null
  /** The list price. */
  productprice?: number | string
  price?: number | string
  sales?: number | string
  /** The stock. */
  total?: number | string
}

export type GoodsStyle = Settings<'goodsicon' | 'pricecolor' | 'productpricecolor' | 'salescolor' | 'buystyle'>
export type GoodsParams =
  Settings<'showicon' | 'showprice' | 'showproductprice' | 'showsales' | 'productpricetext' | 'salestext'>

export const isPeriodic = ({ ctype }: Goods) => amount(ctype) === 9
export const isBargain = ({ bargain }: Goods) => amount(bargain) > 0

const looks = [['buybtn-1', 'outlined'], ['buybtn-2', 'filled']] as const

/** The looks of the purchase labels. Goods in stock that say nothing of bargaining carry both, whatever the style. */
export function purchaseLabels(goods: Goods, buystyle?: string) {
  const { bargain, ctype, total } = goods
  if (bargain === undefined || bargain === null) {
    return amount(ctype) !== 5 && amount(total) > 0 ? looks.map(([, look]) => look) : []
  }
  if (isPeriodic(goods) || amount(bargain) !== 0) return []
  return looks.filter(([name]) => name === buystyle).map(([, look]) => look)
}
