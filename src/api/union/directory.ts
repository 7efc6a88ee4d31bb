/** What a home of the alliance reads. The IP service answers the same four calls. */
import type { BottomMenuItem } from '@/api/group'
import type { MenuItem, Page, RequestOptions, ServiceRequestModule } from '@/api/service'
import { guest, plugin, visitor } from './paths'
import type * as Is from './types'

type Menus<Names> = Names extends `${string},${string}`
  ? Is.AllianceMenus
  : Names extends 'foot' ? BottomMenuItem[] : MenuItem[]

export const directoryOn = (request: ServiceRequestModule<RequestOptions>) => ({
  /** The trades below `pid`, each with its own children; 0 gives the whole tree. */
  settleGoodsIndex: (data: { pid: Is.Id, application?: string, other?: string }) =>
    request.get<Is.AllianceIndex>(plugin('index', 'index'), data, visitor),
  settleGoodsShoplist: (data: Is.CompanyQuery) =>
    request.get<Page<Is.AllianceListItem>>(plugin('index', 'shoplist'), data, guest),
  /** `pos_id` 2 is the banner, 3 the adverts that are shown in full. */
  advlist: (data: { pos_id: number, shop_category_id?: Is.Id }) =>
    request.get<Is.AllianceAdvert[]>(plugin('index', 'advlist'), data, guest),
  /** One name gives that menu, several joined by commas a record of menus. */
  bannerindex: <Names extends string>(data: { func: Names }) => request.get<Menus<Names>>('banner/index', data, guest),
})

export type AllianceDirectory = ReturnType<typeof directoryOn>
