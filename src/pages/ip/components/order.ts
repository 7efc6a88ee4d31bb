/*
 * Sends a template order and hands the order's id and type on to the payment screen. That screen
 * opens as the step given to `finish`, so a rejected request does not reach it.
 */
import { brandConfirm } from '@/api/legacy/brands'
import { useOrder } from '@/composables/order'
import { addressOf, openScreen } from '@/platform/screens'

/** Orders a template and leads to the cashier. */
export const useTemplateOrder = () =>
  useOrder(async (finish, order: Parameters<typeof brandConfirm>[0]) => {
    const { orderid, type } = (await brandConfirm(order)).data
    finish({ step: () => openScreen(addressOf('/pages/payProcess/payPage', { orderid, type })) })
  }, { isHarmlessAtFirst: true })
