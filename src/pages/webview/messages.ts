/** What a web page in the host can ask of the app. */
import { numberBehind } from '@/api/group/sign-in'
import { admitMember, dismissMember } from '@/features/sign-in/handover'
import { showModal } from '@/platform/feedback'
import { useShareSheet } from '@/platform/share-sheet'
import { goBack, openScreen, type Screen } from '@/platform/screens'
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

/** The token that a page has brought last, while it is asked about and once the member has declined it. */
let brought = ''
/** Whom a page has signed out: that must not save it the question. */
let dismissed: string | undefined

/**
 * Takes over a page's sign-in, unless the member service doesn't vouch for it. What a member does next would be stored
 * in that account: she agrees first where it isn't her own.
 */
async function takeToken(token: string, screen?: Screen) {
  if (token === brought) return // a page may bring it each time that it loads
  brought = token
  const phone = await numberBehind(token).catch(failure => {
    brought = ''
    throw failure
  })
  const member = stored('holder') ?? dismissed
  const isOthers = member !== undefined && (!phone || phone !== member)
  const question = { title: '切换账号', text: `网页请求改用${phone ? `账号 ${phone} ` : '另一个账号'}登录，是否切换？`, confirmText: '切换' }
  if (isOthers && !await showModal(question, screen) || brought !== token) return
  brought = ''
  dismissed = undefined
  admitMember({ phone, keep: () => store('token', token) })
}

/** Any page may close the host; the rest is for the services' own. One text may ask for several things. */
export function onMessage(text: string, isOwn: boolean, screen?: Screen) {
  if (text === 'goBack') void goBack()
  if (!isOwn) return
  const value = text.slice(text.indexOf('=') + 1)
  if (text.includes('setapptoken=') && value !== stored('token')) void takeToken(value, screen)
  if (text === 'removeapptoken') {
    brought = ''
    dismissed = stored('holder') ?? dismissed
    if (isSignedIn()) dismissMember()
  }
  if (text.includes('shareData=')) shareToWeChat(value)
  const route = text.split('sharePath=')[1]
  if (route) void openScreen(route)
}
