import { shopUpload } from '@/api/paths'
import { fileSender, type Uploader, uploader } from '@/api/upload'
import { appConfig } from '@/config'

const sendPicture = fileSender<string>({
  address: appConfig.bossURL,
  action: () => ({ path: 'Personal/userAvatarUpload' }),
  field: 'file',
})

/** For avatars and business licences. The reply's `data` is the address itself. */
export const upload: Uploader = async (file, onProgress) => ({ url: await sendPicture(file, onProgress) })

/** Pictures and videos of a company. */
export const uploadFiles = uploader({
  address: appConfig.bossURL,
  action: shopUpload,
  headers: { application: appConfig.port },
})
