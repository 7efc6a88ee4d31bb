/*
 * Gives screens of the older services the query and stored values to be opened with, keyed by
 * route without a leading slash. Nearly all go through `legacy`, which adds the sample member's
 * `openid`; the invitation does without and sets only `onlyBars`. `satisfies` checks the shape of
 * the table but keeps its exact keys in the type.
 */
import type { Sample, Samples } from '../samples'

/** The sample member, signed in on the legacy backend too. */
const legacy = (query?: string): Sample => ({ query, stored: { openid: 'o-13800138000' } })

export default {
  'pages/memberCenter/memberCenter': legacy(),
  'pages/ip/ipAdmin': legacy(),
  'pages/ip/ipShow': legacy('handid=1&id=5&is_write=1&is_diy=0&tmpid=1'),
  'pages/ip/ipTemplateData': legacy('tmpid=2&id=6&price=598&is_diy=0'),
  'pages/ip/ipTSubPage': legacy('data_type=base&tmpid=1&is_diy=0'),
  'pages/payProcess/payPage': legacy('jid=1&vid=1'),
  'pages/payProcess/transferAccounts': legacy('ordersn=SH202601050930005001&type=ipc'),
  'pages/payProcess/uploadVoucher': legacy('ordersn=SH202601050930005001&type=ipc'),
  'pages/KRdelicate/invitation': { onlyBars: true },
  'pages/knowledgeBase/my': legacy(),
  'pages/knowledgeBase/detailPage': legacy('id=11'),
  'pages/advertising/advManagement': legacy(),
  'pages/advertising/advSet': legacy('adid=2'),
  'pages/advertising/buyAdvertising': legacy('advpageid=12'),
  'pages/commercialTenant/enter': legacy(),
  'pages/commercialTenant/completeInformation': legacy(),
} satisfies Samples
