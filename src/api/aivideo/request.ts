import { service } from '@/api/service'
import { appConfig } from '@/config'

/** The sign-in that an expired session leads to. */
export const signIn = { word: 'digit', home: '/pages/AIvideo/index', keepsToken: true }

export const aivideoRequest = service({ address: appConfig.aivideoURL, ...signIn })

/** A page of most of the service's lists. */
export interface Rows<Row> {
  datas?: Row[]
}

export const get = <Data = unknown>(s: string, query?: object) => aivideoRequest.get<Data | null>('', { s, ...query })
export const post = <Data = unknown>(s: string, body: object) => aivideoRequest.post<Data | null>(`?s=${s}`, body)
