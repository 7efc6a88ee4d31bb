/** Files go straight to the service, one in each request. A failure's message is fit for the member. */
import { fileSender, fileUploader, type StoredFile } from '@/api/upload'
import { appConfig } from '@/config'
import { signIn } from './request'
import { taskId } from './task'

/** What the service heard in a sound. */
export interface Transcript {
  copy: string
}

const editor = (query: string) => `?s=ueditor/index&path_type=digitai/${query}`
const task = () => `vvid=${encodeURIComponent(taskId())}`

/** `home` is the screen that follows the sign-in, should the session be over. */
const studioUpload = <Data>(path: () => string, home: string, headers?: Record<string, string>) =>
  fileSender<Data | null>({
    address: appConfig.aivideoURL,
    action: () => ({ path: path() }),
    signIn: { ...signIn, home: `/pages/AIvideo/${home}` },
    headers,
  })

export const uploadTrainingVideo = studioUpload(() => editor(`custom/video&action=uploadvideo&${task()}`), 'AItrain')
/** A video whose sound becomes the task's voice sample. */
export const uploadVoiceVideo = studioUpload(
  () => editor(`custom/voice&is_video_to_audio=1&action=uploadvideo&${task()}`),
  'AItrain',
)
export const uploadVoiceRecording = studioUpload(() => editor(`custom/voice&action=uploadfile&${task()}`), 'index')
export const uploadConsentVideo = studioUpload<StoredFile>(
  () => editor('custom/auth&action=uploadvideo'),
  'digitauthorize',
)

export const transcribeVideo = studioUpload<Transcript>(
  () => editor('custom/video&action=uploadvideo&is_get_copy=1'),
  'index',
)
export const transcribeRecording = studioUpload<Transcript>(
  () => editor('custom/voice&action=uploadfile&is_get_copy=1'),
  'index',
)
/** Gives what is sent as a template video's `txt`. */
export const uploadScriptDocument = studioUpload<string>(() => '?s=digitai/create', 'customizedvideo?tab=1', {})

export const uploadAvatar = fileUploader({
  address: appConfig.aivideoURL,
  action: () => ({ path: editor('avatar&action=uploadimage') }),
  signIn: { word: 'video', home: '/pages/AIvideo/aivideomy' },
  failure: '上传失败！',
})

export const uploadReferenceImage = fileUploader({
  address: appConfig.aivideoURL,
  action: () => ({ path: editor('virtual&action=uploadimage&encode=utf-8') }),
})
