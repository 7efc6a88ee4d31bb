/*
 * Covers the faults of a course form, the course read out of order lines, and the progress that a
 * lesson tells. The form tests go through `firstFault`, which changes one whole course and gives
 * the first complaint.
 */
import { expect, test } from 'vitest'
import { goodsData } from '@/api/payment'
import { courseIn } from './buying/order-lines'
import { blankCourse, courseFaults, editedSection } from './classroom/course-draft'
import { useLesson } from './studying/lesson'

/**
 * The title is a single space on purpose: it counts as filled in, because just an empty one is a
 * fault.
 */
const firstFault = (change: object) => courseFaults({
  ...blankCourse(),
  images: 'a.png',
  title: ' ',
  price: '12',
  simple_desc: '简介',
  category_id: 3,
  start_time: '2024-05-06',
  end_time: '2024-05-06',
  lecturer: [{ id: 1, name: '林' }],
  section: [editedSection({ title: '一', url: 'a.mp4' })],
  ...change,
}).find(([isFault]) => isFault)?.[1]

test.each(['12', '12.50', '0.01', 99])('%s is a price', price => expect(firstFault({ price })).toBeUndefined())

// The description is emptied as well, so this also pins that the price is complained of first.
test.each(['0', '0.00', '-3', '1.', '.5', ' 1', '1 ', '1e3', ''])('"%s" is no price', price =>
  expect(firstFault({ price, simple_desc: '' })).toBe('价格必须是大于0的数字'))

test.each([[[]], [[editedSection({ title: '一', url: '' })]], [[editedSection({ title: '', url: 'a.mp4' })]]])(
  'a course needs whole sections',
  section => expect(firstFault({ section })).toBe('请填写完整的课程小节'),
)

// An empty list has no first line to read, and an object isn't a list: both name no course.
test.each([
  [encodeURIComponent(goodsData([{ goods_id: 12 }])), 12],
  [goodsData([]), undefined],
  [btoa('{"goods_id":1}'), undefined],
  ['%%', undefined],
  [undefined, undefined],
])('the order lines %s name the course %s', (lines, id) => expect(courseIn(lines)).toBe(id))

test('progress is told every three seconds, catches up after a jump, and starts anew with each section', () => {
  const told: string[] = []
  const sections = [{ id: 'a', title: '' }, { id: 'b', title: '' }]
  const lesson = useLesson(() => sections, ({ id }, mark) => told.push(`${id}${mark}`))
  const play = (...times: number[]) => times.forEach(currentTime => lesson.timeupdate({ currentTime, duration: 40 }))

  // The jump from 3.1 to 10 passes the marks 6 and 9, and both are told. Going back to 1 tells
  // nothing again.
  play(0, 0.3, 2, 3.1, 10, 10.2, 10.4, 1)
  lesson.endPlay()
  play(0.3)
  // No section follows b, so the play after this still counts for b and tells its mark 3.
  lesson.endPlay()
  play(3.5)
  expect(told).toEqual(['a0', 'a3', 'a6', 'a9', 'b0', 'b3'])
  expect(lesson.percent.value).toBe(8)
})
