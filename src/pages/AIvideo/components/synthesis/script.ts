import { computed, reactive, ref, watch } from 'vue'
import { oneAtATime } from '@/composables/one-at-a-time'
import { showModal, toast } from '@/platform/feedback'
import { onShow, openScreen } from '@/platform/screens'
import { store } from '@/platform/storage'
import { takeOver } from './hand-over'
import { piecesOf } from './pauses'

export type ScriptSource = 'ready' | 'heard' | 'generated'

/** What the digital human is to say: a ready script or what the member has made of it, or what the service heard. */
export function useScript(readyScripts: () => string[] | undefined) {
  const scripts = reactive({ ready: '', heard: '' })
  /** The first is her own text. */
  const isWritten = ref(false)
  const source = ref<ScriptSource>('ready')
  /** The third source gives no text, and leaves the other's. */
  const origin = ref<keyof typeof scripts>('ready')

  function turnTo(next: ScriptSource) {
    source.value = next
    if (next !== 'generated') origin.value = next
  }

  // What the member has by then stays.
  watch(readyScripts, ready => scripts.ready ||= ready?.[0] ?? '')

  onShow(() => {
    const edited = takeOver('complete_copywritingtext')
    if (!edited) return
    scripts.ready = edited
    isWritten.value = true
    turnTo('ready')
  })

  return reactive({
    text: computed(() => scripts[origin.value]),
    pieces: computed(() => isWritten.value ? piecesOf(scripts.ready) : [{ text: scripts.ready, isPause: false }]),
    source,
    hasHeard: computed(() => !!scripts.heard),
    turnTo,
    /** Each tap on the ready scripts draws one. What she has written stays, until she says otherwise. */
    draw: oneAtATime(async () => {
      const isBack = source.value !== 'ready'
      turnTo('ready')
      const ready = readyScripts()
      if (!ready?.length || isWritten.value && isBack) return
      if (isWritten.value && !await showModal({ text: '换成随机文案？您写的文案会被替换。' })) return
      scripts.ready = ready[Math.floor(Math.random() * ready.length)]!
      isWritten.value = false
    }),
    hear(transcript: string) {
      scripts.heard = transcript
      turnTo('heard')
      if (isWritten.value) toast('您写的文案还在“随机文案”里')
    },
    edit: oneAtATime(() => {
      store('copywritingtext', scripts.ready)
      return openScreen('/pages/AIvideo/inputcopywriting')
    }),
  })
}

export type Script = ReturnType<typeof useScript>
