import { service } from '@/api/service'
import { appConfig } from '@/config'

export const aivideoRequest = service({
  address: appConfig.aivideoURL,
  word: 'digit',
  home: '/pages/AIvideo/index',
  keepsToken: true,
})

/** A page of most of the service's lists. */
export interface Rows<Row> {
  datas?: Row[]
}

export const get = <Data = unknown>(s: string, query?: object) => aivideoRequest.get<Data | null>('', { s, ...query })
export const post = <Data = unknown>(s: string, body: object) => aivideoRequest.post<Data | null>(`?s=${s}`, body)
