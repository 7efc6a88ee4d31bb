/** What the forms of the legacy account check, and how they take a reply. */
import { isSuccess, type LegacyReply } from '@/api/legacy'
import { toast } from '@/platform/feedback'
import type { Fault } from '@/utils/form'

export const isMobile = (text: string) => /^1[3-9]\d{9}$/.test(text)
/** The sign-in takes only the prefixes that carriers have given out. */
export const isIssuedMobile = (text: string) => /^1(3\d|4[014-9]|5[0-35-9]|6[2567]|7[0-8]|8\d|9[0-35-9])\d{8}$/.test(text)

export const passwordRule = '密码至少6位，不包含空格和标点符号'
export const passwordFault = (password: string): Fault => [!/^[A-Za-z\d]{6,}$/.test(password), passwordRule]

/** As `isSuccess`, and shows the backend's reason for a refusal. That there is no network, the client has told. */
export function isAccepted<Reply extends LegacyReply>(reply?: Reply): reply is Reply {
  if (reply && !isSuccess(reply)) toast(reply.message || '操作失败', { duration: 2000 })
  return isSuccess(reply)
}
