/** What a post may be filed under, and the goods that it may link. */
import { type Look, product } from '../pictures'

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

/** Each item is its title, its price and, where the shelf's doesn't fit, an icon. */
const shelves: [name: string, look: Look, goods: string][] = [
  ['茶酒食品', { icon: 'coffee', tone: 'amber' }, `凤凰单丛礼盒 238 gift,明前龙井罐装 368 leaf,十年新会陈皮 198 citrus,英德红茶 88,
    福鼎白茶饼 168 leaf,安溪铁观音 128,云南普洱熟茶 158,茉莉银针 96 flower,正山小种 148,小青柑礼罐 108 citrus,手冲咖啡礼盒 168,
    挂耳咖啡30包 79 bean,客家糯米酒 68 wine,青梅果酒 59 wine,汉源花椒 32 sprout,郫县豆瓣酱 18.8 soup,广式腊肠礼盒 118 gift,
    增城丝苗米 49.9 wheat,荔枝蜜 56 droplet,杏仁饼礼盒 45 cookie,徐闻菠萝干 26.5 candy,桂花龙井 86 flower,紫砂品茗杯 138`],
  ['智能硬件', { icon: 'cpu', tone: 'blue' }, `智能门锁 899 lock,温湿度传感器 69 thermometer,桌面机械臂 2680 bot,会议全向麦 459 mic,
    扫码收银机 1280 scan-line`],
  ['家居建材', { icon: 'lamp', tone: 'clay' }, '胡桃木茶桌 3200 armchair,护眼落地灯 429,净味乳胶漆 388 paint-roller,亚麻窗帘 158 blinds'],
]

export const goodsCategories = shelves.map(([name], at) => ({ id: at + 1, name }))

export const goods = shelves.flatMap(([, look, rows], shelf) => rows.split(/,\s*/).map((row, at) => {
  const [title = '', price, icon = look.icon] = row.split(' ')
  return {
    id: (shelf + 1) * 100 + at + 1,
    category_id: shelf + 1,
    title,
    images: product({ ...look, icon }),
    price: Number(price).toFixed(2),
    goods_url: `sandbox://web/${title}`,
  }
}))
