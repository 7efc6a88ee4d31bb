/** What the journeys of the live platform share. */
import { sealWith } from '../../sandbox/data/sealing'
import type { App } from '../app'

export const live = '/pages/livebroadcast'
export const path = (name: string) => `live/api.php?s=${name}`
export const idcard = '44010619900101123X'

/** Applies past the app: to become an anchor, or with `pid` to join that team. Gives the member's id. */
export async function apply(app: App, name: string, kind: object = { auth_type: 0, category: '[{"id":21}]' }, phone = app.phone) {
  const picture = 'sandbox://images/avatar-woman-3.png'
  await app.call(path('live/certification'), {
    ...kind,
    real_name: name,
    idcard_number: sealWith(await app.call(path('live/encrypt')), idcard),
    province: 440000,
    city: 440100,
    county: 440106,
    address: '体育西路1号',
    intro: `我是${name}`,
    idcard_front: picture,
    idcard_back: picture,
    avatar: picture,
  }, phone)
  return (await app.call<{ uid: number }>(path('personal/info'), {}, phone)).uid
}
