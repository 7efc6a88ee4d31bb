/** The college's service. */
import { catalogueCalls, payCalls, uploadsTo, userCalls } from '@/api/courses'
import { appConfig } from '@/config'
import { request } from './request'

/**
 * Takes the bare address besides `request`, whose own address already ends in `/api.php?s=`.
 */
export const courseUserApi = userCalls(request, appConfig.schoolURL)
export const courseCatalogueApi = catalogueCalls(request)
export const coursePayApi = payCalls(request)
export const uploadFiles = uploadsTo(appConfig.schoolURL)

/**
 * The same function as `courseCatalogueApi.bannerIndex`, under a shorter name.
 */
export const { bannerIndex } = courseCatalogueApi
