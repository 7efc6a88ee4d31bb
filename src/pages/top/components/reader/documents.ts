import { computed, watch } from 'vue'
import { ServiceFailure } from '@/api/service'
import { toast, whileWaiting } from '@/platform/feedback'
import { phone } from '@/platform/phone'
import { download } from '@/platform/request'
import { topScreen, useScreen } from '@/platform/screens'
import { addressesIn } from './content'
import { isSet, type Reader } from './reader'

/** An article may name any address: nothing but a document is fetched and opened. */
const documents = /^[^?#]*(\.(?:pdf|docx?|xlsx?|pptx?|txt))(?:[?#]|$)/i

/** The documents of a file article. Those of a free article, and the member's own, open as soon as it is there. */
export function useDocuments(reader: Reader) {
  const screen = useScreen()
  const isUnbought = computed(() => isSet(reader.info?.is_buy) && isSet(reader.info?.is_lock))
  const underWay = new Set<string>()

  async function open(address: string, title: string) {
    if (underWay.has(address)) return
    const [, format] = documents.exec(address) ?? []
    if (!format) throw new ServiceFailure('文件有误')
    underWay.add(address)
    const { status, file } = await download(address).finally(() => underWay.delete(address))
    if (status !== 200) throw new ServiceFailure('文件有误')
    if (topScreen.value !== screen) return
    // The phone tells a document's format by the ending of its name.
    await phone.openDocument(new File([file], title.replace(/[\\/:*?"<>|]/g, ' ') + format)).catch(() => undefined)
  }

  async function open_file(video?: string) {
    const addresses = addressesIn(video)
    if (!addresses.length) return toast('文件有误')
    if (isUnbought.value && !reader.isOwn) return toast('未购买，请先购买')
    await whileWaiting(Promise.all(addresses.map(address => open(address, reader.info?.title || '文档'))))
  }

  // Once for each article: one that merely loads anew opens nothing.
  watch(() => reader.info?.id, () => {
    const { type, video, is_buy } = reader.info ?? {}
    if (type === 'file' && video && (reader.isOwn || !isSet(is_buy))) return open_file(video)
  })

  return { isUnbought, open_file }
}
