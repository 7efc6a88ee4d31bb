import { uploader } from '@/api/upload'
import { appConfig } from '@/config'

/** The short-video service keeps the pictures of every report, also those of feedback to the member service. */
export const uploadReportPicture = uploader({
  address: appConfig.videoURL,
  action: () => ({ path: '?s=ueditor/index&path_type=dsp/report&action=uploadimage&encode=utf-8' }),
})
