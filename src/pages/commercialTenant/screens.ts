/*
 * Lists the merchant screens, both of which set `ownBar`.
 */
import { screens } from '@/platform/screens'

export default screens('pages/commercialTenant', {
  completeInformation: { title: '', ownBar: true },
  enter: { title: '商户入驻', ownBar: true },
})
