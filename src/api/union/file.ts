import { uploader } from '@/api/upload'
import { appConfig } from '@/config'

const address = `${appConfig.unionURL}/api.php?s=`
const editorAction = (folder: string, action: string) => `ueditor/index/path_type/${folder}&action=${action}&encode=utf-8`

/** A video, by either of its two words, takes the video action whatever `url` says. */
export const uploadFiles = uploader({
  address,
  action: (accept, url = editorAction('plugins_shop', 'uploadimage')) =>
    ({ path: ['video', 'uploadvideo'].includes(accept) ? editorAction('plugins_shop', 'uploadvideo') : url }),
})

export const uploadQrCode = uploader({
  address,
  action: () => ({ path: editorAction('union', 'uploadimage') }),
  signIn: { word: 'video', home: '/pages/alliance/user/company/edit/qrcode' },
  failure: '上传失败！',
})
