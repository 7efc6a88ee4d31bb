import type { Page, ServiceReply } from '@/api/service'
import { type Start, useRecord } from '@/composables/record'

export type Recommend<Row> =
  (query: { page_size: number, page: number, is_recommend: 1 }) => Promise<ServiceReply<Page<Row>>>

/** The first ten jobs or resumes that the service recommends. */
export const useRecommended = <Row>(recommend: Recommend<Row>, starts?: Start) =>
  useRecord(() => recommend({ page_size: 10, page: 1, is_recommend: 1 }), { starts })
