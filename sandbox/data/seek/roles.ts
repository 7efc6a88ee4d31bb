/** The personas in which the assistant answers for a member. */
import { state } from '../../state'

export interface Role {
  id: number
  /** The owner. */
  user_id: number
  name: string
  avatar: string
  /** The opening line. */
  hi: string
}

export const roles = () => state<Role[]>('seek-roles', () => [
  { id: 1, user_id: 10001, name: '静怡的分身', avatar: 'sandbox://images/avatar-woman-1.png', hi: '你好，茶礼的事尽管问我。' },
])

export const roleById = (id: number) => roles().find(role => role.id === id)
