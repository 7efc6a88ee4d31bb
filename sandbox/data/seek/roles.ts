/** The personas in which the assistant answers for a member. */
import { state } from '../../state'

export interface Role {
  id: number
  /** The owner; 0 for the service's own. */
  user_id: number
  /** Stands for its owner. Every member has one. */
  isTwin?: boolean
  name: string
  avatar: string
  /** The opening line. */
  hi: string
  introduction: string
  /** The rest of what the editor has sent, its dates in seconds. */
  details?: Record<string, unknown>
}

const samples: [user_id: number, name: string, picture: string, introduction: string][] = [
  [10001, '茶艺师', 'avatar-woman-4', '讲冲泡，也讲每一款茶的来历。'],
  [10001, '礼盒设计顾问', 'avatar-man-5', '按预算和场合配一份企业茶礼。'],
  [10001, '招商经理', 'avatar-man-8', '回答经销商最常问的问题。'],
  [10001, '售后小林', 'avatar-woman-6', '物流、发票、退换，都可以找我。'],
  [10001, '直播助理', 'avatar-woman-9', '帮你准备下一场直播的话术。'],
  [0, '创业导师', 'icon-lightbulb', '陪你把想法捋成计划。'],
  [0, '文案高手', 'icon-pen-line', '标题、海报、朋友圈，一句话说到位。'],
  [0, '面试官', 'icon-briefcase-business', '模拟一场面试，指出可以改进的地方。'],
  [0, '旅行管家', 'icon-plane', '出差和团建的行程交给我。'],
]

export const roles = () => state<Role[]>('seek-roles', () => [
  {
    id: 1,
    user_id: 10001,
    isTwin: true,
    name: '静怡的分身',
    avatar: 'sandbox://images/avatar-woman-1.png',
    hi: '你好，茶礼的事尽管问我。',
    introduction: '做茶十年，以茶会友。',
    details: {
      gender: '1',
      birthday: 573_220_800,
      personality: [1, 3],
      hobby: [2],
      school: [{ name: '华南农业大学', start_time: 1_157_112_000, end_time: 1_277_899_200, experience: '茶学专业。' }],
    },
  },
  ...samples.map(([user_id, name, picture, introduction], at) =>
    ({ id: at + 2, user_id, name, avatar: `sandbox://images/${picture}.png`, hi: `你好，我是${name}。`, introduction })),
])

export const roleById = (id: number) => roles().find(role => role.id === id)
