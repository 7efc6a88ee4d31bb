/** The legacy backend's advert slots. An advert is its member's orders for one slot, and what she fills it with. */
import dayjs from 'dayjs'
import { forLegacyMember, legacyMemberOf } from '../data/legacy-accounts'
import { handInVoucher, ordersOf, paidUntil, placeOrder } from '../data/legacy/orders'
import { type Call, refuse } from '../service'
import { state } from '../state'
import { legacyService, listOf } from './legacy'

/**
 * Sells advert slots by the month, quarter or year and keeps what the buyer shows in them. confirm
 * places the order and creates an empty advert if the member has none for that slot; the cashier
 * takes the voucher, and shop.advnew.set fills the advert through save. Payment is not stored on
 * the advert: statusOf works it out from the orders of the same member and slot, then adds the
 * state of the review.
 */
interface Content {
  bannber: { images: { url: string }[], count: number }
  bannberVideo: { video: string, count: number }
  bannberContent: { images: { url: string }[], count: number }
}

/**
 * A member has at most one advert per slot, however many orders are placed for it; memberId and
 * slot together are the key to those orders.
 */
interface Advert {
  id: number
  memberId: number
  slot: string
  title: string
  content: Content
  /** Nothing until it has been filled. */
  review?: '审核中' | '投放中' | '审核未通过'
  reason?: string
}

/**
 * The keys are the adid of a purchase. A price of 0.00 means that the package is not for sale,
 * because confirm refuses it.
 */
const slots: Record<string, { name: string, month_price: string, jidu_price: string, year_price: string }> = {
  12: { name: '首页轮播广告位', month_price: '300.00', jidu_price: '800.00', year_price: '2800.00' },
  13: { name: '品牌页广告位', month_price: '0.00', jidu_price: '500.00', year_price: '1600.00' },
}
/**
 * These keys must match the beginnings of the price fields above, since confirm uses one type for
 * both.
 */
const months: Record<string, number> = { month: 1, jidu: 3, year: 12 }
const info = { bannber: { tp_max: 3 }, bannberVideo: { tp_max: 1 }, bannberContent: { tp_max: 6 } }

const terms = {
  detail: '<p>您的广告与其他商友的广告轮流展示，点击后进入广告详情页。</p><p>付款核实后即可上传内容，审核通过后开始投放。</p>',
  protocol_title: '广告位购买协议',
  protocol_content: '<p>一、广告内容须真实、合法，不得侵犯他人权益。</p><p>二、有效期自付款核实之日起计算，续费顺延。</p>'
    + '<p>三、内容未通过审核的，可按修改建议调整后重新提交。</p>',
}

const pictures = (...names: string[]) => ({ images: names.map(name => ({ url: `sandbox://images/${name}.png` })), count: names.length })
const contentOf = (slides = pictures(), details = pictures(), video = ''): Content =>
  ({ bannber: slides, bannberVideo: { video, count: video ? 1 : 0 }, bannberContent: details })

function samples(): Advert[] {
  // The sample adverts need paid orders behind them to show a running term, so a three-month order
  // with a voucher from nine days ago is placed for each slot.
  for (const slot in slots) {
    handInVoucher(placeOrder(10001, 'advnew', slot, slots[slot]!.jidu_price, 3), 'sandbox://images/voucher.png', +dayjs().subtract(9, 'day'))
  }
  return [
    { id: 1, memberId: 10001, slot: '12', title: '春茶上市，产地直发', review: '投放中', content: contentOf(pictures('goods-tea-1', 'goods-tea-2'), pictures('goods-tea-3')) },
    {
      id: 2,
      memberId: 10001,
      slot: '13',
      title: '三分钟看懂我们的茶园',
      review: '审核未通过',
      reason: '轮播图不够清晰，请更换后重新提交',
      content: contentOf(pictures('goods-gift-1'), pictures(), 'sandbox://videos/advert-tea.mp4'),
    },
  ]
}

const adverts = () => state('legacy-adverts', samples)
/**
 * The own-property test keeps inherited names such as constructor from passing as a slot.
 */
const slotOf = ({ data }: Call) => Object.hasOwn(slots, data.adid ?? '') ? slots[data.adid!]! : refuse('广告位不存在')
const ordersFor = ({ memberId, slot }: Advert) => ordersOf(memberId, 'advnew', slot)

function statusOf(advert: Advert) {
  // No paid term means that payment is either being checked, if some order has a voucher, or still
  // due. With a term, the comparison goes by day, so the last day still counts as running. Expiry
  // comes before the review, so an approved advert also reads as expired.
  const until = paidUntil(ordersFor(advert))
  if (!until) return ordersFor(advert).some(({ voucher }) => voucher) ? '付款核实中' : '待付款'
  return dayjs().isAfter(until, 'day') ? '已到期' : advert.review ?? '待设置'
}

function confirm(call: Call) {
  const memberId = legacyMemberOf(call).id
  const { adid, type = '' } = call.data
  // The type picks the price field: jidu on slot 12 gives 800. For month on slot 13 the price is 0
  // and for an unknown type it is NaN, and both lead to the refusal.
  const price = Number((slotOf(call) as Record<string, string>)[`${type}_price`]) || refuse('该套餐不可购买')
  const slot = String(adid)
  // A renewal finds the advert already there and keeps its content. The new id follows from the
  // length, which holds as long as adverts are not removed.
  if (!adverts().some(advert => advert.memberId === memberId && advert.slot === slot)) {
    adverts().push({ id: adverts().length + 1, memberId, slot, title: '', content: contentOf() })
  }
  // The type has passed the price check, so it has an entry in months.
  return { orderid: placeOrder(memberId, 'advnew', slot, price, months[type]!).id }
}

function save(advert: Advert, { data }: Call) {
  const content = data.f_data as unknown as Content
  const files = [...content.bannber.images, ...content.bannberContent.images].map(({ url }) => url)
  // Empty addresses pass, others must be http or https. The check comes before the assignment, so
  // a refused save keeps the former content.
  if ([...files, content.bannberVideo.video].some(url => url && !/^https?:/.test(url))) refuse('文件地址无效')
  // Saving sends the advert back to review and clears the reason for an earlier rejection, even if
  // it was already running.
  Object.assign(advert, { title: data.adv_title ?? '', content, review: '审核中', reason: '' })
  return {}
}

export default legacyService({
  'shop.advnew.buy': call => ({
    advitem: slotOf(call),
    advs: [{ imgurl: 'sandbox://images/banner-alliance.png' }, { imgurl: '', img: 'sandbox://images/banner-mall.png' }],
    set: terms,
  }),
  'shop.advnew.confirm': confirm,
  'shop.advnew.get_list': forLegacyMember(({ id }, { data }) => {
    return listOf(adverts().filter(({ memberId }) => memberId === id).map(advert => ({
      adv_id: advert.id,
      title: advert.title || slots[advert.slot]!.name,
      endtime: paidUntil(ordersFor(advert)) || '未生效',
      statusstr: statusOf(advert),
    })), data)
  }),
  /** Reads the form, or saves the one that comes with the call. */
  'shop.advnew.set': forLegacyMember((member, call) => {
    // Here adid is the advert's own id, not the slot key it is in confirm. Another member's advert
    // is answered as missing.
    const advert = adverts().find(({ id, memberId }) => id === Number(call.data.adid) && memberId === member.id) ?? refuse('广告不存在')
    if (call.data.f_data) return save(advert, call)
    return { adv_title: advert.title, statement: statusOf(advert), reason: advert.reason ?? '', info, diyform: { fields: [], f_data: advert.content } }
  }),
})
