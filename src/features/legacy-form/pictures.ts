import { type LegacyFile, uploadLegacyFormPicture } from '@/api/legacy/file'
import type { Uploader } from '@/api/upload'
import { hideLoading, showLoading } from '@/platform/feedback'

/** How a form takes pictures. */
export interface PictureRules {
  upload: (...picked: Parameters<Uploader>) => Promise<LegacyFile>
  /** In place of the field's `tp_max`. */
  max?: number
  maxMegabytes?: number
  oneByOne?: boolean
}

/** The pictures of an application or a voucher. */
export const formPictures: PictureRules = {
  upload(...picked) {
    showLoading('上传中~', false)
    return uploadLegacyFormPicture(...picked).finally(hideLoading)
  },
  maxMegabytes: 10,
  oneByOne: true,
}
