/** Makes an IP page past the app, for journeys that begin with one. */
import { goodsData } from '../../src/api/payment'
import { plugin } from '../../src/api/paths'
import type { App } from '../app'

const service = 'shared/ip/api.php?s='

export const ip = (control: string, action: string) => service + plugin(control, action)

/**
 * Saves the sections, reads the price that the service then gives, orders and pays; each call
 * needs the result of the one before. The page belongs to the given phone, and its name ends in
 * the last six digits: 13800138001 gives 商友138001.
 */
export async function publishPage(app: App, phone = app.phone) {
  const name = `商友${phone.slice(-6)}`
  const template_type = 'default'
  const sections = { name, contacts_tel: phone, logo: 'sandbox://images/avatar-man-3.png' }
  await app.call(ip('index', 'save'), { template_type, ...sections }, phone)
  const { id, price } = await app.call<{ id: number, price: object[] }>(ip('index', 'info'), { template_type }, phone)
  const order = await app.call<{ order_ids: number[] }>(`${service}buy/add`, { goods_data: goodsData(price) }, phone)
  await app.call(`${service}order/pay`, { ids: order.order_ids[0], payment_id: 2 }, phone)
  return { id, name }
}
