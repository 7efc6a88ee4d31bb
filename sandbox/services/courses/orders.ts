/** Buying a course and evaluating it. */
import { mark, type School } from '../../data/courses'
import type { Order } from '../../data/courses/samples'
import { forMember, memberOf, now } from '../../data/members'
import { type Call, pageOf, refuse, Reply, type Service } from '../../service'
import { orderLines, payable, paymentMethods } from '../payment'

/** Both are paid in Alipay. */
const methods = [paymentMethods[1], { id: 3, name: '花呗分期', logo: 'sandbox://images/icon-calendar-days.png' }]
/**
 * Gives the method's id, not the method, and refuses one that isn't offered here.
 */
const methodOf = ({ data }: Call) => methods.find(({ id }) => id === Number(data.payment_id))?.id ?? refuse('支付方式有误')
const statusNames: Record<number, string> = { 1: '未支付', 2: '已支付', 4: '已完成', 5: '已取消' }

/**
 * The evaluation form sends its values as lists in JSON text, of which the first entry counts. An
 * absent list gives undefined.
 */
const firstOf = (list = '[]'): unknown => JSON.parse(list)[0]

export function orders({ subject, kept, nextId, courseById, classroomById, owns }: School): Service['paths'] {
  // Another member's order is refused just like a missing one. The second parameter is for
  // order/pay, which sends the id as "ids".
  function orderOf(call: Call, id = call.data.id) {
    const member = memberOf(call).id
    return kept.orders.find(order => order.id === Number(id) && order.member === member) ?? refuse('订单不存在')
  }

  function shown({ id, order_no, status, payment_id, add_time, classroom, item }: Order) {
    const comments = kept.comments.filter(({ order }) => order === id)
      .map(({ content, time }) => ({ content, add_time_time: time }))
    // user_is_comments is 1 or 0 rather than a boolean, because order/index compares it with a
    // number from the query.
    const state = { status, status_name: statusNames[status], user_is_comments: Number(comments.length > 0) }
    return { id, order_no, payment_id, add_time, ...state, shop_info: { name: classroom }, items: [item], comments }
  }

  // Ownership is checked besides the status, because a member can have two unpaid orders for one
  // course, and paying the first makes the second pointless.
  function checkUnpaid({ status, member, item }: Order) {
    if (status !== 1) refuse('订单状态不可支付')
    if (owns(member, courseById(item.goods_id))) refuse('您已拥有该课程')
  }

  // The name holds the subject's word, which keeps the payments of the subjects apart.
  const payFor = payable(`course-${subject.word}`, id => {
    const order = kept.orders.find(order => order.id === Number(id))!
    // order/pay has checked this already, but the order may have changed since the payment was
    // begun.
    checkUnpaid(order)
    order.status = 2
    mark(kept.studied, order.member, order.item.goods_id)
  })

  return {
    'buy/paymentList': call => (memberOf(call), methods),

    'buy/add'(call) {
      const member = memberOf(call).id
      const course = courseById(orderLines(call)[0]?.goods_id)
      // Refused before anything is stored, so a course that the member owns leaves no order
      // behind.
      if (owns(member, course)) refuse('您已拥有该课程')
      // The order takes its own copy of the title, picture and price, so a later change to the
      // course doesn't alter what was ordered.
      const { id: goods_id, title, images, price } = course
      const [payment_id, id, add_time] = [methodOf(call), nextId(), now()]
      // Put in front, so order/index shows the newest first. The order number is the digits of the
      // time followed by the id, which tells apart two orders made at the same moment.
      kept.orders.unshift({
        id,
        member,
        order_no: `${add_time.replace(/\D/g, '')}${id}`,
        status: 1,
        payment_id,
        memo: call.data.memo ?? '',
        classroom: classroomById(course.classroom).name,
        item: { goods_id, title, images, price },
        add_time,
      })
      return { order_status: 1, order_ids: [id] }
    },

    'order/detail': call => ({ data: shown(orderOf(call)) }),

    'order/pay'(call) {
      const order = orderOf(call, call.data.ids)
      // Checked before the method is replaced, so an order already paid keeps the method it was
      // paid with.
      checkUnpaid(order)
      order.payment_id = methodOf(call)
      return { data: payFor('Alipay', { order: order.id, title: order.item.title, amount: Number(order.item.price) }) }
    },

    'order/index': forMember(({ id }, { data }) => {
      // An absent or negative value asks for everything; 0 is a real choice, as in is_comments for
      // the orders not yet evaluated.
      const fits = (asked: string | undefined, value: number) => Number(asked ?? -1) < 0 || Number(asked) === value
      return pageOf(kept.orders.filter(({ member }) => member === id).map(shown).filter(order =>
        fits(data.status, order.status) && fits(data.is_comments, order.user_is_comments)), data)
    }),

    'order/commentssave'(call) {
      const { id, member, status, item } = orderOf(call)
      const { goods_id, content, rating, is_anonymous } = call.data
      // Status 4 comes from goods/study, so paying alone isn't enough. The next check allows one
      // comment for each order.
      if (status !== 4) refuse('学习课程后才能评价')
      if (kept.comments.some(({ order }) => order === id)) refuse('该订单已评价')
      // The course named in the form must be the one ordered; the comment is then filed under the
      // order's own course id.
      if (Number(firstOf(goods_id)) !== item.goods_id) refuse('课程信息有误')
      kept.comments.unshift({
        order: id,
        course: item.goods_id,
        member,
        content: String(firstOf(content) || refuse('请填写评论内容')),
        rating: Number(firstOf(rating)) || 0,
        isAnonymous: is_anonymous === '1',
        time: now(),
      })
      return new Reply('评价成功')
    },
  }
}
