/*
 * Builds the alliance's client on the IP service's address, for `ipUnionApi`.
 */
import { unionClient } from '@/api/union/request'
import { appConfig } from '@/config'

export const request = unionClient(`${appConfig.ipURL}?s=`)
