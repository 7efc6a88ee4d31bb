/** The college's service. */
import { bannersOn } from './banners'
import { request } from './request'

export const bannerIndex = bannersOn(request)
