import { watch } from 'vue'
import { digitaicreatemain, endTask, leaveTask, setTask, taskId } from '@/api/aivideo'
import { useRecord } from '@/composables/record'
import { showModal } from '@/platform/feedback'
import { onUnload, openScreen, useScreen } from '@/platform/screens'
import { stored } from '@/platform/storage'

/**
 * The task at hand, one that was left, or a new one. Its steps are taken on other screens, so it is asked for on each
 * return. One that was left may hold a voice that was paid for, and gives way only on the member's word.
 */
export function useTrainingTask() {
  const screen = useScreen()
  const task = useRecord(() => digitaicreatemain({ vvid: taskId() || (stored('vvid') ?? '') }), { starts: 'onShow' })
  watch(() => task.data, async data => {
    if (!data?.vvid) return
    const wasLeft = !taskId()
    setTask(String(data.vvid))
    if (!wasLeft || !data.video_info && !data.voice_info?.voice_url) return
    const goesOn = await showModal({
      title: '温馨提示',
      text: '上一个数字人还没有完成，是否继续制作？',
      confirmText: '继续制作',
      cancelText: '重新开始',
    }, screen)
    if (goesOn !== false) return
    endTask()
    await task.restart()
  })
  onUnload(leaveTask)
  return task
}

/** Begins a digital human, or goes on with the one that was left. */
export function openTraining() {
  leaveTask()
  return openScreen('/pages/AIvideo/AItrain')
}
