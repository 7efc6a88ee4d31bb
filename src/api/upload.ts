import { askToSignIn, ServiceFailure, type ServiceReply } from '@/api/service'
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

export interface StoredFile {
  url: string
  /** The cover that some services take from a video. */
  fpic?: string
  id?: number | string
}

/** Uploads one file; a failure's message is fit for the member. */
export type Uploader = (file: Upload, onProgress?: Progress) => Promise<string | StoredFile>

interface UploadAction {
  address: string
  /** Path and form fields for what is uploaded. */
  action: (accept: string, url?: string) => { path: string, fields?: Record<string, string> }
  /** The header of that name, where it is not the configured port word. */
  application?: string
  /** Word and screen of the sign-in that an expired session opens. Without them it is a failure like any other. */
  signIn?: { word: string, home: string }
  /** What a failure reads, where it is not "上传失败". */
  failure?: string
  /** The header `token` is sent empty, not left out, when none is stored. */
  blankToken?: boolean
  /** The header `packageinfo` is left out. */
  unversioned?: boolean
  /** Sent in place of the headers `application` and `packageinfo`. */
  headers?: Record<string, string>
}

type Sending = Pick<UploadAction, 'application' | 'signIn' | 'failure' | 'blankToken' | 'unversioned' | 'headers'>
  & { fields?: Record<string, string>, onProgress?: Progress, tokenOnly?: boolean }

/** Sends a picked file to an upload action and gives its reply, whatever that says. */
export async function sendFile<Data = StoredFile>(url: string, fileUrl: string, sending: Sending = {}) {
  const { fields, onProgress, blankToken, tokenOnly, unversioned, application = appConfig.port } = sending
  const token = stored('token')
  const headers = {
    ...(token || blankToken) && { token: token ?? '' },
    ...!tokenOnly && (sending.headers ?? { application, ...!unversioned && { packageinfo: appConfig.version } }),
  }
  const { data } = await upload({ url, fields, field: 'upfile', onProgress, file: await localFile(fileUrl), headers })
  return JSON.parse(data) as ServiceReply<Data | null>
}

/** Fails unless the service has stored the file and names its address. */
async function storeFile(url: string, fileUrl: string, sending: Sending = {}) {
  const reply = await sendFile(url, fileUrl, sending).catch(() => undefined)
  if (String(reply?.code) === '0' && reply?.data?.url) return reply.data
  if (!sending.signIn || Number(reply?.code) !== -400) throw new ServiceFailure(sending.failure ?? '上传失败')
  void askToSignIn(sending.signIn.word, sending.signIn.home)
  throw new ServiceFailure(reply?.msg || '登录失效')
}

/** A service's uploader that gives all that the service tells of a file. */
export const fileUploader = ({ address, action, ...sending }: UploadAction) =>
  ({ fileUrl = '', accept = 'uploadimage', url }: Upload, onProgress?: Progress) => {
    const { path, fields } = action(accept, url)
    return storeFile(address + path, fileUrl, { ...sending, fields, onProgress })
  }

/** The same for callers that need only the address that the file is stored under. */
export function uploader(action: UploadAction) {
  const send = fileUploader(action)
  return async (file: Upload, onProgress?: Progress) => (await send(file, onProgress)).url
}
