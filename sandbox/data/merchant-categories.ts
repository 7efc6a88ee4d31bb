/** The trades that a merchant applies for, and that the older portal's search offers. */
export const merchantCategories = ([
  ['建筑装饰', '室内装修', '建材批发', '景观园林'],
  ['餐饮食品', '连锁餐饮', '食品加工', '茶叶酒水'],
  ['信息技术', '软件开发', '智能硬件', '数据服务'],
  ['商务服务', '财税代理', '法律咨询', '品牌设计'],
  ['生活服务', '家政维修', '教育培训', '健康养生'],
] as const).map(([name, ...below], at) => ({
  id: 1448 + at * 10,
  name,
  children: below.map((name, place) => ({ id: 1449 + at * 10 + place, name, children: [] })),
}))
