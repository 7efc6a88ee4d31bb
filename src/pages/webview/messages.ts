/** What a web page in the host can ask of the app. */
import { numberBehind } from '@/api/group/sign-in'
import { admitMember, dismissMember } from '@/features/sign-in/handover'
import { tell } from '@/platform/failures'
import { showModal, whileLoading } from '@/platform/feedback'
import { useShareSheet } from '@/platform/share-sheet'
import { goBack, openScreen, type Screen, stack, topScreen } from '@/platform/screens'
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

/**
 * Hears the page of a host screen. Any page may close the host; the rest is for the services' own. One text may ask for
 * several things, and each waits for what came before: who signs in on a page is often led straight on to a screen.
 */
export function usePageMessages(screen?: Screen) {
  /** A page may bring it each time that it loads, and the member has answered already. */
  let declined = ''

  /**
   * Takes over a page's sign-in, unless the member service doesn't vouch for it. What a member or guest does next would
   * be stored in that account: she agrees first where it isn't her own.
   */
  async function takeToken(token: string) {
    if (token === declined) return
    const phone = await whileLoading(numberBehind(token), '登录中', false).catch(failure => void tell(failure))
    if (phone === undefined) return
    const account = phone ? `账号 ${phone} ` : '另一个账号'
    const question = { title: '网页登录', text: `网页请求以${account}登录，是否同意？`, confirmText: '同意' }
    if ((!phone || phone !== stored('holder')) && !await showModal(question, screen)) declined = token
    else admitMember({ phone, keep: () => store('token', token) })
  }

  async function follow(text: string, isOwn: boolean) {
    if (screen && !stack.includes(screen)) return
    if (text === 'goBack' && topScreen.value === screen) await goBack() // never the screen that covers the page
    if (!isOwn) return
    const value = text.slice(text.indexOf('=') + 1)
    if (text.includes('setapptoken=') && value !== stored('token')) await takeToken(value)
    if (text === 'removeapptoken' && isSignedIn()) dismissMember()
    if (text.includes('shareData=')) shareToWeChat(value)
    const route = text.split('sharePath=')[1]
    if (route) await openScreen(route)
  }

  let latest: Promise<void> | undefined
  return (text: string, isOwn: boolean) => {
    const next = () => follow(text, isOwn)
    latest = latest ? latest.then(next, next) : next()
  }
}
