import { computed, watch } from 'vue'
import { toast } from '@/platform/feedback'
import { phone } from '@/platform/phone'
import { download } from '@/platform/request'
import { topScreen, useScreen } from '@/platform/screens'
import { addressesIn } from './content'
import { isSet, type Reader } from './reader'

/** The documents of a file article. Those of a free article, and the member's own, open as soon as it is there. */
export function useDocuments(reader: Reader) {
  const screen = useScreen()
  const isUnbought = computed(() => isSet(reader.info?.is_buy) && isSet(reader.info?.is_lock))
  const underWay = new Set<string>()

  async function open(address: string, title: string) {
    if (underWay.has(address)) return
    underWay.add(address)
    const reply = await download(address).catch(() => undefined)
    if (reply?.status === 200 && topScreen.value === screen) {
      // The phone tells a document's format by the ending of its name.
      const name = title.replace(/[\\/:*?"<>|]/g, ' ') + (/\.\w+(?=[?#]|$)/.exec(address)?.[0] ?? '')
      await phone.openDocument(new File([reply.file], name, { type: reply.file.type })).catch(() => undefined)
    }
    underWay.delete(address)
  }

  function open_file(video?: string) {
    const addresses = addressesIn(video)
    if (!addresses.length) return toast('文件有误')
    if (isUnbought.value && !reader.isOwn) return toast('未购买，请先购买')
    for (const address of addresses) void open(address, reader.info?.title || '文档')
  }

  watch(() => reader.info, article => {
    if (article?.type === 'file' && article.video && (reader.isOwn || !isSet(article.is_buy))) open_file(article.video)
  })

  return { isUnbought, open_file }
}
