import { reactive } from 'vue'
import { type BuyReply, type BuyRequest, goodsData, type PaymentOption, type PayReply } from '@/api/payment'
import type { Id, ServiceReply } from '@/api/service'
import { obstacle, untilChanged, useOrder } from '@/composables/order'
import type { Loading } from '@/composables/record'
import { canPay, pay } from '@/features/payment/pay'
import { toast } from '@/platform/feedback'

export interface PointOffer {
  /** Both texts come with their unit. */
  packages: { id: Id, title: string, price: string }[]
  methods: PaymentOption[]
  balance?: number | string
}

/** The calls of the service that sells the points. */
export interface PointSeller {
  buyAdd: (order: BuyRequest) => Promise<ServiceReply<BuyReply | null>>
  orderPay: (order: { ids: Id, payment_id: Id }) => Promise<ServiceReply<PayReply | null>>
}

/** What the member has chosen, and its purchase. Once a provider has answered, she chooses anew. */
export function usePurchase({ buyAdd, orderPay }: PointSeller, offer: Loading<PointOffer>, records: string) {
  const chosen = reactive<{ goods?: Id, method?: Id }>({})

  // The same purchase is the same through another provider, too.
  const buy = useOrder(async (_, goods_id: Id) => {
    const payment_id = chosen.method
    if (payment_id === undefined || !await canPay()) return
    const before = offer.data?.balance
    const goods_data = goodsData([{ goods_id, stock: 1, spec: [] }])
    const ids = (await buyAdd({ payment_id, buy_type: 'goods', goods_data })).data?.order_ids?.[0]
    if (ids === undefined) return
    const outcome = await pay((await orderPay({ ids, payment_id })).data)
    if (outcome !== 'paid' && outcome !== 'failed') return
    chosen.goods = chosen.method = undefined
    if (outcome === 'failed') return offer.load()
    void untilChanged(before, async () => {
      await offer.load()
      return offer.data?.balance
    })
    return false
  }, { records, isHarmlessAtFirst: true })

  /** The tap that completes the choice is the purchase, where taps of its kind buy. */
  function choose(choice: typeof chosen, buys = true) {
    if (buy.busy) return toast(obstacle())
    const { goods, method } = Object.assign(chosen, choice)
    if (buys && goods !== undefined && method !== undefined) return buy(goods)
  }

  return { chosen, buy, choose }
}
