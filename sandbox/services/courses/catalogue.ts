/** Finding a course, keeping it in mind, studying it. */
import { listed, mark, type School } from '../../data/courses'
import type { Comment, Course, Mark } from '../../data/courses/samples'
import { memberById, memberOf, visitorOf } from '../../data/members'
import { nameOrPhone } from '../../data/record'
import { takeOut } from '../../data/rows'
import { type Call, pageOf, refuse, Reply, type Service } from '../../service'

/**
 * Serves the course lists, a course's page, its sections and comments, and records what a member
 * does with them. Visits, favourites and studied courses are kept as marks of member and course,
 * which one shared function turns back into lists. Getting the sections and reporting progress
 * both pass through studiedBy, which refuses whoever doesn't own the course. Reporting progress
 * also completes a paid order, and this is what lets the member evaluate the course.
 */
function shownComment({ member, content, time, isAnonymous }: Comment) {
  // An anonymous writer isn't looked up at all, so the avatar, name and city all fall back
  // together and none of them can give the member away.
  const writer = isAnonymous ? undefined : memberById(member)
  return {
    content,
    add_time_date: time.slice(0, 10),
    user: {
      avatar: writer?.avatar ?? 'sandbox://images/avatar.png',
      user_name_view: writer ? nameOrPhone(writer) : '匿名',
      city: writer?.city ?? '',
    },
  }
}

/** In Base64 the sandbox can't find its own addresses any more, so they are written out first. */
const encodedAddress = (url: string, { headers }: Call) =>
  Buffer.from(url.replace('sandbox://', `http://${headers.host}/services/`)).toString('base64')

export function catalogue({ kept, tree, categories, courseById, classroomById, owns }: School): Service['paths'] {
  // Makes a handler for one list of marks. A mark whose course has since been deleted is left out
  // rather than shown empty. The mark's own times are written after the course's fields and win
  // over them.
  const marked = (list: Mark[]) => (call: Call) => {
    const { id } = memberOf(call)
    const rows = list.filter(({ member }) => member === id).flatMap(({ course, add_time, upd_time }) => {
      const found = kept.courses.find(({ id }) => id === course)
      return found ? [{ ...listed(found), goods_id: course, add_time, upd_time }] : []
    })
    return pageOf(rows, call.data)
  }
  const commentsOn = (course: number) => kept.comments.filter(comment => comment.course === course)
  // Gives the stored row itself, not a yes or no, because goods/favor passes it on to takeOut.
  const collected = (member: number | undefined, course: number) =>
    kept.collected.find(held => held.member === member && held.course === course)

  // Returns the member and the course together, so a handler that uses them can't skip the check
  // of ownership.
  function studiedBy(call: Call) {
    const member = memberOf(call).id
    const course = courseById(call.data.goods_id)
    return owns(member, course) ? { member, course } : refuse('请先购买课程')
  }

  return {
    'goods/category': ({ data }) =>
      ({ category: Number(data.pid) ? categories.find(({ id }) => id === Number(data.pid))?.items ?? [] : tree }),

    'shop/goods/list'({ data }) {
      // A category matches by the leading digits of its id: 12 takes in 12 and 1203. No category
      // or 0, and no type or a negative one, leave that filter open. The type is the one of the
      // course's classroom, not of the course.
      const found = kept.courses.filter(({ title, category, classroom }) => title.includes(data.keywords ?? '')
        && (!Number(data.category_id) || String(category).startsWith(data.category_id!))
        && (Number(data.type ?? -1) < 0 || classroomById(classroom).auth_type === Number(data.type)))
      // "access" puts the most visited first, "add" the highest id; anything else keeps the stored
      // order. The filter has made a new array, so sorting it leaves kept.courses as it was.
      const rank = { access: ({ visits }: Course) => visits, add: ({ id }: Course) => id }[data.order_by ?? '']
      if (rank) found.sort((one, other) => rank(other) - rank(one))
      return { ...pageOf(found.map(listed), data), study: found.reduce((sum, { visits }) => sum + visits, 0) }
    },

    'goods/detail'(call) {
      const course = courseById(call.data.goods_id)
      const member = visitorOf(call)?.id
      const isOwned = member !== undefined && owns(member, course)
      // Every opening counts, a guest's and a repeated one too. It is counted before the answer is
      // put together.
      course.visits++
      if (member) mark(kept.visited, member, course.id)
      // Nothing is bought of a free course: opening it puts it among the member's.
      if (isOwned) mark(kept.studied, member, course.id)
      const { logo, name, describe } = classroomById(course.classroom)
      // Ratings of 5 and 4 give "4.5". Without ratings the division 0 / 0 is NaN, which the || 0
      // below turns into "0.0".
      const ratings = commentsOn(course.id).map(({ rating }) => rating)
      return {
        goods: {
          ...listed(course),
          content_web: course.content_web,
          start_time: course.start_time,
          end_time: course.end_time,
          play_count: course.sections.reduce((sum, { study_count }) => sum + study_count, 0),
          comments_score: { avg: (ratings.reduce((sum, rating) => sum + rating, 0) / ratings.length || 0).toFixed(1) },
          user_is_favor: Number(!!collected(member, course.id)),
          is_buy: Number(isOwned),
          shop: { logo, name, describe },
          lecturer: kept.lecturers.filter(({ id }) => course.lecturers.includes(id)),
          course: kept.courses.filter(({ id }) => course.after.includes(id)).map(listed),
        },
      }
    },

    'goods/favor'(call) {
      const member = memberOf(call).id
      const { id } = courseById(call.data.id)
      // One path both adds and removes: if takeOut had a row to remove, the answer is the
      // cancellation, otherwise the course is marked.
      if (takeOut(kept.collected, collected(member, id))) return new Reply('取消成功')
      mark(kept.collected, member, id)
      return new Reply('收藏成功')
    },
    'usergoodsfavor/index': marked(kept.collected),
    'usergoodsbrowse/index': marked(kept.visited),
    'usergoodsstudy/index': marked(kept.studied),

    'shop/goodssection/list': call => studiedBy(call).course.sections
      .map(section => ({ ...section, url: encodedAddress(section.url, call) })),

    'goods/study'(call) {
      const { member, course } = studiedBy(call)
      const section = course.sections.find(({ id }) => id === Number(call.data.section_id)) ?? refuse('小节不存在')
      const key = `${member} ${section.id}`
      // This has to run before the next line creates the key, or no play would ever be counted. A
      // member counts once for a section, however often progress is reported.
      if (!(key in kept.progress)) section.study_count++
      // Progress never goes back: after 40, a report of 25 leaves 40. A duration that isn't a
      // number counts as 0.
      kept.progress[key] = Math.max(kept.progress[key] ?? 0, Number(call.data.duration) || 0)
      mark(kept.studied, member, course.id)
      // Studying moves a paid order (2) to completed (4), the status that order/commentssave asks
      // for. A course owned without such an order simply skips this.
      const order = kept.orders.find(order =>
        order.member === member && order.item.goods_id === course.id && order.status === 2)
      if (order) order.status = 4
    },

    'goods/comments': ({ data }) => pageOf(commentsOn(courseById(data.goods_id).id).map(shownComment), data),

    'shop/news/list'({ data }) {
      const course = courseById(data.goods_id)
      // The filter's new array is what gets sorted, lowest sort first; kept.notices keeps its
      // order.
      const notices = kept.notices.filter(({ classroom }) => classroom === course.classroom)
      return pageOf(notices.sort((one, other) => one.sort - other.sort), data, 50)
    },
  }
}
