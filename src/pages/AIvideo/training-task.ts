import { ref, watch } from 'vue'
import { digitaicreatemain, digitaivideolist, digitaivideorecycle, digitaivideotrain, endTask, leaveTask, setTask, taskId, type TrainingTask } from '@/api/aivideo'
import type { Id } from '@/api/service'
import { useRecord } from '@/composables/record'
import { Failure } from '@/platform/failures'
import { showModal } from '@/platform/feedback'
import { NoReply } from '@/platform/request'
import { onShow, onUnload, openScreen, useScreen } from '@/platform/screens'
import { forget, store, stored } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    /** A training that was asked for without a reply, and her digital humans before, with those in the recycle bin. */
    unanswered_training: { vvid: string, humans: Id[] }
    /** The task for which a file is uploaded whose next step wasn't taken. */
    unconfirmed_video: string
    unconfirmed_voice: string
  }
}

/** Of the whole list: what she deletes or restores meanwhile moves others to another page. */
async function idsOf(list: typeof digitaivideolist) {
  const ids = new Set<Id>()
  for (let page = 1, known = -1; ids.size > known; page++) {
    known = ids.size
    const { data } = await list({ page, pagenum: 20 })
    data?.datas?.forEach(({ id }) => ids.add(id))
  }
  return [...ids]
}

/** Whether a training that was asked for without a reply has begun: she then has a digital human more. */
async function hasBegun(vvid: string) {
  const asked = stored('unanswered_training')
  return asked?.vvid === vvid && (await idsOf(digitaivideolist)).some(id => !asked.humans.includes(id))
}

/** Begins the training, unless an earlier try has done so. */
export async function train(vvid: string) {
  if (!await hasBegun(vvid)) {
    // Nothing is ordered over a line on which its outcome couldn't be told.
    const humans = await Promise.all([digitaivideolist, digitaivideorecycle].map(idsOf)).catch((failure: unknown) => {
      if (failure instanceof NoReply) throw new Failure(failure.message)
    })
    try {
      await digitaivideotrain({ vvid })
    } catch (failure) {
      if (humans && failure instanceof NoReply) store('unanswered_training', { vvid, humans: humans.flat() })
      throw failure
    }
  }
  endTask(vvid)
  forget('unanswered_training')
}

const isUnconfirmed = (file: 'video' | 'voice', vvid: string) => stored(`unconfirmed_${file}`) === vvid

/** An upload leads to the next step, and after a step back from there the way stays open. */
export function useUploadedFile(file: 'video' | 'voice', nextRoute: string) {
  const isWaiting = ref(false)
  onShow(() => isWaiting.value = isUnconfirmed(file, taskId()))
  const goOn = () => openScreen(nextRoute)
  const take = () => {
    store(`unconfirmed_${file}`, taskId())
    isWaiting.value = true
  }
  const sequel = { take, ending: { step: goOn } }
  return { isWaiting, goOn, sequel }
}

const holdsWork = ({ vvid, video_info, voice_info }: Partial<TrainingTask>) =>
  !!video_info || !!voice_info?.voice_url || (['video', 'voice'] as const).some(file => isUnconfirmed(file, String(vvid)))

/** The task that was left, where there is still something to do on it. An empty one may be another tab's. */
async function leftTask() {
  const vvid = stored('vvid')
  if (!vvid || await hasBegun(vvid)) return
  const reply = await digitaicreatemain({ vvid })
  return holdsWork(reply.data ?? {}) ? reply : undefined
}

/**
 * The task at hand, one that was left, or a new one. Its consent is reviewed meanwhile, so it is asked for on each
 * return. One that was left may hold a voice that was paid for, and gives way only on the member's word.
 */
export function useTrainingTask() {
  const screen = useScreen()
  const task = useRecord(
    async () => !taskId() && await leftTask() || digitaicreatemain({ vvid: taskId() }),
    { starts: 'onShow' },
  )
  watch(() => task.data, async data => {
    if (!data?.vvid) return
    const wasLeft = !taskId()
    setTask(String(data.vvid))
    if (!wasLeft || !holdsWork(data)) return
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
