/** Uploads carry the token of the recruitment's own session, where all other calls carry the shared one. */
import { shopUpload } from '@/api/paths'
import { ServiceFailure, type ServiceReply } from '@/api/service'
import { appConfig } from '@/config'
import { toast } from '@/platform/feedback'
import { chooseFiles, localFile } from '@/platform/media'
import { type Progress, upload as send, type UploadOptions } from '@/platform/request'
import { state } from '@/store'

const failure = '上传失败'

async function sendTo<Data>(path: string, address: string, { headers, ...form }: Omit<UploadOptions, 'url' | 'file'>) {
  const { data } = await send({
    ...form,
    url: appConfig.bossURL + path,
    file: await localFile(address),
    headers: { token: state.boss.token ?? '', application: appConfig.port, ...headers },
  })
  return JSON.parse(data) as ServiceReply<Data | null> | null
}

function fail(reason?: string): never {
  toast(reason || failure, { duration: 2000 })
  throw new ServiceFailure(failure)
}

/** Lets the member pick a picture and uploads it. The reply's `data` is its address; a failure has been told. */
export async function upload(path = 'Personal/userAvatarUpload', formData: Record<string, string> = {}) {
  const [picked] = await chooseFiles().catch(() => [])
  if (!picked) fail()
  const reply = await sendTo<string>(path, picked, { field: 'file', fields: formData, headers: { packageinfo: appConfig.version } })
    .catch((error: Error) => fail(error instanceof SyntaxError ? failure : error.message))
  if (reply?.code !== 0) fail(reply?.msg)
  return reply.data ? { ...reply, data: reply.data } : fail()
}

interface Upload {
  /** `url` is the local address of a picked file. */
  fileData?: { url?: string }
  accept?: string
  /** Path of the upload action; a video has its own. */
  url?: string
}

/** Gives the stored file's address, and leaves a failure to the screen. */
export async function uploadFiles({ fileData = {}, accept = 'image', url }: Upload, onProgress?: Progress) {
  const reply = await sendTo<{ url?: string }>(shopUpload(accept, url).path, fileData.url ?? '', { field: 'upfile', onProgress })
    .catch(() => undefined)
  if (reply?.code !== 0 || !reply.data?.url) throw new ServiceFailure(failure)
  return reply.data.url
}
