/** The alliance service: one function for each operation. Uploads are in `./file`. */
import { directoryOn } from './directory'
import { guest } from './paths'
import { request } from './request'

export * from './company'
export type { AllianceDirectory } from './directory'
export * from './management'
export * from './membership'
export type * from './types'

/** The four calls of a home as one record, for a screen that is handed its service. */
export const unionDirectory = directoryOn(request)
export const { advlist, bannerindex, settleGoodsIndex, settleGoodsShoplist } = unionDirectory

/** The alliance's own about-us text, as HTML. */
export const articleIntroduce = () => request.get<{ data?: { content: string } }>('article/Introduce', {}, guest)
