/** A web page of the former web site in the view that a phone shell draws below the title bar. */
import { onScopeDispose, watch } from 'vue'
import { isServicePage } from '@/config'
import { phone, type WebView } from '@/platform/phone'
import { topScreen, useScreen } from '@/platform/screens'
import { stored } from '@/platform/storage'
import { withQuery } from '@/platform/request'
import { useShareSheet } from '@/platform/share-sheet'

/** Returns what opens the view; it gives none where the app runs without such a shell. */
export function useWebView(onMessage: (message: unknown) => void = () => undefined) {
  const screen = useScreen()
  const sheet = useShareSheet()
  let view: WebView | undefined
  watch(() => topScreen.value === screen && !sheet.isShow, isFree => view?.setVisible(isFree))
  onScopeDispose(() => view?.close())

  /** `isMarked` tells the page in its address that it runs inside the app. */
  return (address: string, { isMarked = true } = {}) => view = phone.openWebView?.({
    id: 'custom-webview',
    url: isMarked ? withQuery(address, { isKRNApp: 1 }) : address,
    headers: isServicePage(address) ? { HTTP_TOKEN: stored('token') ?? '', HTTP_USER_AGENT: 'KRN2.0' } : {},
    top: 40,
    height: '90%',
    onMessage,
  })
}
