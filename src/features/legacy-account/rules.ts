/** What the forms of the legacy backend check. */
import type { Fault } from '@/composables/form'

export const isMobile = (text: string) => /^1[3-9]\d{9}$/.test(text)
export const mobileFault = (mobile: string): Fault => [!isMobile(mobile), '请稍输入正确的手机号']
/** The sign-in takes only the prefixes that carriers have given out. */
export const isIssuedMobile = (text: string) => /^1(3\d|4[014-9]|5[0-35-9]|6[2567]|7[0-8]|8\d|9[0-35-9])\d{8}$/.test(text)

export const passwordRule = '密码至少6位，不包含空格和标点符号'
export const passwordFault = (password: string): Fault => [!/^[A-Za-z\d]{6,}$/.test(password), passwordRule]
