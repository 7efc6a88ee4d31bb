import { digitaicreatecheck, type DigitalHumanEntry, type VoiceEntry } from '@/api/aivideo'
import { useRecord } from '@/composables/record'
import { decode, onLoad, onShow } from '@/platform/screens'
import { stored } from '@/platform/storage'
import { takeOver } from './hand-over'

export const isFailed = (entry?: DigitalHumanEntry | VoiceEntry) => Number(entry?.is_create_fail) === 1

/** What a video can be made of. Asked for anew when the member comes back with a digital human from the whole list. */
export function useSynthesisChoices() {
  let leading: Parameters<typeof digitaicreatecheck>[0]
  const choices = useRecord(() => digitaicreatecheck(leading))

  function load(createId?: string) {
    leading = createId ? { create_id: decode(createId) } : { use_video_id: takeOver('use_video_id') ?? '' }
    return choices.load()
  }
  onLoad(query => load(query.create_id))
  onShow(() => stored('use_video_id') && load())
  return choices
}
