import { showModal } from '@/platform/feedback'

/** Asks the member before something of hers is gone for good. */
export const wantsToDelete = (text = '确定要删除吗?') => showModal({ title: '提示', text })
