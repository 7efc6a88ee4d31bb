import { reactive, ref } from 'vue'
import type { UpdateInfo } from '@/api/group'
import { oneAtATime } from '@/composables/one-at-a-time'
import { isOwnAddress } from '@/config'
import { toast } from '@/platform/feedback'
import { phone } from '@/platform/phone'
import { download } from '@/platform/request'

export type Installer = ReturnType<typeof useInstaller>

/** Gets an update in one of its three kinds, and tells how far the download has come. */
export function useInstaller() {
  const showProgress = ref(false)
  const progress = ref(0)

  const install = oneAtATime(async (url: string, notDownloaded: () => void, notInstalled: () => void) => {
    if (!isOwnAddress(url)) return toast('更新地址无效')
    showProgress.value = true
    const loaded = await download(url, percent => progress.value = percent).catch(notDownloaded)
    if (loaded?.status !== 200) return
    await phone.installUpdate(loaded.file).then(() => phone.restart(), notInstalled)
  })

  /** What the app can't fetch or install itself is left to the browser. */
  function startFullUpdate(url: string) {
    const fallbackToWebDownload = () => phone.openAddress(url)
    return install(url, () => {
      toast('下载失败，跳转网页下载')
      fallbackToWebDownload()
    }, fallbackToWebDownload)
  }

  /** "wgt" is the resource package, "apk" the full one, "ios" the store's page. */
  async function start(kind: string | undefined, update: Partial<UpdateInfo>) {
    if (kind === 'wgt') await install(update.updatekrnurl ?? '', () => undefined, () => undefined)
    if (kind === 'apk') await startFullUpdate(update.updateapkurl ?? '')
    if (kind === 'ios' && update.updateiosurl) phone.openAddress(update.updateiosurl)
  }

  return reactive({ showProgress, progress, start })
}
