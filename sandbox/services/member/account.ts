/** The member's profile and phone number, and closing the account. */
import { randomUUID } from 'node:crypto'
import { forMember, held, leave, memberById, memberByPhone, memberOf } from '../../data/members'
import { masked, nameOrPhone, record } from '../../data/record'
import { upTo } from '../../data/regions'
import { checkCode, isVerified } from '../../data/sms'
import { editorUpload } from '../../data/uploads'
import { type Call, need, refuse, Reply, type Service } from '../../service'

/**
 * A field that is not sent keeps its value. An empty nickname is stored as empty, while an empty
 * avatar leaves the old picture. The length is checked before anything is assigned, so a refused
 * call changes nothing. It counts UTF-16 units, in which an emoji takes two or more.
 */
function saveProfile(call: Call) {
  const member = memberOf(call)
  const { nickname, avatar, gender, province, city } = call.data
  if ((nickname ?? '').length > 20) refuse('昵称不能超过 20 个字')
  Object.assign(member, {
    nickname: nickname ?? member.nickname,
    avatar: avatar || member.avatar,
    gender: Number(gender ?? member.gender),
    province: province ?? member.province,
    city: city ?? member.city,
    filled: true,
  })
  return new Reply('保存成功', record(member))
}

/**
 * Both numbers have to be proven: the old one by an earlier check under edit_accounts, the new one
 * by the code sent with this call under edit_mobile. The phone is replaced only after each check
 * has passed, since members are found by it and two must not share one.
 */
function changePhone(call: Call) {
  const member = memberOf(call)
  const { accounts } = need(call.data, { accounts: '请输入手机号码' })
  if (!isVerified(member.phone, 'edit_accounts')) refuse('请先完成安全验证')
  const owner = memberByPhone(accounts)
  if (owner) refuse(owner === member ? '新手机号不能与原手机号相同' : '该手机号码已被其他账号绑定')
  checkCode(accounts, 'edit_mobile', call.data.verify)
  member.phone = accounts
  return new Reply('绑定成功')
}

function closeAccount(call: Call) {
  leave(memberOf(call))
  return new Reply('注销成功')
}

/** Sent without a token: the sharer is the one whom the address names. */
function shareCode({ data }: Call) {
  // When no member is found the card is the platform's own: its logo and name, the veldra code and
  // an empty referrer. A sharer without a nickname shows as their phone in the card, yet the
  // shared title falls back to Veldra.
  const sharer = memberById(Number(data.referrer))
  return {
    avatar: sharer?.avatar ?? 'sandbox://images/logo-veldra.png',
    user_name_view: sharer ? nameOrPhone(sharer) : 'Veldra',
    qrcode: `sandbox://images/qrcode-${sharer?.id ?? 'veldra'}.png`,
    share: {
      // The app itself, one step above the services.
      url: `sandbox://../#/pages/group/user/index?referrer=${sharer?.id ?? ''}`,
      title: sharer?.nickname || 'Veldra',
      content: '邀请您加入 Veldra 商务社群，结识同城企业家',
      image: 'sandbox://images/logo-veldra.png',
    },
  }
}

/**
 * The member service spreads this table together with its other ones, where a later key replaces
 * an equal earlier one, so paths must differ between them. A missing, zero or unreadable level
 * counts as 3 in region/all.
 */
export const account: Service['paths'] = {
  'personal/save': saveProfile,
  'ueditor/index': editorUpload,
  'region/all': ({ data }) => upTo(Number(data.level) || 3),
  'user/center': call => record(memberOf(call)),
  'user/mobileinfo': forMember(({ phone }) => ({ mobile: masked(phone), sjh: phone })),
  'user/editMobile': changePhone,
  'user/youngmain': forMember(({ isYoung }) => ({
    img: 'sandbox://images/banner-young.png',
    title: isYoung ? '青少年模式已开启' : '青少年模式未开启',
    content: [
      '开启后，首页将只展示适合青少年的内容，直播打赏、充值和购物功能暂停使用。',
      '每日使用时长限制为 40 分钟，22 时至次日 6 时无法使用。',
      '该模式由您的账号保存，更换手机后依然有效。',
    ],
    button_title: isYoung ? '关闭青少年模式' : '开启青少年模式',
    button_no_title: '返回',
  })),
  'user/youngset': forMember(member => {
    // The call carries no wanted state: each one flips the mode, so sending it twice restores the
    // first. The answer is worded from the new value.
    member.isYoung = !member.isYoung
    return new Reply(member.isYoung ? '青少年模式已开启' : '青少年模式已关闭')
  }),
  'user/shareqrcode': shareCode,
  'safety/logoutmain': forMember(member => ({
    content: [
      '注销后，您将无法再使用该账号登录，手机号可以重新注册。',
      `账号内的 ${held(member, 'balance').toFixed(2)} 元消费券、${held(member, 'integral')} 积分和全部贡献值将被清空，无法恢复。`,
      '您发布的视频、文章和评论将不再展示。',
      '尚未完成的订单与提现申请将被取消，请先处理完毕。',
    ],
  })),
  'safety/logout': closeAccount,
  /** Signs a page for sharing from inside WeChat. */
  'share/index/signpackage': () => ({
    package: {
      appId: 'wx0000000000000000',
      timestamp: Math.floor(Date.now() / 1000),
      nonceStr: randomUUID().slice(0, 8),
      signature: randomUUID().replaceAll('-', ''),
    },
  }),
}
