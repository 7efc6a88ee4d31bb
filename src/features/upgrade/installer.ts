import { reactive, ref } from 'vue'
import type { UpdateInfo } from '@/api/group'
import { oneAtATime } from '@/composables/one-at-a-time'
import { mayHoldUpdate } from '@/config'
import { toast } from '@/platform/feedback'
import { phone } from '@/platform/phone'
import { download } from '@/platform/request'

export type Installer = ReturnType<typeof useInstaller>

/** Gets an update in one of its three kinds, and tells how far the download has come. */
export function useInstaller() {
  const showProgress = ref(false)
  const progress = ref(0)

  /** What the app can't fetch or install itself is left to the browser, if that can. */
  const install = oneAtATime(async (url: string, fallbackToWebDownload?: (url: string) => void) => {
    if (!mayHoldUpdate(url)) return toast('更新地址无效')
    showProgress.value = true
    const loaded = await download(url, percent => progress.value = percent).catch(() => {
      toast(fallbackToWebDownload ? '下载失败，跳转网页下载' : '下载失败')
      fallbackToWebDownload?.(url)
    })
    if (!loaded) return
    if (loaded.status !== 200) return toast('下载失败')
    await phone.installUpdate(loaded.file)
      .then(() => phone.restart(), () => fallbackToWebDownload ? fallbackToWebDownload(url) : toast('更新未安装'))
  })

  /** "wgt" is the resource package, "apk" the full one, "ios" the store's page. */
  async function start(kind: string | undefined, update: Partial<UpdateInfo>) {
    if (kind === 'wgt') await install(update.updatekrnurl ?? '')
    if (kind === 'apk') await install(update.updateapkurl ?? '', address => phone.openAddress(address))
    if (kind === 'ios' && update.updateiosurl) phone.openAddress(update.updateiosurl)
  }

  return reactive({ showProgress, progress, start })
}
