/** Questions put to the assistant about a partner, their records, and the member's own answers. */
import type { Flag, Id, PageQuery } from '@/api/service'
import { type AssistantShare, commonget, commonpostform, type Rows } from './request'

/** With whom one talks. `scene` is 1 for an enterprise, 2 for a member and 4 for a role of that member. */
export interface ConsultationPartner {
  touser_id?: Id
  scene?: Id
  role_id?: Id
}

/** Screens that go with a partner. */
export interface ChatMenu {
  title?: string
  sub_menu?: { title: string, url: string, icon?: string }[]
}

export interface ConsultationSetup {
  to_user_info?: { user_id: Id, nickname: string, avatar: string, /** The greeting. */ hi: string }
  /** Only the first is shown. */
  top_memnu?: ChatMenu[]
  share?: AssistantShare
  role_id?: Id
}

export interface ConsultationMessage {
  id: Id
  /** An answer may be HTML. */
  content: string
  /** Seconds since 1970. */
  add_time?: number | string
  is_ai_reply?: Flag
  /** Like `is_ai_reply`, 1 for the assistant's answer. */
  is_my?: Flag
  is_like?: Flag
  /** The tools under an answer. */
  tips?: { copy_img?: string, like_img?: string, like_img_no?: string, share?: AssistantShare & { img?: string } }
}

/** Starts a case, or with `is_start` 0 goes on with one. */
export const seekquestionmain = (query: ConsultationPartner & { is_start?: 0 | 1 }) =>
  commonget<ConsultationSetup>('seek/questionmain', query)
export const seekquestiondetail = (query: { case_id: Id }) =>
  commonget<Rows<ConsultationMessage>>('seek/questiondetail', query)
/** Names no case: it belongs to the one that was opened last with this partner. */
export const seekquestion = (query: Omit<ConsultationPartner, 'role_id'> & { content: string }) =>
  commonget<ConsultationMessage>('seek/question', query)
/** `like_status` 2: the like was taken back. */
export const seekquestionlike = (query: { id: Id }) => commonget<{ like_status?: Flag }>('seek/questionlike', query)

export interface ConsultationRecord extends ConsultationPartner {
  id: Id
  content: string
  case_id: Id
  /** Who spoke: of an answer, that is the partner. */
  user_id: Id
  is_ai_reply: Flag
}

export const seekquestionlist = (query: PageQuery & { search: string }) =>
  commonget<Rows<ConsultationRecord>>('seek/questionlist', query)
export const seekquestionclear = (query: Omit<ConsultationPartner, 'scene'>) => commonget('seek/questionclear', query)

export interface PersonalityEntry {
  /** Empty until the pair is saved. */
  id: Id
  question: string
  answer: string
  title: string
}

export const seekpersonalityList = (query: PageQuery) =>
  commonget<Rows<PersonalityEntry>>('seek/personalityList', query)
export const seekpersonalitydel = (query: { id: Id }) => commonget('seek/personalitydel', query)
/** Adds and changes pairs; the service wants its own records back whole. */
export const seekpersonalityadd = (qa: PersonalityEntry[]) =>
  commonpostform('seek/personalityadd', { pluginsname: 'shop', pluginscontrol: 'index', pluginsaction: 'apply', qa })
