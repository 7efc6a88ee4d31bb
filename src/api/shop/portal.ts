/** What the portals and the screens behind them ask of the shop service. */
import { portalSettings } from '@/config'
import { request } from '@/platform/request'
import { $url, askShop } from './request'

export interface Headline {
  id: number
  title: string
  /** HTML. */
  content: string
}

/** What the portals' notice rows show. */
export const headlines = async () =>
  (await askShop<{ data?: Headline[] }>('article/datalist', { id: portalSettings.headlines }))?.data ?? []

/** The mode that the service wants for this version: 2 is the reduced one. It answers with a bare number. */
export async function versionpublish() {
  const { data } = await request({
    url: `${$url}version/publish`,
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    data: { channel: 'weixin', version: '5.0.0' },
  })
  return parseInt(String(data))
}

export interface MerchantCategory {
  id: number | string
  name: string
  children?: MerchantCategory[] | null
}

export const merchantCategories = async () =>
  await askShop<MerchantCategory[]>('AppHomeNav/index3', { parentid: portalSettings.merchantCategories }) ?? []

interface MerchantApplication {
  /** The company's name. */
  title: string
  category_id: MerchantCategory['id']
  /** The city's name. */
  city: string
  address: string
}

export const applyAsMerchant = (application: MerchantApplication) =>
  askShop('goods/krn_hy_save', { ...application, ajax: 'ajax' }, 'POST')

export interface MallGoods {
  goods?: {
    photo?: { images: string }[] | null
    price?: number | string
    title?: string
    inventory?: number | string
    access_count?: number | string
    sales_count?: number | string
    /** HTML. */
    content_web?: string
  } | null
  /** `chat_url` is the web page of the chat with the seller. */
  plugins_chat_data?: { chat_url?: string } | null
}

export const mallGoods = async (id: string) => await askShop<MallGoods>('goods/detail', { id }) ?? {}
