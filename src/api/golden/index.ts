/** The finance service. */
import { bannersOn } from '@/api/school/banners'
import { request } from './schoolrequest'

export const bannerIndexGolden = bannersOn(request)
