/*
 * Builds the alliance's two upload functions on one shared address.
 */
import { editorPath, shopUpload } from '@/api/paths'
import { uploader } from '@/api/upload'
import { appConfig } from '@/config'

const address = `${appConfig.unionURL}/api.php?s=`

export const uploadFiles = uploader({ address, action: shopUpload })

export const uploadQrCode = uploader({
  address,
  // Takes no argument, so the path is the same for every upload.
  action: () => ({ path: editorPath('union', 'uploadimage') }),
  signIn: { word: 'video', home: '/pages/alliance/user/company/edit/qrcode' },
  failure: '上传失败！',
})
