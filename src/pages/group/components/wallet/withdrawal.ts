import { cashAuthCheck } from '@/api/group'
import { oneAtATime } from '@/composables/one-at-a-time'
import { openScreen, topScreen, useScreen } from '@/platform/screens'

/** The ways to a withdrawal, by the identity check where that is still due, and to the withdrawals made. */
export function useWithdrawalWays() {
  const screen = useScreen()

  const withdrawclick = oneAtATime(async () => {
    const { data } = await cashAuthCheck()
    if (topScreen.value !== screen) return // the member has gone on meanwhile
    await openScreen(`/pages/group/user/${Number(data?.check_status ?? 0) === 0 ? 'identityverification' : 'withdraw'}`)
  })

  return { withdrawclick, openRecords: () => openScreen('/pages/group/user/withdrawrecord') }
}
