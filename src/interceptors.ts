/** What stands between every screen and the platform. */
import { wantsToSignIn } from '@/composables/questions'
import { beforeRequest, withQuery } from '@/platform/request'
import { beforeOpen, beforeSwitchTab, decode, encode, openScreen } from '@/platform/screens'
import { forget, store } from '@/platform/storage'
import { isSignedIn } from '@/store/member'

declare module '@/platform/storage' {
  interface StoredValues {
    /** The query of the latest switch-tab call. */
    tabberData: Record<string, string>
  }
}

/** Screens that open for signed-in members only; some offer the way to the sign-in. */
const guarded: Partial<Record<string, { offersSignIn: boolean }>> = {
  '/pages/memberCenter/functionPage/setPwd': { offersSignIn: false },
  '/pages/memberCenter/functionPage/feedback': { offersSignIn: false },
  '/pages/KRvideo/my/my': { offersSignIn: true },
  '/pages/KRvideo/components_android/uploadfile': { offersSignIn: true },
  '/pages/KRvideo/postVideos': { offersSignIn: true },
  '/pages/memberCenter/changeInformation': { offersSignIn: false },
  '/pages/memberCenter/functionPage/changeThePhoneNumber': { offersSignIn: false },
}

async function offerSignIn(url: string, offersSignIn: boolean) {
  const goes = await wantsToSignIn()
  // Encoded, so that the refused address keeps a query of its own.
  if (goes && offersSignIn) await openScreen(`/pages/loginAndRegister/login?pagename=video&tourl=${encode(url)}`)
}

export function installInterceptors(clientWord: () => string) {
  // A call's own word for the client stands alone.
  beforeRequest((url, query) =>
    'application_client_type' in query ? url : withQuery(url, { application_client_type: clientWord() }))

  beforeOpen(url => {
    const guard = guarded[url.split('?')[0]!]
    if (!guard || isSignedIn()) return true
    void offerSignIn(url, guard.offersSignIn)
    return false
  })

  beforeSwitchTab(url => {
    forget('tabberData')
    const query = url.split('?')[1]
    if (query === undefined) return
    store('tabberData', Object.fromEntries(query.split('&').map(piece => {
      const [key = '', value = ''] = piece.split('=')
      return [decode(key), decode(value)]
    })))
  })
}
