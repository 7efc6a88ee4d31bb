/*
 * Builds the client on the bare address; `shop.ts` passes `s` itself.
 */
import { service } from '@/api/service'
import { appConfig } from '@/config'

export const ipRequest = service({
  address: appConfig.ipURL,
  word: 'ip',
  home: '/pages/ipmake/index',
})
