import { uploader } from '@/api/upload'
import { appConfig } from '@/config'
import { qrCodeUpload, shopUpload } from './paths'

const address = `${appConfig.unionURL}/api.php?s=`

export const uploadFiles = uploader({ address, action: shopUpload })

export const uploadQrCode = uploader({
  address,
  action: qrCodeUpload,
  signIn: { word: 'video', home: '/pages/alliance/user/company/edit/qrcode' },
  failure: '上传失败！',
})
