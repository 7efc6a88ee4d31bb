/** A course while it is edited. */
import type { CourseDraft, CourseLecturer, OwnCourse, SectionDraft } from '@/api/courses'
import type { Fault } from '@/composables/form'
import { dayOf } from '../texts'

export type ChosenLecturer = Pick<CourseLecturer, 'id' | 'name'>

/**
 * While edited, a lecturer keeps the name beside the id, so that it can be shown; `courseDraft`
 * reduces each to the id.
 */
export interface CourseForm extends Omit<CourseDraft, 'id' | 'lecturer'> {
  lecturer: ChosenLecturer[]
}

/**
 * Copies just these two fields, with empty strings for what is missing. `map` also passes an
 * index, which is ignored.
 */
export const editedSection = (stored?: SectionDraft): SectionDraft =>
  ({ url: stored?.url ?? '', title: stored?.title ?? '' })

/**
 * A function, so that each form gets arrays of its own. A category of 0 means none chosen, which
 * `courseFaults` reports.
 */
export const blankCourse = (): CourseForm => ({
  title: '',
  images: '',
  simple_desc: '',
  category_id: 0,
  site_type: 0,
  lecturer: [],
  section: [editedSection()],
  price: '',
  start_time: '',
  end_time: '',
})

/**
 * The named fields must follow the spread to replace the row's own. The price becomes text, which
 * is what the pattern in `courseFaults` reads.
 */
export const courseForm = (course: OwnCourse): Partial<CourseForm> => ({
  ...course,
  category_id: course.category_ids,
  price: String(course.price ?? ''),
  lecturer: course.lecturer?.map(({ lecturer_id, name }) => ({ id: lecturer_id, name })),
  section: course.section?.map(editedSection) ?? [],
  start_time: dayOf(course.start_time),
  end_time: dayOf(course.end_time),
})

/**
 * The price needs both checks: '0.00' fits the pattern but equals 0, while '1e3' is a number that
 * the pattern refuses.
 */
export const courseFaults = (form: CourseForm): Fault[] => [
  [!form.images, '请上传课程封面'],
  [!form.title, '请输入课程名称'],
  [!/^\d+(\.\d+)?$/.test(form.price) || Number(form.price) === 0, '价格必须是大于0的数字'],
  [!form.simple_desc, '请输入课程简介'],
  [Number(form.category_id) <= 0, '请选择课程分类'],
  [!form.start_time, '请选择开始时间'],
  [!form.end_time, '请选择结束时间'],
  [!form.lecturer.length, '请选择任课老师'],
  [!form.section.length || form.section.some(({ title, url }) => !title || !url), '请填写完整的课程小节'],
]

export const courseDraft = (form: CourseForm, id?: CourseDraft['id']): CourseDraft =>
  ({ ...form, id, lecturer: form.lecturer.map(({ id }) => id) })
