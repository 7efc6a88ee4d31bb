/*
 * Shows a refusal's message, or a hint to refresh where it has none.
 */
import { toast } from '@/platform/feedback'

export const tellRefusal = ({ message }: { message?: string }) => toast(message || '刷新重试', { duration: 1000 })
