/** Reporting a video. */
import type { Id } from '@/api/service'
import { ask, request } from './request'

export interface ReportKind {
  id: Id
  title: string
  /** Its mark while it is chosen, and while it is not. */
  img: string
  img_no: string
}

export interface ReportForm {
  /** The service's own spelling. */
  cagetory?: { title: string, cagetory?: ReportKind[] }
  content?: { title: string, max_len: number | string, tips: string }
  img?: { title: string }
}

export interface Report {
  content: string
  /** Three addresses joined by commas, an empty place as an empty text. Left out when there is no picture. */
  img?: string
  category_id: Id
  video_id: Id
  touser_id: Id
}

export const reportmain = () => ask<ReportForm>('report/main')
export const reportindex = (report: Report) => request.get('?s=report/index', report)
