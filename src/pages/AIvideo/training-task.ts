import { watch } from 'vue'
import { digitaicreatemain } from '@/api/aivideo'
import { useRecord } from '@/composables/record'
import { store, stored } from '@/platform/storage'

declare module '@/platform/storage' {
  interface StoredValues {
    /** The training task at hand. Whoever begins a new digital human forgets it. */
    vvid: string
  }
}

export const taskId = () => stored('vvid') ?? ''

/** The stored task, or a new one. Its steps are taken on other screens, so it is asked for on each return. */
export function useTrainingTask() {
  const task = useRecord(() => digitaicreatemain({ vvid: taskId() }), { starts: 'onShow' })
  watch(() => task.data, data => data?.vvid && store('vvid', String(data.vvid)))
  return task
}
