import { useWayOut } from '@/composables/way-out'
import { decodedQuery, onLoad, useScreen } from '@/platform/screens'

/** The order that the screen's query names. Without one the screen is left. */
export function useTransfer() {
  const { ordersn, type } = decodedQuery(useScreen().query)
  if (ordersn && type) return { ordersn, type }
  const leave = useWayOut()
  onLoad(() => leave('订单号不存在!'))
}
