/** Forms that the legacy backend defines: it sends fields and values, and takes them back in the same shape. */
import { $get, $post } from '.'
import type { LegacyFile } from './file'

export interface DiyFormField {
  /** The kind of field. */
  data_type: number | string
  /** The key of its value. */
  diy_type: string
  tp_name: string
  /** 1 marks it as required; nothing checks that. */
  tp_must?: number | string
  placeholder?: string
  /** The options of a choice. */
  tp_text?: string[]
  /** The most pictures. */
  tp_max?: number | string
}

export interface DiyPictures {
  images?: LegacyFile[]
}

/** A text, the position of the chosen option in a list of one, ticked options by their text, or pictures. */
export type DiyValue = string | (number | string)[] | Record<string, number | string> | DiyPictures

export interface DiyFormRecord {
  fields: DiyFormField[]
  f_data: Record<string, DiyValue | undefined>
}

/** A form fit for filling in. The backend writes an empty record as an empty list, which would lose every key. */
export function asDiyForm(sent?: Partial<DiyFormRecord> | null): DiyFormRecord {
  return { ...sent, fields: Object.values(sent?.fields ?? []), f_data: { ...sent?.f_data } }
}

export type CompanyInfo = Record<'companyscale' | 'companykind' | 'companyindustry' | 'province' | 'city' | 'area' | 'street', string>
  & { companyname?: string }

/** The company application's fields. */
export const memberInfoForm = () => $get<{ diyform?: Partial<DiyFormRecord> }>('', { r: 'member.info' })
/** `error` 102: an earlier application waits for its audit. */
export const employCompanyMain = (application: { info: CompanyInfo, diyform: DiyFormRecord }) =>
  $post('&r=employ.company.main', application)
