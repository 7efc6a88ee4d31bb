/** What the course platforms tell a guest. */
import { useSubmit } from '@/composables/submit'
import { onLoad, openScreen } from '@/platform/screens'
import { isSignedIn } from '@/store/member'

export const signInFor = (word: string, tourl: string) => `/pages/loginAndRegister/login?pagename=${word}&tourl=${tourl}`
export const openSignIn = (word: string, tourl: string) => openScreen(signInFor(word, tourl))

/** Whether the screen is opened by a member. A guest is told, and `delay` ms later sent on to `next`, or back. */
export function useMembersOnly(text: string, delay: number, next?: string) {
  const isMember = isSignedIn()
  if (!isMember) onLoad(useSubmit(async finish => finish(text, delay, { next, duration: 1500 })))
  return isMember
}
