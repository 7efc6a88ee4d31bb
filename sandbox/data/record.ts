/** The member record, as every service that knows the member gives it. */
import dayjs from 'dayjs'
import { gradeOf } from './grades'
import { held, type Member } from './members'

export const masked = (phone: string) => phone.replace(/(\d{3})\d{4}/, '$1****')

export const nameOrPhone = ({ nickname, phone }: Member) => nickname || masked(phone)

export const record = (member: Member) => ({
  id: member.id,
  username: masked(member.phone),
  nickname: member.nickname,
  realname: member.nickname,
  avatar: member.avatar,
  gender: member.gender,
  province: member.province,
  city: member.city,
  mobile: member.phone,
  mobile_security: masked(member.phone),
  number_code: member.id,
  identity: member.identity,
  company_name: member.company,
  user_type: member.type,
  balance: held(member, 'balance').toFixed(2),
  contribute: held(member, 'contribute').toFixed(2),
  integral: held(member, 'integral'),
  signin_day: streak(member),
  /** 2 once the member's company is settled. */
  shop_status: member.company ? 2 : 0,
  ...gradeOf(member),
})

/** Days signed in without a gap, up to today or yesterday. */
function streak({ signInDays }: Member) {
  const isSigned = (daysAgo: number) => signInDays.includes(dayjs().subtract(daysAgo, 'day').format('YYYY-MM-DD'))
  const latest = isSigned(0) ? 0 : 1
  let days = 0
  while (isSigned(latest + days)) days++
  return days
}
