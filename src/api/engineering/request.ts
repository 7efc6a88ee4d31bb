import { service } from '@/api/service'
import { appConfig } from '@/config'

export const engRequest = service({
  address: appConfig.engURL,
  word: 'eng',
  home: '/pages/engineering/my',
})

/** The path travels among the query's fields. */
export const get = <T>(path: string, query?: object) => engRequest.get<T>('', { s: path, ...query })
export const post = <T>(path: string, body?: object) => engRequest.post<T>(`?s=${path}`, body)
