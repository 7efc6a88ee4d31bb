/*
 * Declares the member centre's screens by their path below its folder; `memberCenter` alone sets
 * `pullDown`, and none sets `ownBar`.
 */
import { screens } from '@/platform/screens'

export default screens('pages/memberCenter', {
  'changeInformation': { title: '会员资料' },
  'functionPage/feedback': { title: '意见反馈' },
  'accountSetting': { title: '账号设置' },
  'functionPage/setPwd': { title: '密码修改' },
  'functionPage/changeThePhoneNumber': { title: '更换手机号' },
  'memberCenter': { title: '会员中心', pullDown: true },
  'bindPhone': { title: '绑定手机号' },
})
