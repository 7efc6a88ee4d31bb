/** Makes a company past the app, for journeys that change its pages. */
import { type App, expect } from '../app'

export const company = '/pages/alliance/user/company'
export const shop = (control: string, action: string) =>
  `shared/union/api.php?s=plugins/index&pluginsname=shop&pluginscontrol=${control}&pluginsaction=${action}`

/** Opens a screen as the head of a company that has just been let in. */
export async function openAsOwner(app: App, route: string, stored = {}) {
  const place = { province: 440000, city: 440100, county: 440106, address: '体育西路1号' }
  await app.call(shop('index', 'apply'), { pid: 0, company_name: '青禾茶社', ...place, category: [{ category_id: 111 }] })
  await expect.poll(() => app.call(shop('index', 'isshop')), { timeout: 10_000 }).toBe(1)
  await app.open(`${company}/${route}`, { member: true, stored })
}
