/** The upload action. Its storage area tells what a file is for. */
import { editorUpload } from '../../data/uploads'
import { keepFile } from '../../files'
import { type Call, refuse } from '../../service'
import { accountOf } from './accounts'
import { presenterCover, scripts } from './samples'
import { taskOf } from './training'

/**
 * Images go to the common upload. Of the rest, 'uploadvideo' must bring a video and any other
 * action a sound recording; an empty file is refused.
 */
export async function studioUpload(call: Call) {
  const { action, path_type, is_get_copy, is_video_to_audio } = call.data
  if (action === 'uploadimage') return editorUpload(call)
  accountOf(call)
  const isVideo = action === 'uploadvideo'
  const { file } = call
  if (!file?.size || !file.type.startsWith(isVideo ? 'video/' : 'audio/')) refuse(isVideo ? '请上传视频' : '请上传录音')
  // Returns before the file is kept. The size picks the text: with ten scripts, 1234 bytes give
  // index 4.
  if (is_get_copy) return { copy: `（沙盒示例文案）${scripts[file.size % scripts.length]}` }

  const url = await keepFile(file)
  const fpic = presenterCover(file.size)
  // The file lands in the task named by `vvid`, where `createmain` and `digitai/voicecloneinfo`
  // find it.
  if (path_type === 'digitai/custom/video') taskOf(call).uploaded = { video_url: url, img_url: fpic }
  if (path_type === 'digitai/custom/voice') taskOf(call).sample = { url, tab: is_video_to_audio ? 1 : 2 }
  return { url, ...isVideo && { fpic } }
}
