/** Pages of the services' shop plug-in. Nothing opens as long as the app declares no such screens. */
import type { Id } from '@/api/service'
import { openScreen } from '@/platform/screens'

const page = (route: string) => (id?: Id) => openScreen(`${route}?id=${id}`)

export const openCategories = page('/pages/plugins/shop/category/category')
export const openMerchant = page('/pages/plugins/shop/detail2/detail2')
export const openMerchants = page('/pages/plugins/shop/merchants/merchants')
export const openGoods = page('/pages/goods-detail/goods-detail')
