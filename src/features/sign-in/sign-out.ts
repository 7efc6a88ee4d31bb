import { toast } from '@/platform/feedback'
import { closeScreensBeneath } from '@/platform/screens'
import { dismissMember } from './handover'

/**
 * The one way out of a session: ends it, says so, and takes the step 2 s later, wherever the member is by then. No
 * screen of the member's stays beneath the one that the step opens.
 */
export function signOut(text: string, step?: () => unknown) {
  dismissMember()
  toast(text, { duration: 2000, mask: !!step })
  if (!step) return
  setTimeout(async () => {
    await step()
    await closeScreensBeneath()
  }, 2000)
}
