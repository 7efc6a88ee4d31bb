/** The finance service. */
import { catalogueCalls, payCalls, plainCalls, portalCalls, uploadsTo, userCalls } from '@/api/courses'
import { appConfig } from '@/config'
import { goldenRequest } from './request'
import { request } from './schoolrequest'

export const courseUserApi = userCalls(request, appConfig.goldenURL)
export const courseCatalogueApi = catalogueCalls(request)
export const coursePayApi = payCalls(request)
export const coursePortalApi = portalCalls(goldenRequest)
export const directoryApi = plainCalls(appConfig.goldenURL)
export const uploadFiles = uploadsTo(appConfig.goldenURL)

export const bannerIndexGolden = courseCatalogueApi.bannerIndex
