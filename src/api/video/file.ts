import { shopUploadByField } from '@/api/paths'
import { fileUploader, uploader } from '@/api/upload'
import { appConfig } from '@/config'

const address = `${appConfig.videoURL}?s=`

/** For the avatar. A video takes the usual path whatever `url` says. */
export const uploadFiles = uploader({
  address,
  action: shopUploadByField,
  blankToken: true,
})

const workUpload = (action: string) => ({
  address,
  action: () => ({ path: `ueditor/index&path_type=dsp&action=${action}&encode=utf-8` }),
  signIn: { word: 'video', home: '/pages/KRvideo/my/my' },
  failure: '上传失败！',
})

export const uploadWorkPicture = uploader(workUpload('uploadimage'))

/** Its cover comes back as `fpic`. */
export const uploadWorkVideo = fileUploader(workUpload('uploadvideo'))

/** The service keeps the pictures of every report, also those of feedback to the member service. */
export const uploadReportPicture = uploader({
  address,
  action: () => ({ path: 'ueditor/index&path_type=dsp/report&action=uploadimage&encode=utf-8' }),
})
