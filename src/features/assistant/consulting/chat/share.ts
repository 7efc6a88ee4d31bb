import type { AssistantShare } from '@/api/seek'
import { uniShare } from '../../frame/share'

/** Unlike a header's button, the chat's share also what has no link. */
export const shareFromChat = (share?: AssistantShare) => uniShare({ ...share, url: share?.url || '默认分享链接' })
