/** The goods of the head shop, which partners sell on. */
const goods: [name: string, price: number, category: number, picture: string][] = [
  ['岭南单丛茶礼盒', 268, 11, 'tea'],
  ['云南小粒咖啡豆 500g', 98, 11, 'coffee'],
  ['新会陈皮十年陈', 388, 11, 'food'],
  ['手工竹编果篮', 128, 12, 'fruit'],
  ['景德镇青瓷茶杯', 159, 12, 'cup'],
  ['古法花生油 5L', 89, 12, 'oil'],
  ['帆布通勤托特包', 199, 21, 'cloth'],
  ['头层牛皮公文包', 699, 21, 'bag'],
  ['桌面文具礼盒', 459, 22, 'box'],
  ['实木落地灯', 899, 22, 'lamp'],
  ['手作陶瓷花器', 569, 22, 'home'],
  ['全光谱护眼台灯', 1299, 22, 'lamp'],
  ['企业画册设计印刷', 2980, 31, 'paper'],
  ['商标注册代办', 680, 31, 'book'],
  ['展厅灯光设计', 3600, 31, 'light'],
  ['管理内训课程一期', 4980, 31, 'course'],
  ['年度财税顾问', 5800, 32, 'book'],
  ['合同审阅十份', 1980, 32, 'paper'],
  ['绿植租摆一季', 480, 32, 'plant'],
  ['定制伴手礼五十份', 3200, 31, 'gift'],
  ['陶瓷马克杯套装', 79, 12, 'cup'],
  ['桌面绿植四盆', 96, 22, 'plant'],
  ['真丝围巾礼盒', 359, 21, 'gift'],
  ['手冲咖啡器具', 268, 11, 'coffee'],
  ['黄铜阅读灯', 429, 22, 'lamp'],
  ['旅行收纳套装', 118, 21, 'bag'],
]

/**
 * Id and picture name both come from the row's position: the first row is 5001 with goods-tea-1. A
 * row added in the middle renumbers all after it, so add new ones at the end. Both price fields
 * hold the same text with two decimals, '268.00'.
 */
export const products = goods.map(([name, price, category, picture], at) => ({
  id: 5001 + at,
  name,
  title: name,
  images: `sandbox://images/goods-${picture}-${at + 1}.png`,
  min_price: price.toFixed(2),
  price: price.toFixed(2),
  category,
}))

/**
 * A second-level id must be its parent's digit followed by one more digit, because the filter
 * below finds the parent by dividing by ten: 22 gives 2.
 */
export const categories = [
  { id: 1, name: '地方特产', items: [{ id: 11, name: '茶与咖啡' }, { id: 12, name: '手作粮油' }] },
  { id: 2, name: '办公优选', items: [{ id: 21, name: '商务穿搭' }, { id: 22, name: '办公陈设' }] },
  { id: 3, name: '企业服务', items: [{ id: 31, name: '品牌推广' }, { id: 32, name: '财税行政' }] },
]

/** Of either level; all goods for 0. */
export const inCategory = (id: number) =>
  products.filter(({ category }) => !id || category === id || Math.floor(category / 10) === id)

/**
 * Ends in a slash, so a page name can be appended directly.
 */
export const shopAddress = 'sandbox://shop/'
