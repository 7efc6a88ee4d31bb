/** On the course platforms a member is whoever has a stored token. */
import { useSubmit } from '@/composables/submit'
import { onLoad, openScreen } from '@/platform/screens'
import { stored } from '@/platform/storage'

export const isSignedIn = () => !!stored('token')

export const openSignIn = (word: string, tourl: string) =>
  openScreen(`/pages/loginAndRegister/login?pagename=${word}&tourl=${tourl}`)

/** Whether the screen is opened by a member. A guest is told, and `delay` ms later sent on. */
export function useMembersOnly(text: string, delay: number, step?: () => unknown) {
  const isMember = isSignedIn()
  if (!isMember) onLoad(useSubmit(async finish => finish(text, delay, { step, duration: 1500 })))
  return isMember
}
