/** The three kinds that a member keeps, renames, puts into the recycle bin and brings back. */
import { type Change, digitaicreatedeltag, digitaicreatelist, digitaicreaterecycle, digitaicreateupdate, digitaivideodeltag, digitaivideolist, digitaivideorecycle, digitaivideoupdate, digitaivoiceclonedeltag, digitaivoiceclonelist, digitaivoiceclonerecycle, digitaivoicecloneupdate, type DigitalHumanEntry, type Rows, type SynthesizedVideoEntry, type VoiceEntry } from '@/api/aivideo'
import type { Id, PagenumQuery, ServiceReply } from '@/api/service'
import { usePagedList } from '@/composables/paged-list'

/**
 * What the rows of all three kinds have in common. Only `id` is certain to be there; read the name
 * through `nameOf`.
 */
export interface Entry {
  id: Id
  name?: string
  title?: string
  preview_image?: string
}

/**
 * Gives the three services one shape. They name the id differently (`video_id`, `create_id`,
 * `voice_id`), and callers pass a bare id that each kind puts under the right name.
 */
export interface Kind<Row extends Entry = Entry> {
  /** Its number in the recycle bin's address. */
  recycletype: number
  name: string
  /** Asked before one is deleted. */
  question: string
  /**
   * Takes only the page number, as each kind sets its own page size; `deleted` gets its whole
   * query from the caller.
   */
  list: (page: number) => Promise<ServiceReply<Rows<Row> | null>>
  deleted: (query: PagenumQuery) => Promise<ServiceReply<Rows<Row> | null>>
  change: (id: Id, change: Change) => Promise<unknown>
  remove: (id: Id) => Promise<unknown>
}

export const humans: Kind<DigitalHumanEntry> = {
  recycletype: 1,
  name: '数字人',
  question: '确定删除此数字人？',
  list: page => digitaivideolist({ page, pagenum: 20 }),
  deleted: digitaivideorecycle,
  change: (video_id, change) => digitaivideoupdate({ video_id, ...change }),
  remove: video_id => digitaivideodeltag({ video_id }),
}

/**
 * Borrows its question from `humans`, so rewording that one changes both. Its list takes the size
 * as `page_size`, where the other two take `pagenum`.
 */
export const videos: Kind<SynthesizedVideoEntry> = {
  recycletype: 2,
  name: '合成数字人',
  question: humans.question,
  list: page => digitaicreatelist({ page, page_size: 20 }),
  deleted: digitaicreaterecycle,
  change: (create_id, change) => digitaicreateupdate({ create_id, ...change }),
  remove: create_id => digitaicreatedeltag({ create_id }),
}

export const voices: Kind<VoiceEntry> = {
  recycletype: 3,
  name: '声音',
  question: '确定删除此录制声音？',
  list: page => digitaivoiceclonelist({ page, pagenum: 16 }),
  deleted: digitaivoiceclonerecycle,
  change: (voice_id, change) => digitaivoicecloneupdate({ voice_id, ...change }),
  remove: voice_id => digitaivoiceclonedeltag({ voice_id }),
}

/**
 * Typed with the plain `Entry`, so code that goes through this list sees only the shared fields of
 * a row.
 */
export const kinds: Kind[] = [humans, videos, voices]

/** What the member has of one kind. */
export const useEntries = <Row extends Entry>(kind: Kind<Row>) =>
  usePagedList(kind.list, { rows: data => data.datas, ends: 'empty' })

/**
 * `title` wins over `name`. The fallback is for null and undefined only: a row with just the name
 * "A" gives "A", while an empty title stays empty.
 */
export const nameOf = ({ name, title }: Entry) => title ?? name ?? ''
