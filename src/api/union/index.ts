/** The alliance service: one function for each operation. Uploads are in `./file`. */
import { tokenless } from '@/api/paths'
import { directoryOn } from './directory'
import { request } from './request'

export * from './company'
export type * from './directory'
export * from './management'
export * from './membership'
export * from './supply'

/** The four calls of a home as one record, for a screen that is handed its service. */
export const unionDirectory = directoryOn(request)
export const { advlist, bannerindex, settleGoodsIndex, settleGoodsShoplist } = unionDirectory

/** The alliance's own about-us text, as HTML. */
export const articleIntroduce = () => request.get<{ data?: { content: string } }>('article/Introduce', {}, tokenless)
