import { reactive, ref, shallowRef, watch } from 'vue'
import { oneAtATime } from '@/composables/one-at-a-time'
import { onShow, openScreen } from '@/platform/screens'
import { store } from '@/platform/storage'
import { takeOver } from './hand-over'
import { piecesOf, type ScriptPiece } from './pauses'

export type ScriptSource = 'ready' | 'heard' | 'generated'

/** What the digital human is to say: one of the ready scripts, what the service heard, or what the editor gave back. */
export function useScript(readyScripts: () => string[] | undefined) {
  const text = ref('')
  const pieces = shallowRef<ScriptPiece[]>([])
  const source = ref<ScriptSource>('ready')

  function set(script: string, shown: ScriptPiece[] = [{ text: script }]) {
    text.value = script
    pieces.value = shown
  }

  // What the member has by then stays.
  watch(readyScripts, scripts => text.value || set(scripts?.[0] ?? ''))

  onShow(() => {
    const edited = takeOver('complete_copywritingtext')
    if (!edited) return
    set(edited, piecesOf(edited))
    source.value = 'ready'
  })

  return reactive({
    text,
    pieces,
    source,
    /** Each tap on the ready scripts draws one. The way back from the tab without any leaves the text as it was. */
    turnTo(next: ScriptSource) {
      const scripts = readyScripts()
      if (next === 'ready' && source.value !== 'generated' && scripts?.length) set(scripts[Math.floor(Math.random() * scripts.length)]!)
      source.value = next
    },
    hear(transcript: string) {
      set(transcript)
      source.value = 'heard'
    },
    edit: oneAtATime(() => {
      store('copywritingtext', text.value)
      return openScreen('/pages/AIvideo/inputcopywriting')
    }),
  })
}

export type Script = ReturnType<typeof useScript>
