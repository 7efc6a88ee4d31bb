import { shopUpload } from '@/api/paths'
import { fileUploader, uploader } from '@/api/upload'
import { appConfig } from '@/config'

/** For avatars and business licences. */
export const upload = fileUploader({
  address: appConfig.bossURL,
  action: () => ({ path: 'Personal/userAvatarUpload' }),
  field: 'file',
})

/** Pictures and videos of a company. */
export const uploadFiles = uploader({
  address: appConfig.bossURL,
  action: shopUpload,
  headers: { application: appConfig.port },
})
