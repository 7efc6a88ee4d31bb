import { computed, reactive, ref } from 'vue'
import { showModal, toast } from '@/platform/feedback'
import { type Recording, startRecording } from '@/platform/recorder'
import { goBack, onBackPress, onHide, onUnload, useScreen } from '@/platform/screens'
import { clock } from '@/utils/clock'

/** Lasts from the question for the microphone until the file is there. */
interface Attempt {
  recording?: Recording
  isInterrupted?: boolean
}

/**
 * A screen's recorder with its clock. `take` gets the local address of each finished recording. One that is under way
 * when the screen is covered or the app goes to the background, as for a phone call, ends there, and the member says
 * whether it counts. A step back drops it, on her word.
 */
export function useRecorder(take?: (file: string) => unknown) {
  const screen = useScreen()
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
    if (file && own.isInterrupted && !await showModal({
      title: '录音被中断',
      text: '是否使用已经录下的部分？',
      confirmText: '使用',
      cancelText: '重新录制',
    }, screen)) return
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

  async function leave() {
    if (!await showModal({ text: '正在录音，离开后录音会丢失。', confirmText: '离开', cancelText: '继续录音' }, screen)) return
    cancel()
    await goBack(1, screen)
  }
  onBackPress(() => isRecording.value && (void leave(), true))
  onHide(() => {
    if (!attempt?.recording) return cancel()
    attempt.isInterrupted ||= isRecording.value
    stop()
  })
  onUnload(cancel)

  return reactive({
    isRecording,
    seconds,
    clock: computed(() => clock(seconds.value)),
    start,
    stop,
    cancel,
    toggle: () => isRecording.value ? stop() : start(),
  })
}

export type Recorder = ReturnType<typeof useRecorder>
