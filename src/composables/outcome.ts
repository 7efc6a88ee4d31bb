import { SessionOver } from '@/api/call'
import { tell } from '@/platform/failures'
import { NoReply } from '@/platform/request'
import { reloadScreens } from '@/platform/screens'
import { outcomeUnknown } from './doubts'

/**
 * Waits for a change that can be made only once. Where it fails, the service is asked whether it holds all the same:
 * its reply may have been lost, or the member has made it on another phone.
 */
export const makeSure = (change: Promise<{ msg: string }>, holds: () => Promise<boolean>) =>
  change.catch(async (failure: unknown) => {
    // The service would answer for a guest.
    if (failure instanceof SessionOver || !await holds().catch(() => false)) throw failure
    return { msg: '操作成功' }
  })

/** Waits for a change that does no harm twice. Without a reply it may hold all the same, and the member reads so. */
export const untilAnswered = <Reply>(change: Promise<Reply>) => change.catch((failure: unknown) => {
  if (failure instanceof NoReply && failure.isUnclear) tell(failure, outcomeUnknown)
  throw failure
})

/** Waits for a deletion. Without a reply its list, loaded anew, tells whether it was done. */
export const untilGone = <Reply>(deletion: Promise<Reply>, isListed: () => boolean | Promise<boolean>) =>
  deletion.catch(async (failure: unknown) => {
    if (failure instanceof NoReply) await reloadScreens()
    if (!(failure instanceof NoReply) || await isListed()) throw failure
    return { msg: '操作成功' }
  })
