/** Violations found in a live, and the appeals against them. */
import type { Flag, Id } from '@/api/service'
import { read, write } from './request'

export interface ViolationDetail {
  live_img: string
  live_title: string
  live_time: string
  /** What was found. */
  title: string
  content: string
  /** What was decided. */
  result_title: string
  result: string
  /** The record that an appeal refers to. */
  business_id: Id
}

export interface AppealProof {
  url: string
  id?: Id
}

export interface AppealReceipt {
  title_img: string
  title: string
  content: string[] | null
}

interface AppealFacts {
  live_title: string
  live_time: string
  violation: string
  add_time: string
  upd_time: string
  /** 1 upheld, 2 under review, 3 rejected. */
  status: Flag
  status_txt: string
}

export interface AppealEntry extends AppealFacts {
  /** The route of its details. */
  url: string
}

type Labelled = 'live_title' | 'live_time' | 'violation' | 'add_time' | 'upd_time' | 'content' | 'img'

/** Each fact comes with its label. */
export interface AppealDetail extends AppealFacts, Record<`${Labelled}_txt`, string> {
  status_img: string
  /** The heading of the facts. */
  text: string
  content: string
  img: { url: string }[] | null
}

export const messagedetail = (query: { id: Id }) => read<ViolationDetail>('message/detail', query)
export const appealadd = (appeal: { report_id: Id, content: string, img: AppealProof[] }) => write<AppealReceipt>('appeal/add', appeal)

/** Status 0 gives all. */
export const appealcenter = (query: { status: number }) => read<AppealEntry[]>('appeal/center', query)
export const appealdetail = (query: { id: Id }) => read<AppealDetail>('appeal/detail', query)
