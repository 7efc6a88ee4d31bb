/** Brand pages: their templates, the data that a member fills in, and the pages on show. */
import type { Flag, Id } from '@/api/service'
import { $get, legacy, type LegacyPage } from '.'
import type { PlacedOrder } from './cashier'
import type { DiyFormRecord } from './forms'
import type { DiyPage, Entries } from './pages'

export interface BrandTemplate {
  /** Also the title of the standard variant. */
  name?: string
  info?: string
  background?: string
  /** Title and picture of the custom variant. */
  diyname?: string
  diybackground?: string
  tem_id: Id
  /** The page that shows it. */
  link_id: Id
  price: number | string
}

export interface OwnedTemplate {
  tmpid: Id
  linkid: Id
  price: number | string
  is_diy?: Flag
  t_name: string
  /** Empty until it has been paid once. */
  endtime: string
  statusstr: string
}

export interface TemplateSection {
  name: string
  /** A class of the icon font. */
  icon?: string
  is_must?: Flag | boolean
  is_write?: Flag | boolean
}

interface TemplateData {
  /** By data type. */
  tem_info_config?: Record<string, TemplateSection>
  is_pay?: Flag | boolean
  is_repay?: Flag | boolean
}

interface SectionPlace {
  tmpid: string
  data_type: string
  is_diy: string
}

interface SectionRecord {
  tem_info?: { name?: string, input_type?: string }
  /** HTML. */
  value?: string
  diyform?: Partial<DiyFormRecord>
}

/** The backend wants its whole form record back under `fields`. */
interface SectionDraft extends SectionPlace {
  value: string
  diyform: { f_data: DiyFormRecord['f_data'], fields: DiyFormRecord }
}

export interface BrandButton {
  type: number | string
  image_url: string
  title: string
}

export interface ShowEntry {
  id: Id
  imgurl: string
  title: string
  title2?: string
  is_write: Flag
  /** `id` is the template's. */
  params?: { handid: Id, is_diy: Flag, id: Id }
}

export interface ShowGroup {
  list?: Entries<ShowEntry>
  image_list?: { imgurl?: string, img?: string }[]
}

export interface BrandPage {
  diypage?: DiyPage
  ip_btn_data?: { type: string, name: string, background_img?: string }[]
  shareData?: Partial<Record<'link' | 'title' | 'desc' | 'imgUrl', string>>
}

// Templates
export const brandIndex = () => legacy.get<{ btn_background_img?: string, list?: BrandTemplate[] }>('shop.brand.index')
/** The member's own. */
export const brandGetList = (page: number) => legacy.get<LegacyPage<OwnedTemplate>>('shop.brand.get_list', { page })
export const brandEditInfoList = (query: { tmpid: string }) => legacy.get<TemplateData>('shop.brand.editinfolist', query)
export const brandEditInfo = (query: SectionPlace) => legacy.get<SectionRecord>('shop.brand.edit_info', query)
export const brandSaveInfo = (draft: SectionDraft) => legacy.post('shop.brand.edit_info', draft)
/** Orders a template, or its renewal. */
export const brandConfirm = (order: { tmpid: Id, price: number | string, is_diy?: string }) =>
  legacy.post<PlacedOrder>('shop.brand.confirm', order)

// Pages on show
export const brandGetDataNew = () => legacy.get<{ diypage?: DiyPage }>('shop.brand.getDataNew')
export const brandGetIpBtn = () => legacy.get<{ list?: BrandButton[] }>('shop.brand.getipbtn')
export const brandGetShowList = (query: { page: number, type: BrandButton['type'] }) =>
  legacy.get<ShowGroup>('shop.brand.getShowList', { pagesize: 5, ...query })
export const brandPage = (query: { id: string, is_write: Id, tmpid?: string, is_diy?: Id, handid?: string }) =>
  $get<BrandPage>('', { r: 'diypage', ...query })
