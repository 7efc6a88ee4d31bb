/*
 * Opens a role's chat or its editor. The ids go into the query as they are, without encoding.
 */
import type { ListedRole } from '@/api/seek'
import type { Id } from '@/api/service'
import { openScreen } from '@/platform/screens'

export const openChat = ({ user_id, id }: ListedRole) =>
  openScreen(`/pages/brain/IndustryConsulting/ini?type=1&scene=4&id=${user_id}&role_id=${id}`)

export const openEditor = (roleId: Id) => openScreen(`/pages/brain/DigitalAvatar/fenshensite?role_id=${roleId}`)
