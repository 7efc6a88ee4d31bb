/*
 * Pairs a reactive set of filters with a course list. The filters are read anew at each request,
 * so a change counts from the next one on, and the page's own values are spread last and win.
 */
import { reactive } from 'vue'
import { courseCatalogueApi } from '@/api/school'
import type { Id } from '@/api/service'
import { useCourseList } from '@/features/courses/loading'
import { openScreen } from '@/platform/screens'

/** The college's courses, narrowed by `submitData`. Whoever changes that restarts the list. */
export function useCourseQuery(category_id: Id = 0, keywords = '') {
  const submitData = reactive({ keywords, order_by: '', type: -1, category_id })
  return { submitData, list: useCourseList(page => courseCatalogueApi.goodsList({ ...submitData, ...page })) }
}

export const openCourse = ({ id }: { id: Id }) => openScreen(`/pages/college/collegeDetails?id=${id}`)
