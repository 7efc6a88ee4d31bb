/** What several paths of the live service have in common. */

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
