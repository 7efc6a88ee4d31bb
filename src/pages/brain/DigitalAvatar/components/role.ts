/** A role between the service's form and the editor's. */
import dayjs from 'dayjs'
import type { AvatarRole, RoleHistoryEntry } from '@/api/seek'
import type { Id } from '@/api/service'

export const blankEntry = (): RoleHistoryEntry => ({ name: '', start_time: '', end_time: '', experience: '' })

/** No control shows these; the service expects them all the same. */
const unseen = {
  xingxiang: '美妆博主',
  shengying: '东北老铁',
  miaoshuyushow: false,
  chanpinshow: false,
  ...Object.fromEntries(['reply', 'dialog', 'ziliaoku', 'wx', 'phone', 'miaoshuyu', 'share', 'product'].map(key => [key, ''])),
}

export const blankRole = (personal_identity: string): AvatarRole => ({
  avatar: '',
  name: '',
  gender: '',
  birthday: '',
  introduction: '',
  hi: '',
  personal_identity,
  personality: [],
  hobby: [],
  ability: '',
  output: '',
  net_url: '',
  net_name: '',
  school: [],
  society: [],
  wechat: undefined,
  mobile: undefined,
  ...unseen,
})

/** A day that was never set comes as 0 or empty, and must not turn into 1970. */
const formatDate = (seconds?: Id) => Number(seconds) ? dayjs.unix(Number(seconds)).format('YYYY-MM-DD') : ''

const editableHistory = (entries?: RoleHistoryEntry[] | null) => entries?.length
  ? entries.map(entry => ({ ...entry, start_time: formatDate(entry.start_time), end_time: formatDate(entry.end_time) }))
  : [blankEntry()]

export const editableRole = (stored: AvatarRole): AvatarRole => ({
  ...stored,
  birthday: formatDate(stored.birthday),
  gender: Number(stored.gender) || 0,
  school: editableHistory(stored.school),
  society: editableHistory(stored.society),
})

/** Until the service names its own. */
export const usualHints: Record<string, string> = {
  introduction: '简单介绍你的分身，让大家更加了解如何与TA对话，友好地做个自我介绍吧',
  hi: '开场白是你的智能体对用户说的第一句话，友好地做个自我介绍吧,也可点击右上角AI生成',
  personal_identity: '示例：你是旅游达人，充满热情和乐观精神,拥有丰富的旅游经验和独特见解',
  ability: '示例：你熟悉各类旅游目的地和行程规划，能提供个性化的旅游建议和服务，让用户享受到更美好的旅程',
  output: '你是旅游达人，充满热情和乐观精神，拥有丰富的旅游经验和独特见解',
  school: '请输入学校名',
  school_experience: '请输入在校经历',
  society: '请输入单位名称',
  society_experience: '请输入在职经历',
  net_url: '输入你的宣传网址',
  net_name: '输入你的宣传名称',
  wechat: '输入你的微信号',
  mobile: '输入你的手机号',
}
