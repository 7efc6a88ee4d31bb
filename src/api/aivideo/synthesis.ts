import type { Id } from '@/api/service'
import { aivideoRequest, get, type Rows } from './request'
import type { TemplateOrder } from './templates'
import type { VoiceEntry } from './voices'
import type { DigitalHumanEntry } from './works'

export interface SynthesisChoices {
  video_list?: Rows<DigitalHumanEntry>
  voice_list?: Rows<VoiceEntry>
  /** Ready scripts. */
  copy_rand?: string[]
}

export interface SynthesisCost {
  cost: number | string
  /** Under it the service holds the video until it is confirmed. */
  digit_video_id: Id
}

/** What is named comes first in the reply: the settings of a video made before, or a digital human. */
export const digitaicreatecheck = (query: { create_id: Id } | { use_video_id: Id }) =>
  get<SynthesisChoices>('digitai/createcheck', query)
export const digitaicreatecost = (query: { video_id: Id, voice_id?: Id, txt: string }) =>
  aivideoRequest.get<SynthesisCost | null>('', { s: 'digitai/createcost', ...query }, { refusal: '算力生成失败' })
/** Starts a video: one whose cost was asked for, or one with a ready presenter. */
export const digitaicreate = (order: { digit_video_id: Id } | TemplateOrder) => get('digitai/create', order)
export const digitaicreateset = (query: { digit_video_id: Id }) => get('digitai/createset', query)
