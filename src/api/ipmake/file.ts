/** The service keeps files in three folders, each behind a path of its own. */
import { shopUpload } from '@/api/paths'
import { fileUploader, uploader } from '@/api/upload'
import { appConfig } from '@/config'

const address = `${appConfig.ipURL}?s=`

/** For goods, and pictures within a text. */
export const uploadFiles = uploader({ address, action: shopUpload, blankToken: true })

const sectionUpload = (folder: string, action: string) => ({
  address,
  action: () => ({ path: `ueditor/index&path_type=${folder}&action=${action}&encode=utf-8` }),
  signIn: { word: 'ip', home: '/pages/ipmake/index' },
  failure: '上传失败！',
})

/** For the carousel, the thumbnail, the QR codes and the brand publicity's pictures. */
export const uploadFilePromise = uploader(sectionUpload('ip', 'uploadimage'))

/** Its cover comes back as `fpic`. */
export const uploadBrandVideo = fileUploader(sectionUpload('dsp', 'uploadvideo'))
