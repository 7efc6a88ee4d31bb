/** The goods of the head shop, which partners sell on. */
const goods: [name: string, price: number, category: number, picture: string][] = [
  ['岭南单丛茶礼盒', 268, 11, 'tea'],
  ['云南小粒咖啡豆 500g', 98, 11, 'coffee'],
  ['新会陈皮十年陈', 388, 11, 'food'],
  ['手工竹编果篮', 128, 12, 'fruit'],
  ['景德镇青瓷茶杯', 159, 12, 'cup'],
  ['五常大米 5kg', 89, 12, 'rice'],
  ['商务免烫衬衫', 199, 21, 'cloth'],
  ['头层牛皮公文包', 699, 21, 'bag'],
  ['降噪蓝牙耳机', 459, 22, 'box'],
  ['人体工学办公椅', 899, 22, 'furniture'],
  ['桌面空气净化器', 569, 22, 'home'],
  ['便携投影仪', 1299, 22, 'lamp'],
  ['企业官网建设套餐', 2980, 31, 'paper'],
  ['商标注册代办', 680, 31, 'book'],
  ['宣传片拍摄一日', 3600, 31, 'light'],
  ['短视频代运营首月', 4980, 31, 'course'],
  ['年度财税顾问', 5800, 32, 'book'],
  ['合同审阅十份', 1980, 32, 'paper'],
  ['会议室全天租用', 480, 32, 'lamp'],
  ['定制伴手礼五十份', 3200, 31, 'gift'],
  ['陶瓷马克杯套装', 79, 12, 'cup'],
  ['桌面绿植四盆', 96, 22, 'plant'],
  ['真丝围巾礼盒', 359, 21, 'fashion'],
  ['手冲咖啡器具', 268, 11, 'coffee'],
  ['机械键盘', 429, 22, 'box'],
  ['旅行收纳套装', 118, 21, 'bag'],
]

export const products = goods.map(([name, price, category, picture], at) => ({
  id: 5001 + at,
  name,
  title: name,
  images: `sandbox://images/goods-${picture}-${at + 1}.png`,
  min_price: price.toFixed(2),
  price: price.toFixed(2),
  category,
}))

export const categories = [
  { id: 1, name: '地方特产', items: [{ id: 11, name: '茶与咖啡' }, { id: 12, name: '手作与粮油' }] },
  { id: 2, name: '办公优选', items: [{ id: 21, name: '商务穿搭' }, { id: 22, name: '办公电器' }] },
  { id: 3, name: '企业服务', items: [{ id: 31, name: '品牌与推广' }, { id: 32, name: '财税与行政' }] },
]

/** Of either level; all goods for 0. */
export const inCategory = (id: number) =>
  products.filter(({ category }) => !id || category === id || Math.floor(category / 10) === id)

export const shopAddress = 'sandbox://shop/'
