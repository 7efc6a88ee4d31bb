/** Pages that the legacy backend composes of blocks, and what their blocks ask of it. */
import { legacy, type LegacyPage } from '.'

/** A list, or a record keyed by identifier: the backend sends either. */
export type Entries<Entry> = Entry[] | Record<string, Entry>

/** What a page's author has set. Numbers come as text as a rule: read them through `Number`. */
export type Settings<Name extends string> = Partial<Record<Name, string>>

/** One block of a page. */
export interface DiyItem<Style = object, Params = object, Entry = object> {
  /** The kind of block. */
  id?: string
  style?: Style | null
  params?: Params | null
  data?: Entries<Entry> | null
}

/** The pictures of a page's advert slots: two purchase bars and two purchase buttons. */
export type AdvertPictures = Settings<'adv1_img' | 'adv2_img' | 'adv_btn_img1' | 'adv_btn_img2'>

export interface DiyPage extends AdvertPictures {
  items?: Entries<DiyItem> | null
  /** Its second value holds the cities by initial letter. */
  addressparse?: Entries<unknown> | null
}

export interface LegacyMemberRecord {
  id?: number | string
  /** 1: no mobile number is bound. */
  nnedbind?: number | string
  /** Empty while nobody is signed in. */
  nickname?: string
  avatar?: string
  levelname?: string
  /** Caption of `credit2`. */
  moneytext?: string
  credit2?: number | string
  /** Caption of `credit1`. */
  credittext?: string
  credit1?: number | string
  open_recharge?: boolean | number | string
  open_creditshop?: number | string
  usemembercard?: boolean | number | string
}

export type MerchantRow = Settings<'imgurl' | 'title' | 'title2' | 'linkurl'>

interface MerchantQuery {
  merch_begin_id?: string
  merch_cate_id?: string
  /** The city's name. */
  pick_city: string
  pick_city_code: number | string
  page: number
}

/** A page by its number, or the member centre's. */
export const diypage = (query: { id: string } | { type: 'member' }) =>
  legacy.get<{ diypage?: DiyPage }>('diypage', query)

export const legacyMember = () => legacy.get<LegacyMemberRecord>('member')

/** The merchants of a city. */
export const getMerchList = (query: MerchantQuery) =>
  legacy.get<LegacyPage<MerchantRow>>('merch.list.getMerchList', query)
