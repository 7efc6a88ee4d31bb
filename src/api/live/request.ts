import { service } from '@/api/service'
import { appConfig } from '@/config'

export const liveRequest = service({
  address: appConfig.liveURL,
  word: 'live',
  home: '/pages/livebroadcast/livelist',
})

/** A read names its path in the query, ahead of its own fields. */
export const read = <T = unknown>(path: string, query?: object) => liveRequest.get<T | null>('', { s: path, ...query })

/** A write names its path in the address, and sends only its own fields. */
export const write = <T = unknown>(path: string, fields: object) => liveRequest.post<T | null>(`?s=${path}`, fields)
