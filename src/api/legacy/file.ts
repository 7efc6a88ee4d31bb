/** The legacy backend's uploads. Each fails unless the backend has stored the file and names its address. */
import { ServiceFailure, SessionOver } from '@/api/call'
import { Failure } from '@/platform/failures'
import { localFile } from '@/platform/media'
import { type Progress, upload } from '@/platform/request'
import { $uploadUrl, heard } from '.'

/** A stored file. The backend's forms take it back whole. */
export interface LegacyFile {
  url: string
  filename: string
  /** 1 when stored. */
  status?: number | string
  message?: string
}

interface LegacyUploadReply {
  error?: number | string
  files?: LegacyFile[]
}

const uploadAs = (field: string, fields: Record<string, string>) =>
  async ({ fileUrl = '' }: { fileUrl?: string }, onProgress?: Progress) => {
    const reply = await localFile(fileUrl)
      .then(file => heard(upload<LegacyUploadReply>({ url: $uploadUrl, file, field, fields, onProgress })))
      .catch((cause: unknown) => {
        throw cause instanceof SessionOver ? cause : new Failure('上传失败', { cause })
      })
    const stored = reply.files?.[0]
    if (!stored?.url || Number(reply.error ?? 0) !== 0 || Number(stored.status ?? 1) !== 1) throw new ServiceFailure('上传失败')
    return stored
  }

/** A picture or a video. */
export const uploadLegacyFile = uploadAs('file', { user: 'test' })
/** A picture of a company's or a merchant's form, or a voucher. */
export const uploadLegacyFormPicture = uploadAs('imgFile1', { file: 'imgFile1' })
