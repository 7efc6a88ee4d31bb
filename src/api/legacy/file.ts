import { ServiceFailure } from '@/api/service'
import { localFile } from '@/platform/media'
import { type Progress, upload } from '@/platform/request'
import { $uploadUrl } from '.'

export interface LegacyFile {
  url: string
  filename: string
}

interface LegacyUploadReply {
  files?: LegacyFile[]
}

/** Uploads a picture or a video; fails unless the backend names its address. */
export async function uploadLegacyFile({ fileUrl = '' }: { fileUrl?: string }, onProgress?: Progress) {
  const stored = await localFile(fileUrl)
    .then(file => upload({ url: $uploadUrl, file, field: 'file', fields: { user: 'test' }, onProgress }))
    .then(({ data }) => (JSON.parse(data) as LegacyUploadReply).files?.[0])
    .catch(() => undefined)
  if (!stored?.url) throw new ServiceFailure('上传失败')
  return stored
}
