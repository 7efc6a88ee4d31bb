/** One uploader for all services. A failure's message is fit for the member. */
import { answered, type Expiry, ServiceFailure } from '@/api/call'
import { appConfig } from '@/config'
import { Failure } from '@/platform/failures'
import { localFile } from '@/platform/media'
import { NoReply, type Progress, upload } from '@/platform/request'
import { stored } from '@/platform/storage'

interface Upload {
  /** Local address of a picked file. */
  fileUrl?: string
  accept?: string
  /** Path of the upload action. */
  url?: string
  /** Ends the upload. */
  signal?: AbortSignal
}

export interface StoredFile {
  url: string
  /** The cover that some services take from a video. */
  fpic?: string
  id?: number | string
}

/** Uploads one file. */
export type Uploader = (file: Upload, onProgress?: Progress) => Promise<string | StoredFile>

interface UploadAction {
  address: string
  /** Path and form fields for what is uploaded. */
  action: (accept: string, url?: string) => { path: string, fields?: Record<string, string> }
  /** Name of the field that carries the file. */
  field?: string
  /** The sign-in that an expired session opens, where it is not the member service's. */
  signIn?: Expiry
  /** What a failure without a reason reads. */
  failure?: string
  /** The header `token` is sent empty, not left out, when none is stored. */
  blankToken?: boolean
  /** What stands beside the token, in place of the headers `application` and `packageinfo`. */
  headers?: Record<string, string>
}

/** Sends a file and gives the `data` of a reply that says yes. */
export function fileSender<Data>({ address, action, field = 'upfile', signIn, failure = '上传失败', ...sending }: UploadAction) {
  const { blankToken, headers = { application: appConfig.port, packageinfo: appConfig.version } } = sending
  const expiry = signIn ?? { word: 'video', home: '/pages/group/user/index' }

  return async ({ fileUrl = '', accept = 'uploadimage', url, signal }: Upload, onProgress?: Progress) => {
    const { path, fields } = action(accept, url)
    const token = stored('token')
    const file = await localFile(fileUrl).catch((cause: unknown) => {
      throw new Failure(failure, { cause })
    })
    const sent = upload({
      url: address + path,
      file,
      field,
      fields,
      onProgress,
      signal,
      headers: { ...headers, ...(token || blankToken) && { token: token ?? '' } },
    })
    const reply = await answered<Data>(sent, { expiry, refusal: failure }).catch((cause: unknown) => {
      // Uploaded once more, it does no harm: nothing is unclear.
      throw cause instanceof NoReply ? new Failure(failure, { cause }) : cause
    })
    return reply.data
  }
}

/** Gives all that the service tells of the file, and fails unless that has an address. */
export function fileUploader(action: UploadAction) {
  const send = fileSender<StoredFile | string | null>(action)
  return async (file: Upload, onProgress?: Progress) => {
    const reply = await send(file, onProgress)
    // Some services answer with the address alone.
    const kept = typeof reply === 'string' ? { url: reply } : reply
    if (!kept?.url) throw new ServiceFailure(action.failure ?? '上传失败')
    return kept
  }
}

/** The same for callers that need only the address that the file is stored under. */
export function uploader(action: UploadAction) {
  const send = fileUploader(action)
  return async (file: Upload, onProgress?: Progress) => (await send(file, onProgress)).url
}
