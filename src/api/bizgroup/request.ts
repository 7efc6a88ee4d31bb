import { service } from '@/api/service'
import { appConfig } from '@/config'

export const bizgroupRequest = service({
  address: appConfig.bizgroupURL,
  word: 'bizgroup',
  home: '/pages/quotientgroup/businessgroup_my',
})

/** A GET whose path travels in the query, beside its fields. Nearly every operation is one, also those that write. */
export const ask = <T = unknown>(path: string, fields?: object) => bizgroupRequest.get<T>('', { s: path, ...fields })

export const post = (path: string, fields: object) => bizgroupRequest.post(`?s=${path}`, fields)
