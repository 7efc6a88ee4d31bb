import type { VoiceCloneResult } from '@/api/aivideo'

declare module '@/platform/storage' {
  interface StoredValues {
    /** The latest clone of a recorded voice, in any tab. */
    clonevideojson: VoiceCloneResult
    /** The same of a voice taken from a video. */
    extract_clonevideojson: VoiceCloneResult
    /** This tab's own, which its result screens show. */
    [key: `tab_${string}clonevideojson`]: VoiceCloneResult
  }
}

/**
 * The two ways to a cloned voice. `trialDepth`: the steps back from the trial, or from the result in its place, to the
 * screen where the road began.
 */
export const roads = {
  recording: {
    againText: '重新录制',
    cloneText: '克隆声音',
    resultKey: 'clonevideojson',
    resultRoute: '/pages/AIvideo/clonesound',
    trialDepth: 2,
  },
  extraction: {
    againText: '重新提取',
    cloneText: '提交声音',
    resultKey: 'extract_clonevideojson',
    resultRoute: '/pages/AIvideo/extract_clonesound',
    trialDepth: 1,
  },
} as const

export type Road = keyof typeof roads
