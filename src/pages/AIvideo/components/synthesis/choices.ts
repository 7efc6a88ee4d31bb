import { shallowRef, watch } from 'vue'
import { digitaicreatecheck, type DigitalHumanEntry, type VoiceEntry } from '@/api/aivideo'
import { useRecord } from '@/composables/record'
import { decode, onShow, useScreen } from '@/platform/screens'
import { stored } from '@/platform/storage'
import { takeOver } from './hand-over'

export const isFailed = (entry?: DigitalHumanEntry | VoiceEntry) => Number(entry?.is_create_fail) === 1

/** What a video can be made of, and what the member has chosen of it. */
export function useSynthesisChoices() {
  const { create_id } = useScreen().query
  /** Comes first in the reply. */
  let leading = create_id ? { create_id: decode(create_id) } : { use_video_id: takeOver('use_video_id') ?? '' }
  const choices = useRecord(() => digitaicreatecheck(leading))
  const human = shallowRef<DigitalHumanEntry>()
  const voice = shallowRef<VoiceEntry>()

  watch(() => choices.data, data => {
    const firstVoice = data?.voice_list?.datas?.[0]
    human.value ??= data?.video_list?.datas?.[0]
    if (isFailed(firstVoice)) voice.value ??= firstVoice
  })

  // She comes back with one of her whole list.
  onShow(() => {
    if (!stored('use_video_id')) return
    leading = { use_video_id: takeOver('use_video_id')! }
    human.value = undefined
    return choices.load()
  })
  return { choices, human, voice }
}
