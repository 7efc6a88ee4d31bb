/** What several of the service's operations share. */

export type Id = number | string

/** 1 for yes, 0 for no. */
export type Flag = number

export interface PageQuery {
  /** From 1. */
  page: number
  /** The page's size. */
  pagenum: number
}
