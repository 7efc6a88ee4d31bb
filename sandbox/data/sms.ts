/** SMS codes: four digits as a rule, good for five minutes, one number and one purpose, and one use. */
import { randomInt } from 'node:crypto'
import { type Call, refuse } from '../service'
import { state } from '../state'

const codes = () => state<Record<string, { code: string, until: number }>>('codes', () => ({}))

export function checkPhone(phone = '') {
  if (!/^1[3-9]\d{9}$/.test(phone)) refuse(phone ? '手机号码格式不正确' : '请输入手机号码')
  return phone
}

/** Sends a code to a phone; `what` says to its owner what the code does. */
export function sendCode({ sms }: Pick<Call, 'sms'>, phone: string, purpose: string, what: string, digits = 4) {
  const code = String(randomInt(10 ** (digits - 1), 10 ** digits))
  codes()[`${purpose} ${checkPhone(phone)}`] = { code, until: Date.now() + 5 * 60_000 }
  sms(`【Veldra】您的验证码是 ${code}，用于${what}，5 分钟内有效。请勿告诉他人。`)
}

/** The check of a bound number goes by another word than its code was asked for. */
const sentAs: Record<string, string> = { edit_accounts: 'edit_mobile' }

/** Numbers whose owner has typed a code, each for its purpose. */
const verified = () => state<string[]>('verified-phones', () => [])
export const isVerified = (phone: string, purpose: string) => verified().includes(`${purpose} ${phone}`)

export function checkCode(phone: string, purpose: string, code?: string) {
  const key = `${sentAs[purpose] ?? purpose} ${checkPhone(phone)}`
  const sent = codes()[key]
  if (!code) refuse('请输入验证码')
  if (!sent) refuse('请先获取验证码')
  if (sent.until < Date.now()) refuse('验证码已过期，请重新获取')
  if (sent.code !== code) refuse('验证码错误')
  delete codes()[key]
  if (!isVerified(phone, purpose)) verified().push(`${purpose} ${phone}`)
}
