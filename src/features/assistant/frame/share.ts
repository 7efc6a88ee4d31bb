import type { AssistantShare } from '@/api/seek'
import { showShare } from '@/links/share'
import { toast } from '@/platform/feedback'

export function uniShare(share?: AssistantShare | null) {
  if (!share?.url) return toast('分享参数缺失', { duration: 2000 })
  const { url, title, content, share_img } = share
  showShare({ url, title: title || '默认标题', content: content || '默认描述', image: share_img || '默认图片链接' })
}
