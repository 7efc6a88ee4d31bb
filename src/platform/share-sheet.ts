/** The app's one share sheet: it offers a web page to WeChat, whichever screen asks. */
import { shallowRef, watch } from 'vue'
import { toast } from './feedback'
import { phone, type SharedContent, type ShareTarget } from './phone'
import { topScreen } from './screens'

export interface ShareSheetRequest {
  /** What is missing is shared as an empty text. */
  content: Partial<SharedContent>
  /** The two of WeChat, unless told otherwise. */
  menus?: { img: string, text: string, share: ShareTarget }[]
  cancelText?: string
}

export type ShareOutcome = 'shared' | 'cancelled' | 'failed'

const wechat: Required<ShareSheetRequest>['menus'] = [
  { img: '/static/wechat.png', text: '微信好友', share: { provider: 'weixin', scene: 'WXSceneSession' } },
  { img: '/static/wechatPyq.png', text: '微信朋友圈', share: { provider: 'weixin', scene: 'WXSceneTimeline' } },
]
const nothing: SharedContent = { type: 0, href: '', title: '', summary: '', imageUrl: '' }

interface Shown extends Required<ShareSheetRequest> {
  tell?: (outcome: ShareOutcome) => void
}

/** What the sheet shows, for the one that draws it. */
export const shownSheet = shallowRef<Shown>()

function close() {
  const closed = shownSheet.value
  shownSheet.value = undefined
  return closed
}

export async function shareWith(target: ShareTarget) {
  const sheet = close()
  if (!sheet) return
  try {
    await phone.share({ ...nothing, ...sheet.content }, target)
    sheet.tell?.('shared')
  } catch (failure) {
    const isCancelled = (failure as Error).name === 'AbortError'
    if (!isCancelled) toast('分享失败')
    sheet.tell?.(isCancelled ? 'cancelled' : 'failed')
  }
}

const sheet = {
  get isShow() {
    return !!shownSheet.value
  },
  show(request: ShareSheetRequest, callback?: (outcome: ShareOutcome) => void) {
    sheet.hide()
    shownSheet.value = { menus: wechat, cancelText: '取消分享', ...request, tell: callback }
  },
  hide: () => close()?.tell?.('cancelled'),
}

// It belongs to the screen that asked for it.
watch(topScreen, sheet.hide)

export const useShareSheet = () => sheet
