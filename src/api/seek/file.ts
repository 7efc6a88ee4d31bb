/*
 * Uploads files for the assistant's service; the uploads named by purpose fix a folder through
 * `uploadInto` and then go through `uploadFiles`.
 */
import { uploader } from '@/api/upload'
import { appConfig } from '@/config'

const shopFolder = 'ueditor/index/path_type/plugins_shop&encode=utf-8'

/** `url` is the upload's backend path; videos all go to the shop's. */
export const uploadFiles = uploader({
  address: appConfig.seekURL,
  action: (accept, url = shopFolder) => ({
    path: `?s=${accept === 'uploadvideo' ? shopFolder : url}`,
    fields: { action: accept, is_get_copy: '0' },
  }),
  blankToken: true,
})

/**
 * The spread comes first, so this folder replaces a `url` that `file` brought along; a file with
 * `accept` "uploadvideo" still goes to `shopFolder`.
 */
const uploadInto = (folder: string): typeof uploadFiles => (file, onProgress) =>
  uploadFiles({ ...file, url: `ueditor/index/path_type/seek/${folder}&encode=utf-8` }, onProgress)

export const uploadAvatar = uploadInto('avatar')
export const uploadRolePicture = uploadInto('avatar/')
/** Identity cards and business licences. */
export const uploadPaper = uploadInto('idcard')
export const uploadLogo = uploadInto('logo')
export const uploadTopicPicture = uploadInto('hot/')
