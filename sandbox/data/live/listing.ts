/** Lives as the lists tell them. */
import dayjs from 'dayjs'
import { type Live, lives } from '.'

const stages: Live['stage'][] = ['running', 'announced', 'ended']

/** The running ones, then those to come by their start, then the reviews; otherwise the newest first. */
export const listed = (stage?: Live['stage']) => lives()
  .filter(live => (!stage || live.stage === stage) && (live.stage !== 'ended' || live.video))
  .sort((one, other) => stages.indexOf(one.stage) - stages.indexOf(other.stage)
    || one.start.localeCompare(other.start) * (one.stage === 'announced' ? 1 : -1))

/** How long a review is, or when any other live starts. */
export function timeOf({ stage, start, seconds }: Live) {
  if (stage === 'ended') return new Date(seconds * 1000).toISOString().slice(11, 19)
  return dayjs(start).format(stage === 'running' ? 'HH:mm 开播' : 'M月D日 HH:mm')
}
