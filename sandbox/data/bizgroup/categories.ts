/** The two trees that a group is filed in. The entries under 3 have the ids 301, 302 and so on. */

const tree = (rows: Record<string, string>, from: number) => Object.entries(rows).map(([name, items], at) => ({
  id: from + at,
  name,
  items: items.split(' ').map((name, place) => ({ id: (from + at) * 100 + place + 1, name })),
}))

export const groupCategories = tree({
  Veldra生态群: '同城商友 Veldra群 Veldra联盟群 新人报到',
  异业联盟群: '资源对接 供应链 渠道合作',
  兴趣交流群: '读书会 运动户外 品茶',
}, 1)

export const industries = tree({
  商贸零售: '食品茶饮 服装家纺 跨境电商',
  生产制造: '智能硬件 五金机械 包装印刷',
  企业服务: '财税法务 人力资源 品牌营销',
  建筑工程: '建材 装饰装修',
}, 11)

/** The first level's entry, holding only the one with this id. */
export function pathTo(id: number, within: typeof industries) {
  const parent = within.find(({ items }) => items.some(item => item.id === id))
  return parent && { ...parent, items: parent.items.filter(item => item.id === id) }
}
