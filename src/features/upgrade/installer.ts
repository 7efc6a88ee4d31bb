import { reactive, ref } from 'vue'
import type { UpdateInfo } from '@/api/group'
import { oneAtATime } from '@/composables/one-at-a-time'
import { mayHoldUpdate } from '@/config'
import { toast } from '@/platform/feedback'
import { phone } from '@/platform/phone'
import { download } from '@/platform/request'

export type Installer = ReturnType<typeof useInstaller>

/** In ms. Some phones never tell how an installation has ended: by then another try is better than a locked screen. */
const patience = 60_000

/** Gets an update in one of its three kinds, and tells how far the download has come. */
export function useInstaller() {
  const showProgress = ref(false)
  const progress = ref(0)
  let underWay: AbortController | undefined

  /** What the app can't fetch or install itself is left to the browser, if that can. */
  async function fetchAndInstall(signal: AbortSignal, url: string, fallbackToWebDownload?: (url: string) => void) {
    const giveUp = (text: string) => {
      if (signal.aborted) return
      toast(text)
      fallbackToWebDownload?.(url)
    }
    const loaded = await download(url, percent => progress.value = percent, signal)
      .catch(() => giveUp(fallbackToWebDownload ? '下载失败，跳转网页下载' : '下载失败'))
    if (!loaded || signal.aborted) return
    if (loaded.status !== 200) return toast('下载失败')
    const answer = phone.installUpdate(loaded.file)
      .then(() => signal.aborted || phone.restart(), () => giveUp('更新未安装'))
    const silence = new Promise(resolve => setTimeout(resolve, patience, 'silence'))
    if (await Promise.race([answer, silence]) === 'silence' && !signal.aborted) toast('更新未安装')
  }

  const install = oneAtATime(async (url: string, fallbackToWebDownload?: (url: string) => void) => {
    if (!mayHoldUpdate(url)) return toast('更新地址无效')
    const { signal } = underWay = new AbortController()
    progress.value = 0
    showProgress.value = true
    const stopped = new Promise(resolve => signal.addEventListener('abort', resolve))
    await Promise.race([fetchAndInstall(signal, url, fallbackToWebDownload), stopped])
      .finally(() => showProgress.value = false)
  })

  /** "wgt" is the resource package, "apk" the full one, "ios" the store's page. */
  async function start(kind: string | undefined, update: Partial<UpdateInfo>) {
    if (kind === 'wgt') await install(update.updatekrnurl ?? '')
    if (kind === 'apk') await install(update.updateapkurl ?? '', address => phone.openAddress(address))
    if (kind === 'ios' && update.updateiosurl) phone.openAddress(update.updateiosurl)
  }

  /** Puts the update aside: whatever comes of it, the app doesn't restart under the member's hands. */
  const stop = () => underWay?.abort()

  return reactive({ showProgress, progress, start, stop })
}
