import { uploader } from '@/api/upload'
import { appConfig } from '@/config'

/** Pictures of a conversation are stored beside the avatars. */
export const uploadImage = uploader({
  address: appConfig.bizgroupURL,
  action: () => ({ path: '?s=ueditor/index&action=uploadimage&path_type=bizgroup/avatar' }),
  blankToken: true,
  headers: { application: appConfig.port },
})
