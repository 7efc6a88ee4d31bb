/** What WeChat's own menu shares while the app runs as a web page inside WeChat. */
import { ask } from '@/api/call'
import { appConfig } from '@/config'
import { onReady, onUnload } from '@/platform/screens'
import { signedAddress, wechatSdk, type WechatShare } from '@/platform/wechat'

type Package = Record<'appId' | 'timestamp' | 'nonceStr' | 'signature', string>

/**
 * Encoding keeps the `?` and `&` of the page's own address from being read as parameters of this
 * call.
 */
const signature = () => ask<{ package: Package }>({
  url: `${appConfig.loginURL}group/api.php?s=plugins/index&pluginsname=share&pluginscontrol=index`
    + `&pluginsaction=signpackage&url=${encodeURIComponent(signedAddress())}`,
  headers: { 'content-type': 'application/json', 'packageinfo': appConfig.version },
})

/** Returns what sets the record to share; of a burst the last one counts. */
export function useWechatShare() {
  const wx = wechatSdk()
  let wxReady = false
  let shareInfo: Partial<WechatShare> | undefined
  let shareTimer: ReturnType<typeof setTimeout> | undefined

  async function initWxConfig() {
    const { data } = await signature()
    const { appId, timestamp, nonceStr, signature: sign } = data.package
    // A record set before this moment was kept in `shareInfo` but not passed on, so it is passed
    // on here.
    wx!.ready(() => {
      wxReady = true
      setWxShare()
    })
    wx!.config({
      debug: false,
      appId,
      timestamp,
      nonceStr,
      signature: sign,
      jsApiList: ['updateAppMessageShareData', 'updateTimelineShareData'],
    })
  }

  // Runs both when the SDK becomes ready and when the delay ends; whichever comes later does the
  // sharing. A record without title or link leaves the SDK with what it had.
  function setWxShare() {
    const { title, desc, link, imgUrl = '' } = shareInfo ?? {}
    if (!wxReady || !title || !link) return
    wx!.updateAppMessageShareData({ title, desc: desc || title, link, imgUrl })
    wx!.updateTimelineShareData({ title, link, imgUrl })
  }

  // Without an SDK `wxReady` stays false, so `setWxShare` returns before it touches `wx`.
  if (wx) onReady(initWxConfig)
  onUnload(() => clearTimeout(shareTimer))

  return (record: Partial<WechatShare>) => {
    clearTimeout(shareTimer)
    shareTimer = setTimeout(() => {
      // Copied when the delay ends: changes the caller makes to the record within those 150 ms
      // count, later ones to its fields don't.
      shareInfo = { ...record }
      setWxShare()
    }, 150)
  }
}
