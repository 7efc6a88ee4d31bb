/** The anchors and lives that the sandbox starts with. */
import dayjs from 'dayjs'
import { allMembers, memberById } from '../members'
import type { Anchor, Live } from './records'

/**
 * An empty company makes the anchor a person, shown under the member's nickname. The order counts
 * too: `sampleFans` picks followers by a row's position, so moving a row changes who follows whom.
 */
const anchorRows: [id: number, company: string, categories: number[], intro: string][] = [
  [10001, '静怡茶事', [21, 221], '做茶十二年，每周三晚上在直播间开一泡新茶。'],
  [10002, '云栖智能', [33, 113], '用智能科技帮工厂和工地省下每一度电。'],
  [10005, '', [41, 231], '成都土著，带你走街串巷，边吃边逛。'],
  [10008, '岭南灯彩工坊', [43, 222], '三代人的花灯手艺，一盏灯要过十八道工序。'],
  [10009, '浩然建筑设计', [11, 12, 13], '从方案到落地，讲清楚每一张图纸。'],
  [10010, '', [31, 51], '执业律师，专讲小企业用得上的合同常识。'],
  [10012, '', [42, 22], '一年两百天在山里，把好风景带给你。'],
  [10013, '永康海岛旅行', [422, 32, 52], '只做小团，只去人少的海。'],
]

export const sampleAnchors = () => anchorRows.flatMap(([id, company, categories, intro]): Anchor[] => {
  const member = memberById(id)
  // A row without a member yields an empty list, which `flatMap` drops. `sampleFans` reads the
  // rows directly and keeps its key all the same.
  if (!member) return []
  const { nickname, avatar } = member
  return [{ id, isCompany: Boolean(company), name: company || nickname, avatar, intro, categories, hasAgreed: true }]
})

type Row = [anchor: number, clip: string, title: string]

const running: Row[] = [
  [10008, 'lanterns', '花灯是怎样扎出来的：老师傅现场开工'],
  [10002, 'city', '智慧园区夜间巡检，带你看看后台'],
  [10012, 'hills', '云上徒步，此刻的山顶'],
]

const announced: Row[] = [
  [10001, 'tea', '春茶预售：三款单丛同台开汤'],
  [10009, 'city', '旧厂房改造的五个关键决定'],
  [10010, 'pond', '签合同前，先看这七个地方'],
  [10013, 'sea', '海岛小团线路发布会'],
  [10005, 'lanterns', '锦里灯会，陪你逛到打烊'],
]

/**
 * Seven rows make each episode span seven ids, and the sample notices rely on it: lives 301, 308,
 * 315 and 322 are the first row's episodes five to two, all by anchor 10001. Adding or removing a
 * row, or moving the first, points notices at other lives.
 */
const series: Row[] = [
  [10001, 'tea', '静怡的茶桌'],
  [10002, 'city', '工厂里的人工智能'],
  [10013, 'sea', '去看海'],
  [10005, 'lanterns', '夜游成都'],
  [10001, 'pond', '园林里的茶会'],
  [10012, 'hills', '山中一日'],
  [10009, 'city', '读懂一栋楼'],
]
const episodes = ['这一年的收获', '幕后的故事', '你问我答', '行家怎么看', '从头说起']
/**
 * Newest first: index 0 is episode five and, through `sampleLives`, starts yesterday evening; each
 * next live is two days older.
 */
const ended = episodes.flatMap((episode, at) =>
  series.map(([anchor, clip, name]): Row => [anchor, clip, `${name} 第${episodes.length - at}期：${episode}`]))

/** Some of the sample members, other ones for each number. */
const some = (number: number, every: number) =>
  allMembers().map(({ id }) => id).filter(id => id <= 10021 && (id + number) % every === 0)

/**
 * Ids and figures follow from the position alone. The remainder binds before the sum: for the
 * eighth ended live, 7 * 677 % 4200 is 539, which gives 2039 seconds.
 */
function livesOf(rows: Row[], stage: Live['stage'], firstId: number, startOf: (at: number) => dayjs.Dayjs) {
  return rows.map(([anchor, clip, title], at): Live => ({
    id: firstId + at,
    anchor,
    title,
    stage,
    cover: `sandbox://videos/live-${clip}.jpg`,
    video: `sandbox://videos/live-${clip}.mp4`,
    start: startOf(at).format('YYYY-MM-DD HH:mm:00'),
    seconds: stage === 'ended' ? 1500 + at * 677 % 4200 : 0,
    views: stage === 'announced' ? 0 : 180 + (firstId + at) * 379 % 4100,
    bookedBy: stage === 'announced' ? some(at, 2 + at % 3) : [],
    collectedBy: stage === 'ended' ? some(at, 4) : [],
  }))
}

const evening = (days: number) => dayjs().add(days, 'day').hour(20).minute(0)

/** Running from 101, announced from 201, ended from 301. */
export const sampleLives = () => [
  ...livesOf(running, 'running', 101, at => dayjs().subtract(12 + at * 17, 'minute')),
  ...livesOf(announced, 'announced', 201, at => evening(2 + at * 2)),
  ...livesOf(ended, 'ended', 301, at => evening(-1 - at * 2)),
]

/** For each anchor, who follows. */
export const sampleFans = () =>
  Object.fromEntries(anchorRows.map(([id], at) => [id, some(at, 2).filter(fan => fan !== id)]))
