/*
 * Supplies queries for member screens that are opened with parameters, keyed by route without a
 * leading slash.
 */
import type { Samples } from '../samples'

export default {
  'pages/partnership/index': 'id=2',
  'pages/group/user/grade_detail': 'id=3',
  'pages/group/user/addGoods': 'goods_ids=5001%2C5003',
  'pages/group/user/verificationphone': 'mobile=138****8000&sjh=13800138000',
  'pages/group/user/shareCode': 'referrer=10001',
  'pages/group/user/withdrawdetails': 'id=2',
} satisfies Samples
