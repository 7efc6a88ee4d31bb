/** What the synthesis screen and the screens above it pass to each other. */
import type { DigitalHumanEntry, VoiceEntry } from '@/api/aivideo'
import { forget, stored, type StoredValues } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    /** The digital human that was chosen in the member's whole list. */
    use_video_id: string | number
    /** What the next video is made of, for a reload. */
    tab_synthesis: { human?: DigitalHumanEntry, voice?: VoiceEntry }
    /** The script on its way to the editor, and back. */
    copywritingtext: string
    complete_copywritingtext: string
  }
}

/** A value that is read only once. */
export function takeOver<Key extends keyof StoredValues>(key: Key) {
  const value = stored(key)
  forget(key)
  return value
}
