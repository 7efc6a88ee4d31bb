import type { AdvertItem } from '@/api/replaceshop'
import type { RequestOptions, ServiceRequestModule } from '@/api/service'

/** The call for a course platform's banners, adverts and menus; `func` names the list. It carries no token. */
export const bannersOn = (request: ServiceRequestModule<RequestOptions>) => (data: { func: number | string }) =>
  request.get<AdvertItem[] | null>('banner/index', data, { noAuth: true, noToken: false })
