import { codeIn } from '../../scripts/sign-in.mjs'
import type { App } from '../app'

/** Opens the app as the test's own member, whom the legacy backend knows too: its GETs name her by `openid`. */
export const asLegacyMember = (app: App, stored: object = {}) =>
  ({ member: true as const, stored: { openid: `o-${app.phone}`, ...stored } })

export const ownPassword = 'own123'

/** Gives the test's own member `ownPassword`, by which the legacy backend counts her number as bound. */
export async function bindNumber(app: App) {
  const backend = 'legacy/app/krn_api.php?r='
  const sent = await fetch(`${process.env.APP_ADDRESS}/services/${backend}sms.changemobile&mobile=${app.phone}`)
  const code = codeIn(sent.headers.get('x-sandbox-sms'))
  await app.call(`${backend}member.bind.submit`, { mobile: app.phone, code, password: ownPassword, password1: ownPassword })
}

/** Signs in on the older sign-in screen, which must be open. */
export async function signInWithPassword(app: App, phone = app.phone, password = ownPassword) {
  await app.type('请输入您的手机号码', phone)
  await app.type('请输入您的登录密码', password)
  await app.page.getByRole('checkbox').check()
  await app.tap('立即登录')
}
