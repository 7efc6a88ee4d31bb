import { toast } from '@/platform/feedback'
import { oneAtATime } from './one-at-a-time'
import type { Loading } from './record'

/** Turns over what a record tells, such as a follow, with a call that goes both ways. The record then loads anew. */
export const useSwitch = (record: Loading<unknown>) =>
  oneAtATime(async (turn: () => Promise<{ msg: string }>) => {
    toast((await turn()).msg)
    await record.load()
  })
