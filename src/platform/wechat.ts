/** WeChat's web SDK, where the page that the app runs in has it. */
export interface WechatShare {
  title: string
  desc?: string
  link: string
  imgUrl: string
}

interface WechatSdk {
  config(settings: object): void
  ready(run: () => void): void
  updateAppMessageShareData(share: WechatShare): void
  updateTimelineShareData(share: WechatShare): void
}

declare global {
  var wx: WechatSdk | undefined
}

export const wechatSdk = () => globalThis.wx

/** The address that a signature for the SDK is made for. */
export const signedAddress = () => location.href.split('#')[0]!
