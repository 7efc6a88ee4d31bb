/** The event service: the invitation to one event, and its sign-ups. */
import type { Id } from '@/api/service'
import { request } from './request'

export interface InviteSection<Content> {
  /** The section's title, as a picture. */
  title_img?: string
  data?: Content[] | null
}

/** The people or companies of a section. */
export interface Participants {
  subtitle?: string[]
  item?: { img?: string, text?: string, subtext?: string }[]
  big_img?: string[]
  middle_img?: string[]
  small_img?: string[]
}

export interface DinnerParty {
  subtitle?: string[]
  /** A label and two numbers to call. */
  contract?: string[]
  small_img?: string[]
}

export interface Venue {
  subtitle?: string[]
  big_img?: string[]
  /** A label and two numbers to call. */
  content?: string[]
}

export interface Connection {
  title?: string
  remark?: string
  content?: [left: string, right: string][]
}

export interface Directions {
  subtitle?: string[]
  big_img?: string[]
  addr?: Partial<Record<'metro' | 'airport' | 'railway', Connection>>
}

/** Each page is there only while its key is. */
export interface InvitePage {
  invite?: { home_url?: string }
  foreword?: InviteSection<string>
  agenda?: InviteSection<[time: string, title: string, detail?: string]>
  person?: InviteSection<Participants>
  co_organizer?: InviteSection<Participants>
  sponsor?: InviteSection<Participants>
  title_sponsor?: InviteSection<Participants>
  dinner_party?: InviteSection<DinnerParty>
  place?: InviteSection<Venue>
  way?: InviteSection<Directions>
  book?: InviteSection<never>
  /** The ways to take part, and the one that the form starts with. */
  id_type?: { id: Id, name: string }[]
  current_id?: Id
}

export interface EventRegion {
  name: string
  items?: EventRegion[]
}

export interface SignUp {
  name: string
  mobile: string
  email: string
  company: string
  duty: string
  idcard: string
  /** Names, not numbers. */
  province: string
  city: string
  referrer: string
  referrer_mobile: string
  type: Id
}

export const invite = (query: object = {}) => request.get<InvitePage | null>('', { s: 'invite', ...query })
export const inviteregion = () => request.get<{ regions?: { data?: EventRegion[] } } | null>('', { s: 'invite/region' })
/** `url` is the web page that confirms it. */
export const inviteapply = (signUp: SignUp) => request.get<{ url?: string } | null>('', { s: 'invite/apply', ...signUp })
