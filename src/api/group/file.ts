/*
 * Builds two uploaders on the same group address: one has its action chosen by
 * `shopUploadByField`, the other gives one fixed path whatever is uploaded.
 */
import { shopUploadByField } from '@/api/paths'
import { uploader } from '@/api/upload'
import { appConfig } from '@/config'

export const uploadFiles = uploader({
  address: appConfig.groupURL,
  action: shopUploadByField,
  blankToken: true,
})

/** Photos of an enterprise's documents, and its logo. */
export const uploadMaterial = uploader({
  address: appConfig.groupURL,
  action: () => ({ path: 'ueditor/index&path_type=group/shop&action=uploadimage&encode=utf-8' }),
})
