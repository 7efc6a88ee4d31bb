import { toast } from '@/platform/feedback'
import { oneAtATime } from './one-at-a-time'
import type { Loading } from './record'

/**
 * Turns over what a record tells, such as a follow, with a call that goes both ways. The record is then asked for anew,
 * after a failure too: the service may have taken the call, and the next tap would undo it.
 */
export const useSwitch = (record: Loading<unknown>) =>
  oneAtATime(async (turn: () => Promise<{ msg: string }>) => {
    try {
      toast((await turn()).msg)
    } finally {
      await record.load()
    }
  })
