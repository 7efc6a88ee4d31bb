/** The member service: one function for each path, named after it. */
import { getCityJson as regionFile } from '@/api/boss/regions'
import { appConfig } from '@/config'
import { request } from './request'

export * from './earnings'
export * from './grades'
export * from './member'
export * from './own-shop'
export * from './points'
export * from './portal'
export * from './settings'
export * from './withdrawals'

/** A plug-in's action: the record names the plug-in and carries the action's own fields. */
export const pluginsindex = <T = unknown>(data: Record<'pluginsname' | 'pluginscontrol' | 'pluginsaction', string> & object) =>
  request.get<T>('plugins/index', data)

/** The region files as the member service offers them. */
export const getCityJson = <Kind extends 1 | 2 = 1>(kind?: Kind) => regionFile(kind, appConfig.groupURL)
