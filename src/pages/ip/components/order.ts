import { brandConfirm } from '@/api/legacy/brands'
import { useSubmit } from '@/composables/submit'
import { addressOf, openScreen } from '@/platform/screens'

/** Orders a template and leads to the cashier. */
export const useTemplateOrder = () => useSubmit(async (_, order: Parameters<typeof brandConfirm>[0]) => {
  const { orderid, type } = (await brandConfirm(order)).data
  await openScreen(addressOf('/pages/payProcess/payPage', { orderid, type }))
})
