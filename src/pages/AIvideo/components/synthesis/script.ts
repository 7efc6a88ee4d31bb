import { computed, reactive, ref, watch } from 'vue'
import { useKeptWriting } from '@/composables/kept-writing'
import { oneAtATime } from '@/composables/one-at-a-time'
import { showModal, toast } from '@/platform/feedback'
import { noteInput, onShow, openScreen } from '@/platform/screens'
import { store } from '@/platform/storage'
import { takeOver } from './hand-over'
import { piecesOf } from './pauses'

export type ScriptSource = 'ready' | 'heard' | 'generated'

/** What the digital human is to say: a ready script or what the member has made of it, or what the service heard. */
export function useScript(readyScripts: () => string[] | undefined) {
  const drawn = ref('')
  /** Her own text, in place of the one drawn. */
  const written = reactive({ text: '' })
  const heard = ref('')
  const source = ref<ScriptSource>('ready')
  /** The third source gives no text, and leaves the other's. */
  const isHeard = ref(false)

  function turnTo(next: ScriptSource) {
    source.value = next
    if (next !== 'generated') isHeard.value = next === 'heard'
  }

  watch(readyScripts, ready => drawn.value ||= ready?.[0] ?? '')

  onShow(() => {
    const edited = takeOver('complete_copywritingtext')
    if (!edited) return
    written.text = edited
    noteInput()
    turnTo('ready')
  })
  const kept = useKeptWriting({
    form: written,
    untouched: () => ({ text: '' }),
    isReady: () => true,
  })

  return reactive({
    text: computed(() => isHeard.value ? heard.value : written.text || drawn.value),
    pieces: computed(() => written.text ? piecesOf(written.text) : [{ text: drawn.value, isPause: false }]),
    source,
    hasHeard: computed(() => !!heard.value),
    turnTo,
    /** Each tap on the ready scripts draws one. What she has written stays, until she says otherwise. */
    draw: oneAtATime(async () => {
      const isBack = source.value !== 'ready'
      turnTo('ready')
      const ready = readyScripts()
      if (!ready?.length || written.text && isBack) return
      if (written.text && !await showModal({ text: '换成随机文案？您写的文案会被替换。' })) return
      drawn.value = ready[Math.floor(Math.random() * ready.length)]!
      written.text = ''
    }),
    hear(transcript: string) {
      heard.value = transcript
      turnTo('heard')
      if (written.text) toast('您写的文案还在“随机文案”里')
    },
    edit() {
      store('copywritingtext', written.text || drawn.value)
      return openScreen('/pages/AIvideo/inputcopywriting')
    },
    /** A video is made of it. */
    end: kept.forget,
  })
}

export type Script = ReturnType<typeof useScript>
