/** What several paths of the live service have in common. */

export type Id = number | string

/** 1 or 0; the service sends it as a number or as a text. */
export type Flag = number | string

export interface PageQuery {
  page: number
  pagenum: number
}

/** A page of a list. */
export interface LivePage<Row> {
  datas?: Row[] | null
  total?: number
  page_total?: number
}

export interface Advert {
  adv_cover: string
}

/** What a share sheet passes on. */
export interface SharedLink {
  href: string
  title: string
  summary: string
  imageUrl: string
}
