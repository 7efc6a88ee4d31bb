import type { Samples } from '../samples'

export const sources = [
  'src/pages/alliance',
  'src/pages/ipmake/unionpage',
  'src/features/alliance',
  'src/api/union',
  'sandbox/services/union',
  'sandbox/data/alliance',
  'sandbox/pictures/areas/alliance',
]

export default {
  'pages/alliance/index': 'func=2&funcs=21&title=信息技术',
  'pages/alliance/threeLevel': 'func=12',
  'pages/alliance/companyCategory': 'func=2&title=科技名录',
  'pages/alliance/category_search': 'id=1&category_name=餐饮食品',
} satisfies Samples
