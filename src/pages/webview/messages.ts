/** What a web page in the host can ask of the app. */
import { numberBehind } from '@/api/group/sign-in'
import { admitMember, dismissMember } from '@/features/sign-in/handover'
import { useShareSheet } from '@/platform/share-sheet'
import { goBack, openScreen } from '@/platform/screens'
import { store, stored } from '@/platform/storage'
import { isSignedIn } from '@/store/member'

interface SharedPage {
  path: string
  query?: string
  title: string
  desc: string
  img: string
}

function shareToWeChat(record: string) {
  try {
    const { path, query = '', title, desc, img }: SharedPage = JSON.parse(record)
    useShareSheet().show({ content: { href: `${path}?${query}`, title, summary: desc || title, imageUrl: img } })
  } catch { /* not a share record */ }
}

/** The token that a page has brought and the member service is asked about. */
let brought = ''

/** Takes over a page's sign-in. What the member service doesn't vouch for isn't taken. */
async function takeToken(token: string) {
  brought = token
  const phone = await numberBehind(token)
  if (brought === token) admitMember({ phone, keep: () => store('token', token) })
}

/** Any page may close the host; the rest is for the services' own. One text may ask for several things. */
export function onMessage(text: string, isOwn: boolean) {
  if (text === 'goBack') void goBack()
  if (!isOwn) return
  const value = text.slice(text.indexOf('=') + 1)
  if (text.includes('setapptoken=') && value !== stored('token')) void takeToken(value)
  if (text === 'removeapptoken') {
    brought = ''
    if (isSignedIn()) dismissMember()
  }
  if (text.includes('shareData=')) shareToWeChat(value)
  const route = text.split('sharePath=')[1]
  if (route) void openScreen(route)
}
