/** What a post may be filed under, and the goods that it may link. */
import { type Look, product } from '../alliance/pictures'

/** Two lists of the feed that are no category of a post. */
export const feeds = { recommended: 1, followed: 9 }

export const categories = ([
  [2, '美食', '茶饮', '地方菜', '食材产地'],
  [3, '智造', '工厂实拍', '新品演示', '工艺揭秘'],
  [4, '经营', '创业故事', '财税法务', '门店管理'],
  [5, '家居', '装修案例', '好物推荐'],
  [6, '同城', '商友活动', '探店', '城市风景'],
  [7, '祝福', '新春拜年', '开业贺喜'],
] as const).map(([tid, title, ...below]) =>
  ({ tid: Number(tid), title, detail: below.map((title, at) => ({ id: tid * 10 + at + 1, title })) }))

export const categoryName = (id: number) => categories.find(({ tid }) => tid === id)?.title ?? ''

const shelves: [name: string, look: Look, goods: string][] = [
  ['茶酒食品', { icon: 'coffee', tone: 'amber' }, `凤凰单丛礼盒 238,明前龙井罐装 368,十年新会陈皮 198,英德红茶 88,福鼎白茶饼 168,
    安溪铁观音 128,云南普洱熟茶 158,茉莉银针 96,正山小种 148,小青柑礼罐 108,手冲咖啡礼盒 168,挂耳咖啡30包 79,客家糯米酒 68,
    青梅果酒 59,汉源花椒 32,郫县豆瓣酱 18.8,广式腊肠礼盒 118,增城丝苗米 49.9,荔枝蜜 56,杏仁饼礼盒 45,徐闻菠萝干 26.5,
    桂花龙井 86,紫砂品茗杯 138`],
  ['智能硬件', { icon: 'cpu', tone: 'blue' }, '智能门锁 899,温湿度传感器 69,桌面机械臂 2680,会议全向麦 459,扫码收银机 1280'],
  ['家居建材', { icon: 'lamp', tone: 'clay' }, '胡桃木茶桌 3200,护眼落地灯 429,净味乳胶漆 388,亚麻窗帘 158'],
]

export const goodsCategories = shelves.map(([name], at) => ({ id: at + 1, name }))

export const goods = shelves.flatMap(([, look, rows], shelf) => rows.split(/,\s*/).map((row, at) => {
  const [title = '', price] = row.split(' ')
  return {
    id: (shelf + 1) * 100 + at + 1,
    category_id: shelf + 1,
    title,
    images: product(look),
    price: Number(price).toFixed(2),
    goods_url: `sandbox://web/${title}`,
  }
}))
