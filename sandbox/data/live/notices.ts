/** What the live service's system messages say. */
import dayjs from 'dayjs'
import { memberById } from '../members'
import type { Notice } from './records'

type Told = Omit<Notice, 'id' | 'to' | 'time' | 'isRead'>

const screens = '/pages/livebroadcast'

export const applied = (name: string, uid: number, team: number, screen = 'toexamineunionteam'): Told =>
  ({ type: 1, name, title: '申请加入您的直播团队', text: '去审核', url: `${screens}/${screen}?uid=${uid}&team_id=${team}` })

/** Its link names the message itself, so that must have its `id`. */
export const violated = (id: number, live: number, finding: string): Told => ({
  type: 2,
  title: '违规通知',
  type_text: '直播违规',
  detail: `您的直播因“${finding}”受到警告，如有异议可以申诉。`,
  text: '查看详情',
  url: `${screens}/violationdetails?id=${id}`,
  violation: { live, finding },
})

const ago = (days: number) => dayjs().subtract(days, 'day').format('YYYY-MM-DD 09:30:00')
const applicant = (uid: number, screen?: string) => applied(memberById(uid)?.nickname ?? '', uid, 10001, screen)

/** Those of the first sample member. She has appealed against all violations but the newest. */
export const sampleNotices = () => [
  violated(1, 322, '背景音乐未获授权'),
  violated(2, 315, '展示站外联系方式'),
  violated(3, 308, '长时间离开镜头'),
  violated(4, 301, '使用绝对化用语'),
  applicant(10019, 'Settledexamine'),
  applicant(10018),
].map((told, at): Notice => ({ ...told, id: at + 1, to: 10001, time: ago([42, 28, 14][at] ?? 1), isRead: at < 3 }))
  .reverse()
