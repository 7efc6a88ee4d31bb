import { type LegacyFile, uploadLegacyFormPicture } from '@/api/legacy/file'
import type { Uploader } from '@/api/upload'
import { whileLoading } from '@/platform/feedback'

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
  upload: (...picked) => whileLoading(uploadLegacyFormPicture(...picked), '上传中~', false),
  maxMegabytes: 10,
  oneByOne: true,
}
