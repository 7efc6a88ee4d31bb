import type { AssistantMenuEntry } from '@/api/seek'
import { signOut } from '@/features/sign-in/sign-out'
import { openLink, openWebPage } from '@/links/menu'
import { openScreen } from '@/platform/screens'

/** Signing in and out ends here, from either family of screens. */
export const centreRoute = '/pages/brain/my'

/** What a tap on an entry of the personal centre does. Its menu carries the way out, too. */
export function openEntry({ url, type, event_type }: Pick<AssistantMenuEntry, 'url' | 'type' | 'event_type'>) {
  if (String(event_type) === '0') return openWebPage(url)
  if (Number(type ?? 1) === 1 && url !== '/pages/brain/Logout') return openLink(url)
  signOut('退出成功', () => openScreen(centreRoute))
}
