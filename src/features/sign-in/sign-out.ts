import { toast } from '@/platform/feedback'
import { closeScreensBeneath, topScreen } from '@/platform/screens'
import { dismissMember } from './handover'

/**
 * The one way out of a session: ends it, says so, and takes the step 2 s later, unless whoever is there has gone on by
 * then. No screen of the member's stays beneath the one that the step opens.
 */
export function signOut(text: string, step?: () => unknown) {
  dismissMember()
  toast(text, { duration: 2000, mask: !!step })
  if (!step) return
  const screen = topScreen.value
  setTimeout(async () => {
    if (topScreen.value !== screen) return
    await step()
    await closeScreensBeneath()
  }, 2000)
}
