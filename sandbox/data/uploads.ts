/** The upload action that several services share. */
import { keepFile } from '../files'
import { type Call, refuse } from '../service'
import { memberOf } from './members'

/** Keeps a member's picture or video; a video gets a cover, `fpic`. */
export async function editorUpload(call: Call) {
  memberOf(call)
  const isVideo = call.data.action === 'uploadvideo'
  if (!call.file?.type.startsWith(isVideo ? 'video/' : 'image/')) refuse(isVideo ? '请上传视频' : '请上传图片')
  const url = await keepFile(call.file)
  return { url, ...isVideo && { fpic: `sandbox://images/cover-${call.file.size}.png` } }
}
