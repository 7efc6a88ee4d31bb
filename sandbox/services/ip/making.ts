/** What a member fills in, and the order that publishes it. */
import { inOrder } from '../../data/alliance'
import { belongingsOf, goodsOf, kept, nextId, ownPage, pageAsked, routeOf, shownSlides } from '../../data/ip'
import { sectionNames, type Slide } from '../../data/ip/page'
import { templateOf, templates } from '../../data/ip/templates'
import { memberOf } from '../../data/members'
import { type Call, need, pageOf, refuse, Reply, type Service } from '../../service'
import { orderLines } from '../payment'
import { goodsIn, listIn, rowIn } from '../union/records'

/**
 * Stores what members enter for their page, slides and goods, and runs the order that puts the
 * page on show. Saving changes the member's own records directly, whether or not the page is
 * published. Publishing takes two calls: buy/add checks the page and records an unpaid order, and
 * order/pay settles that order and sets isPublished. Both halves meet in kept().orders, where an
 * order names its page and not its member.
 */
const own = (call: Call) => belongingsOf(memberOf(call).id)

/** An address that only the phone can open has not been uploaded. */
function uploaded(text = '') {
  // The pattern finds blob: at the start of a plain address or right after a double quote, as in
  // the picture attributes of rich text. The words "a blob: address" in running text pass.
  return /(^|")blob:/.test(text) ? refuse('图片尚未上传') : text
}

const sections: Service['paths'] = {
  'shop/index/info'(call) {
    const page = ownPage(call)
    const { id, template_type } = page
    // This goods_id is the template's id, the same number that buy/add looks up among the
    // templates.
    const price = [{ goods_id: templateOf(template_type)!.id }]
    const lists = { slider: shownSlides(page), goods: goodsOf(page.owner), price }
    return { ...page.sections, ...lists, id, template_type, is_favor: 0, preview_url: routeOf(page) }
  },
  'shop/index/save'(call) {
    // Section names absent from the call are left out, so a partial save keeps the other sections.
    // The uploads are checked here, before anything is assigned, so one refused picture leaves the
    // whole page as it was.
    const sent = sectionNames.filter(name => name in call.data).map(name => [name, uploaded(call.data[name])])
    Object.assign(ownPage(call).sections, Object.fromEntries(sent))
    return new Reply('保存成功')
  },
  /** A page's slides for its visitors, or the member's own rows to edit. */
  'shop/slider/list': call => call.data.shop_id
    ? { brand: shownSlides(pageAsked(call, call.data.shop_id)) }
    : own(call).slides.map(slide => ({ ...slide, type: Number(slide.type) || '' })),
  'shop/slider/batch'(call) {
    const belongings = own(call)
    // The new list replaces the old one once it is complete, so the lookup inside still searches
    // the old slides. A slide missing from the rows is dropped. With slide 7 stored, a row with id
    // 7 keeps that id and its title, while a row with an unknown id gets a new id and an empty
    // title.
    belongings.slides = listIn<Partial<Slide>>(need(call.data, { rows: '品牌宣传内容不能为空' }).rows).map(row => {
      const known = belongings.slides.find(({ id }) => id === Number(row.id))
      const file = { type: String(row.type ?? ''), cover: uploaded(row.cover), images_url: uploaded(row.images_url) }
      return { id: known?.id ?? nextId(), title: known?.title ?? '', ...file, is_top: !!row.is_top }
    })
    return new Reply('保存成功')
  },
}

const goods: Service['paths'] = {
  'shop/goods/list'(call) {
    // A missing id becomes NaN and, like 0, turns the filter off.
    const wanted = Number(call.data.id)
    return pageOf(inOrder(goodsOf(memberOf(call).id)).filter(({ id }) => !wanted || id === wanted), call.data, 1000)
  },
  'shop/goods/save'(call) {
    const rows = own(call).goods
    const fields = goodsIn(call)
    // Called for its refusal alone, before any row is changed.
    uploaded(fields.images_url)
    // An id of 0 or none adds a row with default values; another id must belong to one of the
    // member's own rows.
    if (Number(call.data.id)) Object.assign(rowIn(rows, call.data.id), fields)
    else rows.push({ id: nextId(), ...fields, original_price: '0.00', shop_category_id: 0, hasKinds: false, is_enable: 1 })
    return new Reply('保存成功')
  },
  'shop/goods/statusupdate'(call) {
    const row = rowIn(own(call).goods, call.data.id)
    if (call.data.field !== 'is_enable') refuse('字段有误')
    // The row stays in the list in both cases; the reply that speaks of deletion just means
    // is_enable became 0.
    row.is_enable = Number(call.data.state) ? 1 : 0
    return new Reply(row.is_enable ? '上架成功' : '删除成功')
  },
}

const orders: Service['paths'] = {
  'buy/add'(call) {
    // Without an order line this is NaN, which equals no template id and ends in the refusal
    // below.
    const wanted = Number(orderLines(call)[0]?.goods_id)
    const page = ownPage(call, (templates.find(({ id }) => id === wanted) ?? refuse('商品不存在')).template_type)
    if (page.isPublished) refuse('您的IP已发布，修改会立即生效，无需再次提交')
    need(page.sections, { name: '页面头部名称未填', contacts_tel: '联系电话未填' })
    const id = nextId()
    kept().orders.push({ id, page: page.id, isPaid: false })
    return { order_ids: [id] }
  },
  /** Method 2 is settled by the service itself. */
  'order/pay'(call) {
    const owner = memberOf(call).id
    const order = kept().orders.find(({ id }) => id === Number(call.data.ids))
    // The order holds no member, so ownership is proved through its page. Somebody else's order
    // gets the same answer as one that does not exist.
    const page = kept().pages.find(page => page.id === order?.page && page.owner === owner)
    if (!order || !page) refuse('订单不存在')
    if (order.isPaid) refuse('订单已支付')
    if (call.data.payment_id !== '2') refuse('请选择支付方式')
    // Payment and publication change together in one assignment, so a paid order goes with a
    // published page.
    order.isPaid = page.isPublished = true
    return new Reply('支付成功，您的IP已发布')
  },
}

export const making = { ...sections, ...goods, ...orders }
