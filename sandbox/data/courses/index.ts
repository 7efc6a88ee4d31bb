/** A course service's records, and the ways to them. */
import { type Call, refuse } from '../../service'
import { state } from '../../state'
import { memberOf, now } from '../members'
import { categoriesOf, type Classroom, type Course, type Mark, sampleRecords } from './samples'
import type { Subject } from './subjects'

/** 1 under review, 2 approved. */
export const statusOf = ({ approvedAt }: Classroom) => Date.now() < approvedAt ? 1 : 2

/** Moves a course to the top of one of a member's lists, or puts it there. */
export function mark(list: Mark[], member: number, course: number) {
  const at = list.findIndex(held => held.member === member && held.course === course)
  const [former] = at < 0 ? [] : list.splice(at, 1)
  list.unshift({ member, course, add_time: former?.add_time ?? now(), upd_time: former ? now() : '0' })
}

export const listed = ({ id, title, images, price, simple_desc, sections }: Course) =>
  ({ id, title, images, price, simple_desc, section: sections.length })

export function schoolOf(subject: Subject) {
  const kept = state(`courses-${subject.word}`, () => sampleRecords(subject))
  const tree = categoriesOf(subject)
  const applicationOf = (call: Call) => {
    const { id } = memberOf(call)
    return kept.classrooms.find(({ owner }) => owner === id)
  }
  return {
    subject,
    kept,
    tree,
    categories: tree.flatMap(first => [first, ...first.items.flatMap(second => [second, ...second.items])]),
    nextId: () => ++kept.lastId,
    courseById: (id: unknown) => kept.courses.find(course => course.id === Number(id)) ?? refuse('课程不存在或已下架'),
    classroomById: (id: number) => kept.classrooms.find(classroom => classroom.id === id)!,
    applicationOf,
    /** The approved classroom of the member who calls. */
    classroomOf(call: Call) {
      const classroom = applicationOf(call) ?? refuse('请先申请入驻')
      return statusOf(classroom) === 2 ? classroom : refuse('课堂正在审核中')
    },
    /** A free course is everybody's. */
    owns: (member: number, { id, price }: Course) => !Number(price) || kept.orders.some(order =>
      order.member === member && order.item.goods_id === id && [2, 4].includes(order.status)),
  }
}

export type School = ReturnType<typeof schoolOf>
