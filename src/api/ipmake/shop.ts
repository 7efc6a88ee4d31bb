/** Menus, templates and orders. But for `buyAdd`, a call that fails says nothing to the member. */
import type { BuyReply, BuyRequest } from '@/api/payment'
import type { Id, Page, PageShare } from '@/api/service'
import { request } from './iprequest'
import { ipRequest } from './request'
import type * as Is from './types'

const get = <T>(s: string, data?: object) => ipRequest.get<T>('', { s, ...data })

export const bannerindex = <Name extends keyof Is.IpMenus>(data: { func: Name }) => get<Is.IpMenus[Name]>('banner/index', data)
/** What an IP page is good for, as HTML. */
export const bannerinfo = () => get<{ content: string }>('banner/info')
export const usertokenuserinfo = () => get<Is.IpMember>('user/tokenuserinfo')

export const goodsdatalist = () => get<Page<Is.IpTemplateCategory>>('goods/datalist')
export const goodsdetail = (data: { id: Id }) => get<{ goods: { content_web: string, share?: PageShare } }>('goods/detail', data)

export const buyAdd = (order: BuyRequest) => request.post<BuyReply>('buy/add', order)
export const orderpay = (data: { ids: Id, application_client_type: string, payment_id: Id }) => get('order/pay', data)
