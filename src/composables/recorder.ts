import { computed, reactive, ref } from 'vue'
import { showModal, toast } from '@/platform/feedback'
import { type Recording, startRecording } from '@/platform/recorder'
import { onHide, onUnload } from '@/platform/screens'

/** Lasts from the question for the microphone until the file is there. */
interface Attempt {
  recording?: Recording
}

const twoDigits = (value: number) => String(value).padStart(2, '0')

/**
 * A screen's recorder with its clock. `take` gets the local address of each finished recording. One that is under way
 * when the screen is closed or covered, or the app goes to the background, is dropped.
 */
export function useRecorder(take?: (file: string) => unknown) {
  const isRecording = ref(false)
  const seconds = ref(0)
  let attempt: Attempt | undefined
  let timer: ReturnType<typeof setInterval> | undefined

  async function start() {
    if (attempt) return
    const own: Attempt = {}
    attempt = own
    try {
      own.recording = await startRecording()
    } catch (failure) {
      if (attempt !== own) return
      attempt = undefined
      return void showModal({ title: '无法录音', text: (failure as Error).message, confirmText: '知道了', cancelText: '' })
    }
    if (attempt !== own) return own.recording.stop()
    isRecording.value = true
    seconds.value = 0
    timer = setInterval(() => seconds.value++, 1000)

    const file = await own.recording.file
    if (attempt !== own) return
    cancel()
    if (file) await take?.(file)
    else toast('录音时间太短')
  }

  /** Ends the recording; the clock keeps its length. */
  function stop() {
    if (attempt?.recording) attempt.recording.stop()
    else attempt = undefined
    isRecording.value = false
    clearInterval(timer)
  }

  /** Ends the recording and drops it. */
  function cancel() {
    stop()
    attempt = undefined
  }

  onHide(cancel)
  onUnload(cancel)

  return reactive({
    isRecording,
    seconds,
    /** Such as "01:05". */
    clock: computed(() => `${twoDigits(Math.floor(seconds.value / 60))}:${twoDigits(seconds.value % 60)}`),
    start,
    stop,
    cancel,
    toggle: () => isRecording.value ? stop() : start(),
  })
}

export type Recorder = ReturnType<typeof useRecorder>
