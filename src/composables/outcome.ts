import { SessionOver } from '@/api/call'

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
