/** The legal-affairs service. */
import { bannersOn } from '@/api/school/banners'
import { request } from './schoolrequest'

export const bannerIndexLegal = bannersOn(request)
