import { service } from '@/api/service'
import { appConfig } from '@/config'

export const request = service({
  address: appConfig.videoURL,
  word: 'video',
  home: '/pages/KRvideo/my/my',
})

/** A GET whose path travels in the query, beside its fields. Nearly every operation is one, also those that write. */
export const ask = <T = unknown>(path: string, fields?: object) => request.get<T>('', { s: path, ...fields })
