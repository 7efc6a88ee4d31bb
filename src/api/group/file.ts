import { uploader } from '@/api/upload'
import { appConfig } from '@/config'

const editorAction = 'ueditor/index/path_type/plugins_shop&encode=utf-8'

export const uploadFiles = uploader({
  address: appConfig.groupURL,
  action: (accept, url = editorAction) => ({
    path: accept === 'uploadvideo' ? editorAction : url,
    fields: { action: accept },
  }),
})

/** Photos of an enterprise's documents, and its logo. */
export const uploadMaterial = uploader({
  address: appConfig.groupURL,
  action: () => ({ path: 'ueditor/index&path_type=group/shop&action=uploadimage&encode=utf-8' }),
})
