/** The member's own page and profile. Nickname, avatar, gender and region are those of the member's account. */
import { accountOf, profileOf } from '../../data/bizgroup'
import { myMenu, route, services } from '../../data/bizgroup/menus'
import { allMembers, forMember, type Member, visitorOf } from '../../data/members'
import { masked } from '../../data/record'
import { upTo } from '../../data/regions'
import { isVerified } from '../../data/sms'
import { need, refuse, Reply, type Service } from '../../service'
import { areaOf, bottomOf, listPage } from './replies'

/**
 * A visitor gets the same fields, all empty.
 */
const card = (member?: Member) =>
  ({ avatar: member?.avatar ?? '', account: member ? accountOf(member) : '', nickname: member?.nickname ?? '' })

/** With the one in use, which may have been set elsewhere in the app. */
function avatarsOf(member: Member) {
  // Adds to the stored list at its end, so the position of an avatar, on which its id rests,
  // doesn't shift.
  const { avatars } = profileOf(member)
  if (!avatars.includes(member.avatar)) avatars.push(member.avatar)
  return avatars
}

const year = 365 * 24 * 3600_000
const onceAYear = '商微号一年只能修改一次'
/**
 * Who has never chosen an account counts from 0, the start of 1970, which is more than a year ago,
 * and so may choose.
 */
const hasChosenLately = (member: Member) => Date.now() - (profileOf(member).chosen ?? 0) < year

function chooseAccount(member: Member, account: string) {
  if (hasChosenLately(member)) refuse(onceAYear)
  if (!isVerified(member.phone, 'edit_mobile')) refuse('请先完成安全验证')
  // The second pattern asks for at least one letter or digit: 'tea-lover' passes, '------' has a
  // valid length but fails.
  if (!/^[\w-]{6,20}$/.test(account) || !/[a-z\d]/i.test(account)) refuse('商微号须为 6-20 位英文、数字、“-”或“_”，不能是纯符号')
  // What looks like a phone number, or like the ID that a later member gets, would find the wrong person.
  const isTaken = /^(1\d{10}|vdr\d+)$/i.test(account)
    || allMembers().some(other => accountOf(other).toLowerCase() === account.toLowerCase())
  // The comparison ignores case, as the search for people does, and includes the caller's own
  // present account.
  if (isTaken) refuse('该商微号已被使用')
  // Account and time are stored together: the time starts the year in which no other change is
  // accepted.
  Object.assign(profileOf(member), { account, chosen: Date.now() })
}

function wear(member: Member, avatar?: string) {
  // Called for its side effect: it files the avatar now in use in the list before that is
  // replaced.
  avatarsOf(member)
  member.avatar = avatar || refuse('头像不存在')
}

/**
 * Keyed by the field that a call sends. The order counts, as `updateuserinfo` applies only the
 * first one present. A refusal throws before anything is assigned.
 */
const changes: Record<string, (member: Member, value: string, data: Record<string, string>) => unknown> = {
  nickname: (member, name) => member.nickname = name.trim() && name.length <= 20 ? name.trim() : refuse('昵称须为 1-20 个字'),
  gender: (member, gender) => member.gender = ['1', '2'].includes(gender) ? Number(gender) : refuse('请选择性别'),
  // Region is changed as a pair, so a province without a city is refused and the old pair stays.
  province(member, _, data) {
    const { province, city } = need(data, { province: '请选择省份', city: '请选择城市' })
    Object.assign(member, { province, city })
  },
  sign: (member, sign) => profileOf(member).sign = sign.length > 100 ? refuse('个性签名最多 100 个字') : sign,
  avatar: wear,
  // Ids count from 1, so id 3 is index 2. One outside the list gives undefined, which `wear`
  // refuses.
  avatar_id: (member, id) => wear(member, avatarsOf(member)[Number(id) - 1]),
  account: chooseAccount,
}

export const profile: Service['paths'] = {
  'bizgroup/myhomeinfo': call => card(visitorOf(call)),
  'bizgroup/my': call => ({ my_menu: myMenu, ...bottomOf('my', visitorOf(call)) }),
  'bizgroup/myservice': () => services,
  'region/all': ({ data }) => upTo(Number(data.level) || 3),
  'bizgroup/myinfo': forMember(member => {
    // The number is the index: 1 gives 女, 2 gives 男, and 0 an empty text.
    const gender = ['', '女', '男'][member.gender]
    const { sign } = profileOf(member)
    return { ...card(member), gender, area: areaOf(member), qrcode: route('businessgroup_mycode'), sign }
  }),
  'bizgroup/myusedavatar': forMember((member, { data }) => {
    // Numbered before the reversal, so that ids still match the stored positions: three avatars
    // are listed as 3, 2, 1, the latest first.
    const rows = avatarsOf(member)
      .map((avatar, at) => ({ id: at + 1, avatar, is_use: Number(avatar === member.avatar) }))
    return listPage(rows.reverse(), data)
  }),
  'user/updateuserinfo': forMember((member, { data }) => {
    const field = Object.keys(changes).find(name => name in data) ?? refuse('没有要修改的内容')
    changes[field]!(member, data[field]!, data)
    return new Reply('修改成功')
  }),
  'user/swcodeinfo': forMember(member => ({
    sw_code: accountOf(member),
    desc: ['商微号是你在商微里的唯一凭证，好友可以通过它找到你。', `${onceAYear}，修改前需要验证绑定的手机号。`],
    modify_times: Number(hasChosenLately(member)),
    modify_times_toast: onceAYear,
    sjh: member.phone,
    mobile: masked(member.phone),
  })),
}
