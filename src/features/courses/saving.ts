import type { Finish } from '@/composables/submit'
import { hideLoading, showLoading } from '@/platform/feedback'

/** How a course form ends: no word of success, only the loading sign until it is left, 2 s after the reply. */
export async function saveAndLeave(saving: Promise<unknown>, finish: Finish, step: () => unknown) {
  showLoading('')
  await saving.catch((failure: unknown) => {
    hideLoading()
    throw failure
  })
  // Also where the member has left by then, and the step is dropped.
  setTimeout(hideLoading, 2000)
  finish('', 2000, { step })
}
