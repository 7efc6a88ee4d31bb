import { ref } from 'vue'
import { playSound } from '@/platform/audio'
import { toast } from '@/platform/feedback'
import { onHide, onUnload } from '@/platform/screens'

/** What tells a sample from the others, where several may have one address: its record's id. */
type Mark = string | number

/** Plays a screen's sounds, one at a time, and none behind another screen. */
export function useSamplePlayer() {
  const playing = ref<Mark>()
  let silence: (() => void) | undefined

  function stop() {
    silence?.()
    playing.value = silence = undefined
  }

  function failed() {
    stop()
    toast('声音播放失败')
  }

  function play(address: string | undefined, mark: Mark | undefined = address) {
    if (!address) return failed()
    stop()
    playing.value = mark
    silence = playSound(address, { ended: stop, failed })
  }

  const isPlaying = (mark?: Mark) => mark !== undefined && playing.value === mark

  onHide(stop)
  onUnload(stop)

  return {
    isPlaying,
    play,
    stop,
    toggle: (address: string | undefined, mark: Mark | undefined = address) =>
      isPlaying(mark) ? stop() : play(address, mark),
  }
}

export type SamplePlayer = ReturnType<typeof useSamplePlayer>
