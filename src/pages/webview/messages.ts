/** What a web page in the host can ask of the app. */
import { admitMember, dismissMember } from '@/features/sign-in/handover'
import { useShareSheet } from '@/platform/share-sheet'
import { goBack, openScreen } from '@/platform/screens'
import { store, stored } from '@/platform/storage'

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

/** Any page may close the host; the rest is for the services' own. One text may ask for several things. */
export function onMessage(text: string, isOwn: boolean) {
  if (text === 'goBack') void goBack()
  if (!isOwn) return
  const value = text.slice(text.indexOf('=') + 1)
  if (text.includes('setapptoken=') && value !== stored('token')) {
    admitMember()
    store('token', value)
  }
  if (text === 'removeapptoken' && stored('token')) dismissMember()
  if (text.includes('shareData=')) shareToWeChat(value)
  const route = text.split('sharePath=')[1]
  if (route) void openScreen(route)
}
