/** The alliance's trades on their three levels, and what is sold in each. */
import { type Look, tile } from '../pictures'

/** The trades below it are divided by spaces; goods read "title price icon". */
type Branch = [name: string, icon: string, below: string, goods: string]

/**
 * The order of rows and of the words in them decides the ids, so something put in the middle
 * renumbers what follows it. Names of goods can hold neither spaces nor commas, since the text is
 * split at both.
 */
const table: [name: string, icon: string, tone: Look['tone'], branches: Branch[]][] = [
  ['餐饮食品', 'utensils', 'coral', [
    ['茶叶酒水', 'leaf', '名茶 咖啡 酒水', '凤凰单丛礼盒 268 gift,明前龙井罐装 198 leaf,挂耳咖啡30包 89 coffee,桂花米酒两瓶装 76 wine'],
    ['连锁餐饮', 'soup', '正餐 烘焙', '团餐商务套餐 38 utensils-crossed,老火靓汤料包 59 soup,黄油可颂6只 42 croissant,周年庆蛋糕 218 cake'],
    ['生鲜农产', 'apple', '水果 粮油', '当季鲜果礼篮 128 apple,妃子笑荔枝5斤 79 cherry,五常大米10kg 108 wheat,散养土鸡蛋30枚 49 egg'],
  ]],
  ['信息技术', 'cpu', 'blue', [
    ['软件开发', 'code', '企业软件 小程序', '进销存系统年费版 2980 monitor,门店小程序 1680 smartphone,客户管理系统 3600 contact,官网定制 5800 app-window'],
    ['智能硬件', 'cpu', '物联网 安防', '工业物联网关 860 router,人脸考勤机 699 scan-face,全彩夜视摄像头 239 cctv,温湿度传感器 88 thermometer'],
    ['数据服务', 'database', '', '经营分析看板 4800 chart-pie,云主机年付 1280 server,异地容灾备份 2400 database-backup,安全评估 6000 shield-check'],
  ]],
  ['建筑装饰', 'paint-roller', 'clay', [
    ['室内装修', 'sofa', '办公装修 家装', '办公室整装每平米 680 lamp-desk,全屋定制橱柜 9800 archive,三人位布艺沙发 3280 sofa,设计量房 500 ruler'],
    ['建材批发', 'brick-wall', '涂料 陶瓷 灯饰', '净味内墙漆18L 399 paint-bucket,通体大理石瓷砖 86 grid-2x2,无主灯磁吸套装 560 lamp-ceiling,实木复合门 1480 door-closed'],
  ]],
  ['智能制造', 'factory', 'slate', [
    ['机械设备', 'cog', '自动化 模具', '六轴协作机械臂 58000 bot,精密行星减速机 1260 cog,注塑模具开发 16000 boxes,无刷电钻套装 459 drill'],
    ['新能源', 'battery-charging', '光伏 储能', '单晶光伏组件550W 620 sun,家用储能电池 7800 battery-charging,7kW交流充电桩 1999 plug-zap,光伏电缆100米 380 cable'],
  ]],
  ['商务服务', 'briefcase-business', 'teal', [
    ['财税法务', 'scale', '代理记账 法律咨询', '小规模代理记账 2400 calculator,公司注册 399 stamp,常年法律顾问 12000 scale,合同审查 600 file-check'],
    ['品牌传播', 'megaphone', '品牌设计 影视制作', '品牌标志设计 3800 pen-tool,包装设计 2600 package,企业宣传片 15000 clapperboard,产品摄影 880 camera'],
  ]],
  ['物流贸易', 'truck', 'sky', [
    ['仓储物流', 'truck', '冷链 同城配送', '冷链整车运输 1800 snowflake,同城当日达 45 truck,云仓托管月付 900 warehouse,五层纸箱100只 160 package'],
    ['跨境贸易', 'ship', '', '海运拼箱每立方 420 ship,国际空运每公斤 38 plane,代理报关 300 file-text,海外仓代发 25 globe'],
  ]],
  ['健康生活', 'heart-pulse', 'green', [
    ['健康养生', 'heart-pulse', '体检 运动', '员工体检套餐 599 stethoscope,草本养生茶 68 sprout,健身季卡 899 dumbbell,肩颈理疗 158 hand-heart'],
    ['家政维修', 'wrench', '', '办公室深度保洁 480 spray-can,空调清洗 99 air-vent,水电上门维修 80 wrench,绿植月租 260 flower-2'],
  ]],
  ['文化教育', 'graduation-cap', 'amber', [
    ['教育培训', 'graduation-cap', '企业内训 职业技能', '管理者训练营 3980 presentation,直播运营课 699 video,商务英语课 1680 languages,电工考证班 1280 zap'],
    ['文旅会展', 'tent', '', '两日团建 580 tent,标准展位搭建 4600 store,年会策划 18000 party-popper,古村研学 268 map'],
  ]],
  ['服装纺织', 'shirt', 'rose', [
    ['服装定制', 'shirt', '工装 面料', '企业文化衫 39 shirt,商务西装定制 1580 scissors,真丝方巾 168 ribbon,帆布手提袋 12 shopping-bag'],
  ]],
  ['商会联盟', 'handshake', 'violet', []],
]

/**
 * A trade is itself a look, so it can be handed straight to `tile` or `poster`. Those below a top
 * trade take over its tone, and the third level its branch's icon too.
 */
export interface Trade extends Look {
  id: number
  name: string
  parent?: Trade
  children: Trade[]
  goods: { name: string, price: number, icon: string }[]
}

/** Every trade, each before those below it. Ids read 1, 11, 111 from the top down. */
export const trades: Trade[] = []

/**
 * Without goods of its own, a trade takes its parent's very array, not a copy: 名茶 and 咖啡 sell what
 * 茶叶酒水 sells, and a change to one shows in all. A top trade gets an empty list.
 */
function add(name: string, look: Look, parent?: Trade, goods = parent?.goods ?? []) {
  // Counts the siblings made so far, before the new trade joins them: 茶叶酒水 is 1 * 10 + 0 + 1 = 11,
  // and 咖啡 below it is 112. There is one digit for each lower level, so a parent has room for
  // nine. An eleventh top trade would get 11 as well and clash with 茶叶酒水.
  const id = parent ? parent.id * 10 + parent.children.length + 1 : trades.filter(trade => !trade.parent).length + 1
  const trade: Trade = { ...look, id, name, parent, goods, children: [] }
  parent?.children.push(trade)
  // Parents are added before their children can name them, which gives the list its order.
  trades.push(trade)
  return trade
}

/**
 * Reads “凤凰单丛礼盒 268 gift” as name, price 268 and icon. Without a number in second place the price
 * is NaN.
 */
function readGoods(text: string) {
  const [name = '', price, icon = ''] = text.split(' ')
  return { name, price: Number(price), icon }
}

// Runs while the module loads, so the list is full before any importer makes use of it.
for (const [name, icon, tone, branches] of table) {
  const top = add(name, { icon, tone })
  for (const [name, icon, below, goods] of branches) {
    const branch = add(name, { icon, tone }, top, goods.split(',').map(readGoods))
    // Splitting an empty text gives one empty name; the filter keeps it from becoming a trade, as
    // with 数据服务, which has nothing below it.
    for (const name of below.split(' ').filter(Boolean)) add(name, { icon, tone }, branch)
  }
}

/**
 * Takes an id as a number or as text, so '11' finds 茶叶酒水. What isn't a number finds nothing.
 */
export const tradeById = (id: unknown) => trades.find(trade => trade.id === Number(id))

/** A trade and those above it, from the top down. */
export const lineOf = (trade?: Trade): Trade[] => trade ? [...lineOf(trade.parent), trade] : []

/** These open a screen of their own, where the others list their companies in place. */
const withOwnScreen = ['信息技术', '建筑装饰', '商会联盟', '连锁餐饮', '智能硬件', '建材批发']

/**
 * Leaves out the parent, which would make the tree circular and impossible to send as JSON, and
 * the goods. Calls itself for the children, so one call gives everything below a trade.
 */
const node = (trade: Trade): object => ({
  id: trade.id,
  name: trade.name,
  icon: tile(trade),
  template_type: withOwnScreen.includes(trade.name) ? 'level' : 'default',
  // Whoever picks a broad trade may say more in words of their own.
  showChild: trade.children.length ? 1 : 0,
  children: trade.children.map(node),
})

/** The tree below a trade; the whole of it below 0. */
export const treeBelow = (id: number) => trades.filter(({ parent }) => (parent?.id ?? 0) === id).map(node)
