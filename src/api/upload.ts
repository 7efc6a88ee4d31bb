import { ServiceFailure } from '@/api/service'
import { appConfig } from '@/config'
import { localFile } from '@/platform/media'
import { type Progress, upload } from '@/platform/request'
import { stored } from '@/platform/storage'

interface Upload {
  /** Local address of a picked file. */
  fileUrl?: string
  accept?: string
  /** Path of the upload action. */
  url?: string
}

/** Uploads one file to a service's editor action and gives the address it is stored under. */
export const uploader = ({ address, action }: {
  address: string
  /** Path and form fields for what is uploaded. */
  action: (accept: string, url?: string) => { path: string, fields?: Record<string, string> }
}) => async ({ fileUrl = '', accept = 'uploadimage', url }: Upload, onProgress?: Progress) => {
  const { path, fields } = action(accept, url)
  try {
    const { data } = await upload({
      url: address + path,
      fields,
      field: 'upfile',
      onProgress,
      file: await localFile(fileUrl),
      headers: { token: stored('token') ?? '', application: appConfig.port, packageinfo: appConfig.version },
    })
    const reply = JSON.parse(data) as { code: number, data: { url: string } }
    if (reply.code === 0) return reply.data.url
  } catch { /* every failure reads the same */ }
  throw new ServiceFailure('上传失败')
}
