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
