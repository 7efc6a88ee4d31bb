/** Who has told the live service about themselves, and who belongs to which team. */
import { state } from '../../state'
import { memberById } from '../members'

export interface Person {
  realName: string
  idcard: string
  /** Ids of province, city and, where it has some, district. */
  area: number[]
  address: string
  intro: string
  portrait: string
}

export interface Teammate extends Person {
  team: number
  uid: number
  /** 0 pending, 1 passed, 2 rejected. */
  status: number
}

/** By member id, as their latest application had it. */
export const applicants = () => state<Record<number, Person>>('live-applicants', () => ({}))

const rows: [team: number, uid: number, status: number, intro: string][] = [
  [10001, 10014, 1, '茶艺师，直播间里负责冲泡和讲解。'],
  [10001, 10015, 1, '摄像和灯光，让每一杯茶汤都好看。'],
  [10001, 10016, 1, '场控，也管选品和售后。'],
  [10001, 10017, 1, '剪辑，把每场直播做成短片。'],
  [10001, 10018, 0, '做过三年带货主播，家里种单丛，想和你们一起讲茶。'],
  [10001, 10019, 0, '评茶员，普通话和粤语都能播。'],
  [10002, 10020, 1, '算法工程师，负责现场演示。'],
  [10002, 10021, 1, '售前顾问，回答大家的提问。'],
  [10008, 10011, 1, '第三代传人，扎灯骨二十年。'],
  [10009, 10015, 1, '主创建筑师。'],
  [10013, 10017, 1, '领队，也是潜水教练。'],
]

export const teammates = () => state('live-teammates', () => rows.flatMap(([team, uid, status, intro]): Teammate[] => {
  const member = memberById(uid)
  if (!member) return []
  const { nickname: realName, avatar: portrait } = member
  const home = { area: [440000, 440100, 440106], address: '体育西路1号' }
  return [{ team, uid, status, intro, realName, portrait, idcard: `4401061990010${uid}`, ...home }]
}))

export const teamOf = (id: number) => teammates().filter(({ team, status }) => team === id && status === 1)
