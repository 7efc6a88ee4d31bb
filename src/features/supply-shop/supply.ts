import { watch } from 'vue'
import type { ServiceReply } from '@/api/service'
import type { SupplyDetail, SupplyQuery } from '@/api/union'
import { useRecord } from '@/composables/record'
import { whileLoading } from '@/platform/feedback'
import { useScreen } from '@/platform/screens'

export type ShopFront = Pick<SupplyDetail, 'shop' | 'slider'>
export type SupplyCall<Reply> = (query: SupplyQuery) => Promise<ServiceReply<Reply | null>>

/**
 * The shop that the screen's query names. The screen takes the shop's name as its title. With `hasIndicator` the app's
 * loading indicator shows while the service is asked.
 */
export function useSupply<Reply extends ShopFront>(
  call: SupplyCall<Reply>,
  { hasIndicator = false }: { hasIndicator?: boolean } = {},
) {
  const screen = useScreen()
  const query: SupplyQuery = { id: screen.query.id ?? '' }
  const ask = () => hasIndicator ? whileLoading(call(query), '加载中...', false) : call(query)

  const record = useRecord<Reply>(ask)
  watch(() => record.data?.shop?.name, name => screen.title = name || screen.title)

  /** The words stay with every later load. */
  function search(keywords: string) {
    query.keywords = keywords
    return record.load()
  }
  return { record, search, hasIndicator }
}

export type Supply<Reply extends ShopFront> = ReturnType<typeof useSupply<Reply>>
