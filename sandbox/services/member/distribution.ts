/** Partner grades with their regions, what sharing earns, and the partners' own shops. */
import dayjs from 'dayjs'
import { grades, gradeView } from '../../data/grades'
import { allMembers, book, held, type Member, memberOf, visitorOf } from '../../data/members'
import { within } from '../../data/regions'
import { type Call, need, pageOf, refuse, Reply, type Service } from '../../service'
import { state } from '../../state'
import { payable } from '../payment'
import { team } from './points'

const taken = (id: number) => allMembers().some(({ region }) => region === id)

function regionData(call: Call) {
  visitorOf(call)
  return within(Number(call.data.pid)).map(({ id, name }) => ({ id, name, disable: taken(id) }))
}

function claim(call: Call) {
  const member = memberOf(call)
  const id = Number(need(call.data, { region_id: '请选择区域' }).region_id)
  if (!grades.find(grade => grade.id === member.grade)?.agentType) refuse('您的等级无需选择区域')
  if (member.region) refuse('您已选择过区域')
  if (!id) refuse('请选择区域')
  if (taken(id)) refuse('该区域已被占领了，请选择其他区域')
  member.region = id
  return new Reply('区域选择成功')
}

const gradeOfId = (id?: string) => grades.find(grade => grade.id === Number(id)) ?? refuse('等级不存在')

const payments = [
  { id: 1, name: '微信支付', payment: 'Weixin' },
  { id: 2, name: '支付宝', payment: 'Alipay' },
  { id: 3, name: '消费券余额', payment: 'Balance' },
] as const

function gradeDetail(call: Call) {
  const grade = gradeOfId(call.data.id)
  const member = visitorOf(call)
  const { bg1, btn1, btn1_text, btn2 } = gradeView(grade)
  return {
    info: {
      ...gradeView(grade),
      grade_price: grade.price.toFixed(2),
      grade_desc: [
        `<h3>${grade.name}权益</h3>`,
        `<ol>${grade.rights.map(right => `<li>${right}</li>`).join('')}</ol>`,
        '<p>权益自支付成功之日起生效，有效期一年。</p>',
      ].join(''),
    },
    payment: payments,
    price_data: [1, 2, 3].map(years => ({ name: `${years} 年`, number: years, price: (grade.price * years).toFixed(2) })),
    banner: [{ images_url: `sandbox://images/banner-partner-${grade.id}.png` }],
    images: { bg1, btn1, btn1_text, btn2, btn3: 'sandbox://images/button-goods.png' },
    user: member && { title: '我的消费券：', vip_balance: held(member, 'balance').toFixed(2) },
  }
}

interface GradeOrder { id: number, member: number, grade: number, region: number, number: number, isPaid?: boolean }
const gradeOrders = () => state<GradeOrder[]>('grade-orders', () => [])

function orderGrade(call: Call) {
  const member = memberOf(call)
  const { data } = call
  const grade = gradeOfId(data.id)
  if (!grade.price || grade.id <= member.grade) refuse('您已拥有该等级的全部权益')
  const region = Number(data.region_id) || 0
  if (region && taken(region)) refuse('该区域已被占领了，请选择其他区域')
  const id = 9001 + gradeOrders().length
  gradeOrders().push({ id, member: member.id, grade: grade.id, region, number: Number(data.number) || 1 })
  return { params: { id } }
}

const payFor = payable('grade', order => settleGrade(Number(order)))

/** The balance settles an order at once; otherwise the provider tells when it has been paid. */
function payGrade(call: Call) {
  const member = memberOf(call)
  const order = gradeOrders().find(({ id }) => id === Number(call.data.id))
  if (order?.member !== member.id) refuse('订单不存在')
  if (order.isPaid) refuse('订单已支付')
  const { name: title, price } = gradeOfId(String(order.grade))
  const amount = price * order.number
  const { payment } = payments.find(({ id }) => id === Number(call.data.payment_id)) ?? refuse('请选择支付方式')
  if (payment !== 'Balance') return { is_success: 0, data: payFor(payment, { order: order.id, title, amount }) }
  book(member, 'balance', -amount, `购买${title}`)
  settleGrade(order.id)
  return { is_success: 1, data: {} }
}

function settleGrade(id: number) {
  const order = gradeOrders().find(order => order.id === id) ?? refuse('订单不存在')
  const member = allMembers().find(member => member.id === order.member)
  if (!member) refuse('会员不存在')
  order.isPaid = true
  member.grade = order.grade
  if (order.region) member.region = order.region
}

const goods = [
  ['岭南单丛茶礼盒', 268],
  ['云南小粒咖啡豆 500g', 98],
  ['新会陈皮十年陈', 388],
  ['手工竹编果篮', 128],
  ['景德镇青瓷茶杯', 159],
  ['五常大米 5kg', 89],
  ['商务免烫衬衫', 199],
  ['头层牛皮公文包', 699],
  ['降噪蓝牙耳机', 459],
  ['人体工学办公椅', 899],
  ['桌面空气净化器', 569],
  ['便携投影仪', 1299],
  ['企业官网建设套餐', 2980],
  ['商标注册代办', 680],
  ['宣传片拍摄一日', 3600],
  ['短视频代运营首月', 4980],
  ['年度财税顾问', 5800],
  ['合同审阅十份', 1980],
  ['会议室全天租用', 480],
  ['定制伴手礼五十份', 3200],
  ['陶瓷马克杯套装', 79],
  ['桌面绿植四盆', 96],
  ['真丝围巾礼盒', 359],
  ['手冲咖啡器具', 268],
  ['机械键盘', 429],
  ['旅行收纳套装', 118],
] as const
const products = goods.map(([name, price], at) => ({
  id: 5001 + at,
  name,
  title: name,
  images: `sandbox://images/goods-${at + 1}.png`,
  min_price: price.toFixed(2),
  price: price.toFixed(2),
  category: at < 6 ? 11 + Math.floor(at / 3) : at < 12 ? 21 + Math.floor((at - 6) / 3) : 31,
}))
const categories = [
  { id: 1, name: '地方特产', items: [{ id: 11, name: '茶与咖啡' }, { id: 12, name: '手作与粮油' }] },
  { id: 2, name: '办公优选', items: [{ id: 21, name: '商务穿搭' }, { id: 22, name: '办公电器' }] },
  { id: 3, name: '企业服务', items: [{ id: 31, name: '品牌与推广' }] },
]
const inCategory = (id: number) =>
  products.filter(({ category }) => !id || category === id || Math.floor(category / 10) === id)
const front = 'sandbox://shop/index.html'

function categoryGoods({ data }: Call) {
  const first = categories[0]!.items
  const goods = inCategory(Number(data.id) || first[0]!.id)
  return { category: categories, cate_items: first, shop_url: `${front}?`, ...pageOf(goods, data, 20) }
}

const advert = { adv_type: 1, adv_url: 'sandbox://images/banner-partner.png', adv_target_type: 0, adv_target: front }

/** Every fifth place holds an advert where the caller takes them. */
function showcase({ data }: Call) {
  const rows = inCategory(Number(data.category_id)).flatMap((product, at) => [
    ...data.adv === '1' && at % 5 === 4 ? [{ adv: [advert] }] : [],
    { ...product, position: at % 2 + 1, goods_url: `${front}?goods=${product.id}` },
  ])
  return { category: categories.map(({ id, name }) => ({ id, name })), ...pageOf(rows, data, 20) }
}

interface Shop { id: number, name: string, logo: string, banner: string, describe: string }
interface Selection {
  goods_ids: string
  synchronizationvideo: number
  open_select_goods: number
  open_category: number
}

const shops = () => state<Record<string, Shop>>('shops', () => ({
  10001: {
    id: 1,
    name: '静怡的岭南小店',
    logo: 'sandbox://images/logo-shop-1.png',
    banner: 'sandbox://images/banner-shop-1.png',
    describe: '把家乡的好味道带给更多朋友。',
  },
}))
const selections = () => state<Record<string, Selection>>('shop-goods', () => ({
  10001: { goods_ids: '5001,5003,5005', synchronizationvideo: 1, open_select_goods: 1, open_category: 0 },
}))
const noSelection = { goods_ids: '', synchronizationvideo: 0, open_select_goods: 0, open_category: 0 }

function saveShop(call: Call) {
  const member = memberOf(call)
  const { name, logo } = need(call.data, { name: '店铺名称不能为空', logo: '店铺图标不能为空' })
  const { banner = '', describe = '' } = call.data
  shops()[member.id] = { id: shops()[member.id]?.id ?? Object.keys(shops()).length + 1, name, logo, banner, describe }
  return new Reply('保存成功')
}

function shopGoods(call: Call) {
  const { id } = memberOf(call)
  if (!shops()[id]) return { redirect: true, msg: '请先完善店铺设置' }
  const kept = selections()[id] ?? noSelection
  const goods_ids = call.data.goods_ids || kept.goods_ids
  const ids = goods_ids.split(',')
  return { ...kept, goods_ids, ...pageOf(products.filter(product => ids.includes(String(product.id))), call.data, 20) }
}

function saveShopGoods(call: Call) {
  const { goods_ids = '', synchronizationvideo, open_select_goods, open_category } = call.data
  selections()[memberOf(call).id] = {
    goods_ids,
    synchronizationvideo: Number(synchronizationvideo),
    open_select_goods: Number(open_select_goods),
    open_category: Number(open_category),
  }
  return new Reply('保存成功')
}

/** What a member's team has ordered: each order earns a tenth. */
function ordersOf(member: Member) {
  return team(member).flatMap((buyer, at) => [0, 1, 2].map(turn => {
    const product = products[(at * 3 + turn) % products.length]!
    return {
      id: buyer.id * 10 + turn,
      buyer: buyer.nickname,
      status: ['1', '2', '4', '4'][(at + turn) % 4]!,
      time: dayjs().subtract(at * 4 + turn * 9 + 1, 'day').format('YYYY-MM-DD 16:08'),
      product,
      reward: Number(product.price) / 10,
    }
  })).sort((a, b) => b.time.localeCompare(a.time))
}

const partnerShops = ['岭南优品旗舰店', '云栖智能体验馆', '蓉城设计工作室', '江畔咖啡烘焙', '工匠建材'].map((name, at) =>
  ({ id: at + 1, name, logo: `sandbox://images/logo-partner-${at + 1}.png`, url: '/pages/alliance/KRalliance' }))

const sumOf = (orders: ReturnType<typeof ordersOf>) => orders.reduce((sum, { reward }) => sum + reward, 0).toFixed(2)

const amounts = (member: Member) => ({
  is_display: member.hidesAmounts ? 0 : 1,
  show: (value: string) => member.hidesAmounts ? '****' : value,
})

function income(call: Call) {
  const member = memberOf(call)
  const orders = ordersOf(member)
  const { is_display, show } = amounts(member)
  const lately = (days: number) => orders.filter(({ time }) => dayjs().diff(time, 'day') < days)
  return {
    is_display,
    income_total: { name: '累计收益', value: show(sumOf(orders)) },
    list: [
      { name: '近 7 日收益', value: show(sumOf(lately(7))) },
      { name: '近 30 日收益', value: show(sumOf(lately(30))) },
      { name: '待入账', value: show(sumOf(orders.filter(({ status }) => status === '2'))) },
      { name: '团队人数', value: `${team(member).length + team(member, 2).length} 人` },
    ],
    content: '好友通过您的分享下单，确认收货七日后，佣金自动计入消费券。退款订单不计算收益。',
  }
}

function incomeDetails(call: Call) {
  const member = memberOf(call)
  const { is_display, show } = amounts(member)
  // 2 awaiting review, 3 awaiting payment, 4 paid, 5 void
  const tabOf = (at: number) => [4, 3, 2, 4, 5][at % 5]
  const rows = ordersOf(member).map((order, at) => ({ ...order, tab: tabOf(at) }))
    .filter(({ tab }) => ['1', String(tab)].includes(call.data.tab ?? '1'))
    .map(({ buyer, product, time, reward }) => ({ name: `${buyer} 购买${product.name}`, time, value: show(`+${reward.toFixed(2)}`) }))
  return { is_display, income_total: show(sumOf(ordersOf(member))), ...pageOf(rows, call.data, 20) }
}

const orderList = (isCashback: boolean) => (call: Call) => {
  const member = memberOf(call)
  const { is_display, show } = amounts(member)
  const orders = ordersOf(member)
  const status = isCashback ? '4' : call.data.status
  const rows = orders.filter(order => !status || order.status === status).map(({ id, product, reward }) => ({
    id,
    shop_name: '岭南优品旗舰店',
    shop_logo: 'sandbox://images/logo-shop.png',
    items: [{
      images: product.images,
      title: product.name,
      total_price: product.price,
      ...isCashback && { cashback_amount: reward.toFixed(2) },
    }],
  }))
  return { is_display, income_total: show(sumOf(orders)), ...pageOf(rows, call.data, 20) }
}

export const distribution: Service['paths'] = {
  'Distribution/RegionData': regionData,
  'User/UserGradeRegionSave': claim,
  'Distribution/Partner': ({ data }) => {
    const { data: shown, page_total } = pageOf(grades.filter(({ price }) => price).map(gradeView), data)
    return {
      banner_list: {
        partner_banner: [{ images_url: 'sandbox://images/banner-partner.png' }, { images_url: 'sandbox://images/banner-invite.png' }],
        partner_join: [{ images_url: 'sandbox://images/banner-partner-join.png' }, { images_url: 'sandbox://images/banner-merchant.png' }],
      },
      grade_list: shown,
      page_total,
    }
  },
  'Distribution/PartnerShopList': ({ data }) => pageOf(partnerShops, data),
  'Distribution/UserGradeDetail': gradeDetail,
  'Distribution/CreateGradeOrder': orderGrade,
  'Distribution/UserUpgradePay': payGrade,
  'Distribution/GoodsList': showcase,
  'Distribution/CategoryProducts': categoryGoods,
  'Distribution/ShopSetting': call => shops()[memberOf(call).id] ?? { id: '', name: '', logo: '', banner: '', describe: '' },
  'Distribution/ShopSettingSave': saveShop,
  'Distribution/selectGoods': shopGoods,
  'Distribution/selectGoodsSave': saveShopGoods,
  'Distribution/income': income,
  'Distribution/IncomeDetails': incomeDetails,
  'Distribution/ShareOrders': orderList(false),
  'Distribution/CashbackRecord': orderList(true),
  'Distribution/IsDisplay'(call) {
    memberOf(call).hidesAmounts = call.data.is_display === '0'
    return new Reply('设置成功')
  },
}
