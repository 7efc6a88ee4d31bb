/** Avatar roles: the member's twin, her clones, and the service's own. */
import type { Id, PageQuery } from '@/api/service'
import { twinProfileAddress } from '@/config'
import { request } from '@/platform/request'
import { type AssistantShare, commonget, commonpostform } from './request'

export interface ListedRole {
  id: Id
  /** The owner. */
  user_id: Id
  name?: string
  avatar?: string
  introduction?: string
  grow?: string
  intellect?: string
}

export interface RoleSectionTitle {
  title?: string
  /** The icon that opens the help. */
  img?: string
  help?: { content?: string, button?: { name?: string } | { name?: string }[] }
}

export interface RoleSection {
  data_list?: ListedRole[] | null
  title_data?: RoleSectionTitle
}

export interface RoleHome {
  role_info: ListedRole & { age?: string, gender?: string, button_name?: string, title_data?: RoleSectionTitle }
  role_list: RoleSection
  role_sys: RoleSection
  share: AssistantShare
  web_tile: string
}

/** Its dates come in seconds and go back as "2026-03-05". */
export interface RoleHistoryEntry {
  name: string
  start_time: Id
  end_time: Id
  experience: string
}

/** The service wants it back whole, with whatever else it holds. */
export interface AvatarRole extends Record<RoleText, string> {
  id?: Id
  role_id?: Id
  gender: Id
  birthday: Id
  personality: Id[]
  hobby: Id[]
  school: RoleHistoryEntry[]
  society: RoleHistoryEntry[]
  wechat?: string
  mobile?: string
}
type RoleText = 'avatar' | 'name' | 'introduction' | 'hi' | 'personal_identity' | 'ability' | 'output' | 'net_url' | 'net_name'

export interface RoleTag {
  id: Id
  name: string
}

export interface RoleChoices {
  personality: RoleTag[]
  hobby: RoleTag[]
  /** Placeholders, by their fields. */
  input: Record<string, string>
}

export const rolemain = () => commonget<RoleHome>('seek/rolemain')
export const rolelist = (query: PageQuery & { is_sys: number }) => commonget<RoleSection>('seek/rolelist', query)
export const roledetail = (role_id: Id) => commonget<AvatarRole>('seek/roledetail', { role_id })
export const roleaddmain = () => commonget<RoleChoices>('seek/roleaddmain')
export const rolepersonalityadd = (name: string) => commonpostform<{ id: Id }>('seek/rolepersonalityadd', { name })
export const rolehobbyadd = (name: string) => commonpostform<{ id: Id }>('seek/rolehobbyadd', { name })
export const roleadd = (role: AvatarRole) => commonpostform('seek/roleadd', role)

export type TwinProfile = Record<'avatar' | 'nickname' | 'gender' | 'age' | 'introduction', string>

/** Goes to none of the services, and so without their headers. Gives the status; fails while no address is set. */
export async function sendTwinProfile(data: TwinProfile) {
  if (!twinProfileAddress) throw new Error('No address for the twin\'s profile')
  const headers = { 'content-type': 'application/json' }
  return (await request({ url: twinProfileAddress, method: 'POST', data, headers })).status
}
