import type { Flag, Id, PagenumQuery } from '@/api/service'
import { get, type Rows } from './request'
import type { Change } from './works'

export interface VoiceEntry {
  id: Id
  name: string
  preview_audio: string
  is_create_fail?: Flag
}

export interface VoiceCloneInfo {
  /** The sample that the task holds. */
  voice_url: string
  cost: number | string
}

export interface VoiceCloneResult {
  /** Absent when no clone was made; the reply's `msg` says why. */
  clone_audio?: string
  original_audio: string
  voice_id: Id
}

export const digitaivoiceclonegettxt = () => get<{ voice_txt_list?: string[] }>('digitai/voiceclonegettxt')
export const digitaivoicecloneinfo = (query: { vvid: string }) => get<VoiceCloneInfo>('digitai/voicecloneinfo', query)
export const digitaivoiceclonetrain = (sample: { voice_url: string, voice_name: string, vvid: string }) =>
  get<VoiceCloneResult>('digitai/voiceclonetrain', sample)
export const digitaivoicecloneuse = (query: { vvid: string, voice_id: Id }) => get('digitai/voicecloneuse', query)
/** Takes the voice out of a training task. */
export const digitaivoiceclonedeltabcache = (query: { vvid: string }) => get('digitai/voiceclonedeltabcache', query)

/** Past its end the service answers with an empty list in place of the record. */
export const digitaivoiceclonelist = (query: PagenumQuery) => get<Rows<VoiceEntry>>('digitai/voiceclonelist', query)
export const digitaivoicecloneupdate = (query: { voice_id: Id } & Change) => get('digitai/voicecloneupdate', query)
export const digitaivoiceclonedeltag = (query: { voice_id: Id }) => get('digitai/voiceclonedeltag', query)
export const digitaivoiceclonerecycle = (query: PagenumQuery) => get<Rows<VoiceEntry>>('digitai/voiceclonerecycle', query)
