import { shallowRef, watch } from 'vue'
import { digitaicreatecheck, type DigitalHumanEntry, type VoiceEntry } from '@/api/aivideo'
import { useRecord } from '@/composables/record'
import { decode, onShow, useScreen } from '@/platform/screens'
import { forget, store, stored } from '@/platform/storage'
import { takeOver } from './hand-over'

export const isFailed = (entry?: DigitalHumanEntry | VoiceEntry) => Number(entry?.is_create_fail) === 1

/** What a video can be made of, and what the member has chosen of it. */
export function useSynthesisChoices() {
  const { query: { create_id }, isRestored } = useScreen()
  if (!isRestored) forget('tab_synthesis')
  const held = stored('tab_synthesis')
  // She may come back to it with another, of her whole list.
  const human = shallowRef(stored('use_video_id') ? undefined : held?.human)
  const voice = shallowRef(held?.voice)
  watch([human, voice], () => store('tab_synthesis', { human: human.value, voice: voice.value }))
  /** Comes first in the reply. */
  let leading = create_id
    ? { create_id: decode(create_id) }
    : { use_video_id: takeOver('use_video_id') ?? human.value?.id ?? '' }
  const choices = useRecord(() => digitaicreatecheck(leading))

  watch(() => choices.data, data => {
    const firstVoice = data?.voice_list?.datas?.[0]
    human.value ??= data?.video_list?.datas?.[0]
    if (isFailed(firstVoice)) voice.value ??= firstVoice
  })

  onShow(() => {
    if (!stored('use_video_id')) return
    leading = { use_video_id: takeOver('use_video_id')! }
    human.value = undefined
    return choices.load()
  })
  return { choices, human, voice }
}
