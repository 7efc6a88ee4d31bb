/** The legal-affairs service. */
import { catalogueCalls, payCalls, plainCalls, portalCalls, uploadsTo, userCalls } from '@/api/courses'
import { appConfig } from '@/config'
import { legalRequest } from './request'
import { request } from './schoolrequest'

export const courseUserApi = userCalls(request, appConfig.legalURL)
export const courseCatalogueApi = catalogueCalls(request)
export const coursePayApi = payCalls(request)
/**
 * Goes through `legalRequest`, whose address has no `?s=`, unlike the `request` of the calls
 * above.
 */
export const coursePortalApi = portalCalls(legalRequest)
/**
 * Takes the bare service address instead of a prepared request.
 */
export const directoryApi = plainCalls(appConfig.legalURL)
export const uploadFiles = uploadsTo(appConfig.legalURL)

export const bannerIndexLegal = courseCatalogueApi.bannerIndex
