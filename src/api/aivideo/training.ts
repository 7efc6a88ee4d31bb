/** A digital human is made under one training task, named by `vvid`; an empty one opens a new task. */
import type { Id } from '@/api/service'
import { get } from './request'

export interface VideoInfo {
  video_url: string
  img_url: string
}

export interface TrainingTask {
  vvid: Id
  /** Absent until a training video is stored. */
  video_info?: VideoInfo
  /** `voice_tab`: 1 taken from a video, 2 recorded, 3 no clone. */
  voice_info?: { voice_tab: number | string, voice_url?: string }
  /** `status`: 0 no consent yet, 1 approved; `msg` tells any other. */
  auth_data?: { status: number | string, msg: string }
}

export interface GuideSection {
  title: string
  item?: { name: string, list?: string[] }[]
  /** Only the first of these lists is shown. */
  list?: string[][]
}

export interface ShootingGuide {
  title: string
  title_content: string
  video_img: string
  detail?: GuideSection[]
}

export type VideoRatio = '9:16' | '4:3' | '16:9' | '3:4' | '1:1'

export interface ConfirmedVideo extends VideoInfo {
  video_name: string
  vvid: string
  ratio: VideoRatio
  /** The requirements that the member has ticked, as "[1,2,3]". */
  condition: string
}

export const digitaimanual = () => get<ShootingGuide>('digitai/manual')
/** `scene` 1 asks for the video just uploaded, before it is confirmed. */
export const digitaicreatemain = (query: { vvid: string, scene?: 1 }) => get<TrainingTask>('digitai/createmain', query)
export const digitaivideosave = (video: ConfirmedVideo) => get('digitai/videosave', video)
/** The member's consent; it belongs to the account, not to a task. */
export const digitaiauth = (video: VideoInfo) => get('digitai/auth', video)
export const digitaivideotrain = (query: { vvid: string }) => get('digitai/videotrain', query)
