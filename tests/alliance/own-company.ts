/** Makes a company past the app, for journeys that change its pages. */
import { plugin } from '../../src/api/paths'
import { type App, expect } from '../app'

export const company = '/pages/alliance/user/company'
export const shop = (control: string, action: string) => `shared/union/api.php?s=${plugin(control, action)}`

/** Has a company let in, and gives its id. */
export async function found(app: App, company_name: string, pid = 0, member = app.phone) {
  const place = { province: 440000, city: 440100, county: 440106, address: '体育西路1号' }
  const category = [{ category_id: 111, category_other: '单丛' }]
  await app.call(shop('index', 'apply'), { pid, company_name, ...place, category }, member)
  await expect.poll(() => app.call(shop('index', 'isshop'), {}, member), { timeout: 10_000 }).toBe(1)
  return (await app.call<{ id: number }>(shop('index', 'info'), {}, member)).id
}

/** Opens a screen as the head of a company that has just been let in. */
export async function openAsOwner(app: App, route: string) {
  await found(app, '青禾茶社')
  await app.open(`${company}/${route}`, { member: true })
}
