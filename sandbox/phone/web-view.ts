import { hearFrame } from '@/platform/frame'
import type { WebView, WebViewPage } from '@/platform/phone'

/** A phone shell's view for web pages. Its first page is fetched, for a frame sends no headers of the app's. */
export function openWebView({ url, headers, top, height, onMessage }: WebViewPage): WebView {
  const frame = document.createElement('iframe')
  frame.title = '网页'
  frame.style.cssText = `position: fixed; z-index: 50; top: calc(var(--status-bar) + ${top}px); left: 0;
    width: 100%; height: ${height}; border: 0; background: #fff`
  document.getElementById('app')!.append(frame)
  const stopHearing = hearFrame(() => frame, onMessage)

  fetch(url, { headers }).then(reply => reply.text()).then(
    page => frame.srcdoc = `<base href="${url.replaceAll('"', '%22')}">${page}`,
    () => frame.src = url, // another site keeps its pages from being fetched
  )
  return {
    goBack: () => frame.contentWindow?.history.back(),
    setVisible: visible => frame.hidden = !visible,
    close() {
      stopHearing()
      frame.remove()
    },
  }
}
