import type { Phone } from '.'

/** The launch text stands in the address before the "#"; taken out once read, so that no reload finds it again. */
function launchArguments() {
  const address = new URL(location.href)
  const text = address.searchParams.get('launch') ?? ''
  if (text) {
    address.searchParams.delete('launch')
    history.replaceState(history.state, '', address)
  }
  return text
}

const unable = (what: string) => () => Promise.reject(new Error(`浏览器不支持${what}`))

/** Does what a browser can, and says so where it can't. */
export const browserPhone: Phone = {
  launchArguments,
  paymentProviders: () => Promise.resolve([]),
  pay: unable('应用内支付'),
  share: ({ href, title, summary }) =>
    'share' in navigator ? navigator.share({ url: href, title, text: summary }) : unable('分享')(),
  wechatCode: unable('微信授权'),
  scanCode: async () => (await import('./scan')).scan(),
  installUpdate: unable('安装更新'),
  restart: () => location.reload(),
  quit() {
    close()
    location.replace('about:blank') // a browser lets a page close only the windows that it opened
  },
  withdrawConsent: () => undefined,
  openSettings: unable('打开系统设置'),
  openAddress: url => void open(url, '_blank', 'noopener'),
}
