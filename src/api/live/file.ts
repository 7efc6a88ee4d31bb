import { fileUploader } from '@/api/upload'
import { appConfig } from '@/config'

/** A video's cover comes back as `fpic`, a picture's number as `id`. */
const uploaderFor = (folder: string) => fileUploader({
  address: appConfig.liveURL,
  action: accept => ({ path: `?s=ueditor/index&path_type=${folder}&action=${accept}&encode=utf-8` }),
})

export const uploadApplicationFile = uploaderFor('live')
export const uploadMessageFile = uploaderFor('live/msg')
export const uploadSlideFile = uploaderFor('live/slider')
export const uploadAppealFile = uploaderFor('live/appeal')
