/** The training task at hand: a digital human that isn't finished. Each tab works on one of its own. */
import { forget, store, stored } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    /** The task that was last at hand in any tab, to go on with. */
    vvid: string
    tab_vvid: string
  }
}

/** Empty where none is at hand. */
export const taskId = () => stored('tab_vvid') ?? ''

export function setTask(vvid: string) {
  store('tab_vvid', vvid)
  store('vvid', vvid)
}

/** Leaves it for later. */
export function leaveTask() {
  if (taskId()) store('vvid', taskId())
  forget('tab_vvid')
}

/** Nothing is left to do on it. By then the member may have left it, and begun another. */
export function endTask(vvid = taskId()) {
  if (stored('vvid') === vvid) forget('vvid')
  if (taskId() === vvid) forget('tab_vvid')
}
