import { hideLoading, showModal } from '../feedback'
import { withPermission } from '../permissions'
import { reloadApp } from '../reload'
import { system } from '../system'
import { codeReader } from './code-reader'
import type { Phone } from './types'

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

/** The viewfinder and the reader are fetched with the first scan. */
async function scanCode() {
  const [{ scan }, read] = await Promise.all([import('./scan'), codeReader()]).catch(async failure => {
    if (await showModal({ text: '扫一扫加载失败，请检查网络', confirmText: '重新加载' })) await reloadApp()
    throw failure
  })
  return scan(read)
}

/** A page can't write to the album or start another app: the browser keeps the file among its downloads. */
function keepAsDownload(file: File) {
  const href = URL.createObjectURL(file)
  Object.assign(document.createElement('a'), { href, download: file.name }).click()
  // The browser reads it later, perhaps after asking the member.
  setTimeout(() => URL.revokeObjectURL(href), 60_000)
  return Promise.resolve()
}

/** An iPhone's downloads don't reach its photos, but the system's own sheet offers to save there. */
const isShareable = (file: File) => system.osName === 'ios' && !!navigator.canShare?.({ files: [file] })

async function share(files: File[]) {
  try {
    await navigator.share({ files })
  } catch (failure) {
    if ((failure as Error).name !== 'NotAllowedError') throw failure
    // The download has taken longer than a tap counts for.
    hideLoading()
    if (!await showModal({ text: '下载完成，是否保存到相册？', confirmText: '保存' })) throw failure
    await navigator.share({ files })
  }
}

let lastSheet = Promise.resolve()
let nextSheet: { files: File[], closed: Promise<void> } | undefined

/** There is one sheet at a time: what arrives while it is open goes into the next, together. */
function offerInSheet(file: File) {
  if (!nextSheet) {
    const files: File[] = []
    const closed = lastSheet.catch(() => undefined).then(() => {
      nextSheet = undefined
      return share(files)
    })
    lastSheet = closed
    nextSheet = { files, closed }
  }
  nextSheet.files.push(file)
  return nextSheet.closed
}

const locate = () => withPermission('location', () => new Promise<GeolocationCoordinates>((resolve, reject) => {
  const wanted = { enableHighAccuracy: true, timeout: 10_000 }
  navigator.geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, wanted)
}))

async function choosePlace() {
  const { latitude, longitude } = await locate()
  return { name: '当前位置', address: '', latitude, longitude }
}

/** Only a page on a secure address has such caches. */
async function clearCache() {
  if ('caches' in globalThis) await Promise.all((await caches.keys()).map(name => caches.delete(name)))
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
  scanCode,
  saveToAlbum: file => isShareable(file) ? offerInSheet(file) : keepAsDownload(file),
  openDocument: keepAsDownload,
  locate,
  choosePlace,
  clearCache,
  installUpdate: unable('安装更新'),
  restart: () => location.reload(),
  quit: () => close(),
  withdrawConsent: () => undefined,
  openSettings: unable('打开系统设置'),
  openAddress: url => void open(url, '_blank', 'noopener'),
}
