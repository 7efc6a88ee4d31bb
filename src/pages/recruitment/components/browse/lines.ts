import type { ResumeEntry } from '@/api/boss'

/** The facts that are set, as one line. */
export const joined = (between: string, ...facts: (string | number | null | undefined)[]) =>
  facts.filter(Boolean).join(between)

/** Where somebody works, and as what. A student has neither. */
export const workplace = ({ company_name, cate_name }: ResumeEntry) =>
  `${company_name ?? ''}${cate_name ? `(${cate_name})` : ''}`
