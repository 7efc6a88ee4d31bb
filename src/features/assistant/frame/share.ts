/*
 * Fills the gaps in what is to be shared and hands it to showShare.
 */
import type { AssistantShare } from '@/api/seek'
import { showShare } from '@/links/share'
import { toast } from '@/platform/feedback'

export function uniShare(share?: AssistantShare | null) {
  // The link alone has no default here; shareAnyway passes this check by supplying a text.
  if (!share?.url) return toast('分享参数缺失', { duration: 2000 })
  const { url, title, content, share_img } = share
  showShare({ url, title: title || '默认标题', content: content || '默认描述', image: share_img || '默认图片链接' })
}

/** For what is shared also without a link. */
export const shareAnyway = (share?: AssistantShare) => uniShare({ ...share, url: share?.url || '默认分享链接' })
