/*
 * Maps page routes to the query string to open them with, or to an option in one case; satisfies
 * checks the shape and keeps the literal types.
 */
import type { Samples } from '../samples'

export default {
  'pages/brain/DigitalAvatar/fenshenlist': 'type=1&title=我的分身',
  'pages/brain/DigitalAvatar/fenshensite': 'role_id=1',
  'pages/brain/Merchant/MerchantApplication': 'id=1',
  'pages/brain/Merchant/add': 'id=3',
  'pages/brain/IndustryConsulting/ini': 'type=1&scene=1&id=10002',
  'pages/brain/IndustryConsulting/list': 'type=1&scene=1&id=1',
  'pages/AIbrain/chatconsulting': 'touser_id=10002&case_id=3',
  'pages/brain/HotTopic/ini': 'id=1',
  'pages/AIbrain/hotspotdetails': 'id=1',
  'pages/brain/HotTopic/caogao': { onlyBars: true },
} satisfies Samples
