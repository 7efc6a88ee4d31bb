import type { SharedPage } from '@/api/bizgroup'
import { withTarget } from '@/features/sign-in/sign-in'
import { showShare } from '@/links/share'
import { withQuery } from '@/platform/request'
import { encode, openScreen } from '@/platform/screens'

type Values = Record<string, string | number | undefined>

/** A screen of the chat. Its values arrive whole, and those that are missing are left out. */
export const chatRoute = (screen: string, values: Values) =>
  withQuery(`/pages/quotientgroup/${screen}`, values, value => encode(String(value)))

/** Lets a guest sign in, and brings them to this route afterwards. */
export const signInFor = (route: string) => openScreen(withTarget('/pages/loginAndRegister/login?pagename=bizgroup', route))

export function sharePage(page?: SharedPage) {
  if (page) showShare({ url: page.url, title: page.title, content: page.content, image: page.share_img })
}
