/*
 * Builds the client that puts an operation's path behind `?s=`.
 */
import { service } from '@/api/service'
import { appConfig } from '@/config'

export const request = service({
  address: `${appConfig.ipURL}?s=`,
  charset: true,
  word: 'ip',
  home: '/pages/ipmake/index',
})
