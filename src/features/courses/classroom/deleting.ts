import { showModal } from '@/platform/feedback'

export const mayDelete = () => showModal({ title: '提示信息', text: '确定要删除吗？' })
