import { reactive } from 'vue'
import { type BuyReply, type BuyRequest, goodsData, type PaymentOption, type PayReply } from '@/api/payment'
import type { Id, ServiceReply } from '@/api/service'
import { untilShown, useOrder } from '@/composables/order'
import { canPay, pay } from '@/features/payment/pay'
import { reloadScreens } from '@/platform/screens'

export interface PointOffer {
  /** Both texts come with their unit. */
  packages: { id: Id, title: string, price: string }[]
  methods: PaymentOption[]
}

/** The calls of the service that sells the points. */
export interface PointSeller {
  buyAdd: (order: BuyRequest) => Promise<ServiceReply<BuyReply | null>>
  orderPay: (order: { ids: Id, payment_id: Id }) => Promise<ServiceReply<PayReply | null>>
}

/** What the member has chosen, and its purchase. Once a provider has answered, she chooses anew. */
export function usePurchase({ buyAdd, orderPay }: PointSeller, balance: () => unknown, records: string) {
  const chosen = reactive<{ goods?: Id, method?: Id }>({})

  const buy = useOrder(async () => {
    const { goods: goods_id, method: payment_id } = chosen
    if (goods_id === undefined || payment_id === undefined || !await canPay()) return
    const before = balance()
    const goods_data = goodsData([{ goods_id, stock: 1, spec: [] }])
    const ids = (await buyAdd({ payment_id, buy_type: 'goods', goods_data })).data?.order_ids?.[0]
    if (ids === undefined) return
    const outcome = await pay((await orderPay({ ids, payment_id })).data)
    if (outcome !== 'paid' && outcome !== 'failed') return
    chosen.goods = chosen.method = undefined
    if (outcome === 'paid') await untilShown(() => balance() !== before)
    else void reloadScreens()
  }, { records })

  return { chosen, buy }
}
