import { fileUploader } from '@/api/upload'
import { appConfig } from '@/config'

/** For the picture or the video of a brand slide. A video's cover comes back as `fpic`. */
export const uploadSlideFile = fileUploader({
  address: appConfig.liveURL,
  action: accept => ({ path: `?s=ueditor/index&path_type=live/slider&action=${accept}&encode=utf-8` }),
})
