/** Partner grades with their regions: how they are shown and bought. */
import { type Grade, grades, gradeView } from '../../data/grades'
import { categories, inCategory, shopAddress } from '../../data/head-shop'
import { allMembers, book, held, type Member, memberById, memberOf, visitorOf } from '../../data/members'
import { levelOf, within } from '../../data/regions'
import { type Call, need, pageOf, refuse, Reply, type Service } from '../../service'
import { state } from '../../state'
import { payable, paymentMethods } from '../payment'

/**
 * Members without a region hold 0, which would therefore read as taken. Callers leave 0 out before
 * they ask.
 */
const taken = (id: number) => allMembers().some(({ region }) => region === id)

/** A grade holds a region of its own kind, and no two members the same one. */
function checkRegion(id: number, { agentType }: Grade) {
  if (levelOf(id) !== agentType) refuse('所选区域与等级不符')
  if (taken(id)) refuse('该区域已被占领了，请选择其他区域')
}

function regionData(call: Call) {
  visitorOf(call)
  // Taken regions stay in the list and are only marked, so the caller can show them as
  // unavailable.
  return within(Number(call.data.pid)).map(({ id, name }) => ({ id, name, disable: taken(id) }))
}

/**
 * For a member whose grade was bought without a region. The choice is made once: a region already
 * held is not exchanged here.
 */
function claim(call: Call) {
  const member = memberOf(call)
  const id = Number(need(call.data, { region_id: '请选择区域' }).region_id)
  const grade = grades.find(grade => grade.id === member.grade)
  if (!grade?.agentType) refuse('您的等级无需选择区域')
  if (member.region) refuse('您已选择过区域')
  // Stops 0 and text that is no number, both of which pass the check for a missing field.
  if (!id) refuse('请选择区域')
  checkRegion(id, grade)
  member.region = id
  return new Reply('区域选择成功')
}

/**
 * A missing id becomes NaN, which equals no grade, and is refused like an unknown one.
 */
const gradeOfId = (id?: string) => grades.find(grade => grade.id === Number(id)) ?? refuse('等级不存在')

/**
 * The balance is added for grades on top of the provider's methods. Payment looks up the id here,
 * and the literal types let the balance be told from the rest.
 */
const payments = [
  ...paymentMethods,
  { id: 3, name: '消费券余额', payment: 'Balance', logo: 'sandbox://images/icon-voucher.png' },
] as const

const cardPictures = {
  bg3: 'sandbox://images/background-card.png',
  bg4: 'sandbox://images/background-card-text.png',
  btn4: 'sandbox://images/button-buy.png',
}

/**
 * The lengths on offer. The price list is made from them and an order for another length is
 * refused, so both change together.
 */
const years = [1, 2, 3]

function gradeDetail(call: Call) {
  const grade = gradeOfId(call.data.id)
  // Signing in is not required: a visitor sees the grade and its prices, without the line on their
  // own balance.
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
    price_data: years.map(number => ({ name: `${number} 年`, number, price: (grade.price * number).toFixed(2) })),
    banner: [{ images_url: `sandbox://images/banner-partner-${grade.id}.png` }],
    images: { bg1, btn1, btn1_text, btn2, btn3: 'sandbox://images/heading-goods.png', ...cardPictures },
    user: member && { title: '我的消费券：', vip_balance: held(member, 'balance').toFixed(2) },
  }
}

/**
 * Region 0 means none was chosen, and number is the count of years. No price is kept: it is worked
 * out from the grade when payment starts.
 */
interface GradeOrder { id: number, member: number, grade: number, region: number, number: number, isPaid?: boolean }
const gradeOrders = () => state<GradeOrder[]>('grade-orders', () => [])

/** Asked anew at each step: another may have taken the region since the order was made. */
function checkPurchase(member: Member, grade: Grade, region: number) {
  // Grades are ranked by price. No grade counts as 0, so only a dearer grade than the present one
  // can be bought, and a free one never.
  if (grade.price <= (grades.find(({ id }) => id === member.grade)?.price ?? 0)) refuse('您已拥有该等级的全部权益')
  if (region) checkRegion(region, grade)
}

function orderGrade(call: Call) {
  const member = memberOf(call)
  const { data } = call
  const grade = gradeOfId(data.id)
  // A region that is missing or no number becomes 0, an order without region. A bad number of
  // years stays NaN and fails the next check.
  const [region, number] = [Number(data.region_id) || 0, Number(data.number)]
  if (!years.includes(number)) refuse('请选择时长')
  checkPurchase(member, grade, region)
  // Numbers follow the length of the list: the first order gets 9001, the third 9003. They stay
  // unique as long as orders are never removed.
  const id = 9001 + gradeOrders().length
  gradeOrders().push({ id, member: member.id, grade: grade.id, region, number })
  return { params: { id } }
}

/**
 * Finds an order that may still be paid, or refuses. It does not ask who is calling, since the
 * provider's confirmation comes without a member; the caller is compared in payGrade.
 */
function openOrder(id?: string) {
  const order = gradeOrders().find(order => order.id === Number(id)) ?? refuse('订单不存在')
  if (order.isPaid) refuse('订单已支付')
  const member = memberById(order.member) ?? refuse('会员不存在')
  const grade = gradeOfId(String(order.grade))
  checkPurchase(member, grade, order.region)
  return { order, member, grade }
}

/** A grade bought without its region asks for one in the member centre. */
function settle({ order, member }: ReturnType<typeof openOrder>) {
  // From here on openOrder refuses this order, which is what keeps a second payment from settling
  // it again.
  order.isPaid = true
  member.grade = order.grade
  // The region follows the order even when it is 0. That frees a region held with the former grade
  // and lets the member claim one that fits the new grade.
  member.region = order.region
}

/**
 * The order is opened afresh when the provider confirms, not when payment starts. An order settled
 * from the balance or a region lost meanwhile is thus refused at that moment.
 */
const payFor = payable('grade', id => settle(openOrder(id)))

/** The balance settles an order at once; otherwise the provider tells when it has been paid. */
function payGrade(call: Call) {
  const caller = memberOf(call)
  const open = openOrder(call.data.id)
  const { order, member, grade } = open
  // Another member's order is answered in the same words as one that does not exist.
  if (member !== caller) refuse('订单不存在')
  // With a grade at 1980, two years come to 3960.
  const amount = grade.price * order.number
  const { payment } = payments.find(({ id }) => id === Number(call.data.payment_id)) ?? refuse('请选择支付方式')
  if (payment === 'Balance') {
    // Booked before settling: should the booking throw, the order stays unpaid and the grade
    // unchanged.
    book(member, 'balance', -amount, `购买${grade.name}`)
    settle(open)
    return { is_success: 1, data: {} }
  }
  const isWebForm = payment === 'Alipay' && call.data.application_client_type === 'devtools'
  // The order stays open, and is_success 0 tells the caller that the provider has yet to be paid.
  return { is_success: 0, data: payFor(isWebForm ? 'WebForm' : payment, { order: order.id, title: grade.name, amount }) }
}

const adverts = [
  { adv_type: 1, adv_url: 'sandbox://images/banner-mall.png' },
  { adv_type: 2, adv_cover: 'sandbox://images/cover-partner.png', adv_target_type: 1, adv_target: '/pages/partnership/index?id=2' },
]

/** Every fifth place holds an advert where the caller takes them. */
function showcase({ data }: Call) {
  // An advert goes in before the products at index 4, 9, 14 and so on, taking the two adverts in
  // turn: (4 - 4) / 5 % 2 is 0, (9 - 4) / 5 % 2 is 1. The position alternates between 1 and 2 by
  // the product's own index, so adverts do not shift it.
  const rows = inCategory(Number(data.category_id)).flatMap((product, at) => [
    ...data.adv === '1' && at % 5 === 4 ? [{ adv: [adverts[(at - 4) / 5 % 2]] }] : [],
    { ...product, ...cardPictures, position: at % 2 + 1, goods_url: `${shopAddress}index.html?goods=${product.id}` },
  ])
  // Pages are cut after the adverts are in, so an advert takes up a row of its page.
  return { category: categories.map(({ id, name }) => ({ id, name })), ...pageOf(rows, data, 20) }
}

const partnerShops = ['岭南优品旗舰店', '云栖智能体验馆', '蓉城设计工作室', '江畔咖啡烘焙', '工匠建材'].map((name, at) =>
  ({ id: at + 1, name, logo: `sandbox://images/logo-partner-${at + 1}.png`, url: '/pages/alliance/KRalliance' }))

export const distribution: Service['paths'] = {
  'Distribution/RegionData': regionData,
  'User/UserGradeRegionSave': claim,
  'Distribution/Partner': ({ data }) => {
    // Grades without a price are not for sale and are left out before paging.
    const { data: shown, page_total } = pageOf(grades.filter(({ price }) => price).map(gradeView), data)
    return {
      banner_list: {
        partner_banner: [{ images_url: 'sandbox://images/banner-partner.png' }, { images_url: 'sandbox://images/banner-invite.png' }],
        partner_join: [{ images_url: 'sandbox://images/invitation-partner.png' }, { images_url: 'sandbox://images/invitation-merchant.png' }],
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
}
