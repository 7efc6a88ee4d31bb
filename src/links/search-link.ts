/** The link to the search screen, written and read. */
import { decode, encode, type Query } from '@/platform/screens'

export interface SearchTarget {
  title: string
  /** Where to search: a path of the member service, or a web address. */
  requestApi: string
}

export const searchLink = ({ title, requestApi }: SearchTarget) =>
  `/pages/announcementPage/searchTransfer?title=${encode(title)}&requestApi=${encode(requestApi)}`

/** The services' own links encode a path once or twice: one that shows no slash yet is still encoded. */
export function readSearchLink({ title = '', requestApi = '' }: Query): SearchTarget {
  const source = decode(requestApi)
  return { title: decode(title), requestApi: source.includes('/') ? source : decode(source) }
}
