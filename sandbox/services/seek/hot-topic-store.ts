/** The hot topics as the service keeps them, and those that it starts with. */
import { articles } from '../../data/articles'
import { state } from '../../state'

/**
 * Defines the shape of topics and remarks, and fills the board with samples worked out from their
 * place in the list. Topics hold their comments and comments their replies, so removing one
 * removes all below it. Likes, favourites and readings are kept as lists of member ids or times,
 * and the figures are counted from them on demand. Whether a topic is published isn't stored
 * either: statusOf derives it from age and text.
 */
export interface Remark {
  id: number
  by: number
  content: string
  /** In milliseconds. */
  time: number
  likers: number[]
}

export interface Comment extends Remark {
  /**
   * The id of the member whom the reply answers.
   */
  replies: (Remark & { to: number })[]
}

export interface Topic {
  id: number
  by: number
  title: string
  content: string
  imgs: string[]
  category: number
  time: number
  /** When each reading was. */
  readings: number[]
  likers: number[]
  keepers: number[]
  comments: Comment[]
}

const hour = 3_600_000
/**
 * Gives member ids from 10008 to 10021, going round: people(3, 12) is 10020, 10021, 10008. Up to
 * 14 of them are distinct, as a list of likers needs.
 */
const people = (count: number, from = 0) => Array.from({ length: count }, (_, at) => 10008 + (from + at) % 14)
/**
 * Writes the content of a remark as JSON pieces: the text, then the emoji's number if there is
 * one.
 */
const said = (text: string, emoji?: number) =>
  JSON.stringify([{ type: 'text', conten: text }, ...emoji ? [{ type: 'img', conten: String(emoji) }] : []])
const opinions = ['说到点子上了', '我们公司正好遇到这个问题', '已转给同事学习', '有没有更具体的案例？', '第二点很实用', '期待下一篇']

const stories = [
  ['小店用上 AI 客服之后', '夜里的询价不再漏掉，店员白天只处理要拍板的事。\n\n上线前先把常见的五十个问题写清楚，比挑工具更要紧。答不上来的转给人，别让它硬猜。'],
  ['账期从九十天谈到四十五天', '我们没有催，而是给提前付款的客户让了一个点。\n\n半年下来，省下的贷款利息比让出去的还多，对账的电话也少了一半。'],
  ['展会回来的名片怎么跟进', '当晚分成三堆：要报价的、要样品的、只是聊过的。\n\n第一堆两天内回复，第二堆一周内寄出，第三堆每季度问候一次就够了。'],
  ['工厂直播三个月的得与失', '观众最爱看的不是成品，而是生产线。\n\n订单多来自直播后的私信，所以比主播更重要的，是那个及时回消息的人。'],
  ['招第一位销售之前', '老板自己先卖出十单，把客户问过的话都记下来。\n\n这份记录就是培训手册。连老板都卖不动的东西，新人更卖不动。'],
  ['库存盘点不必停业', '把货架分成十二个区，每周盘一个区，一个季度正好一轮。\n\n差异当天查，隔了一个月就没人记得原因了。'],
  ['合同里最容易漏的三句话', '验收的期限、逾期的责任、争议在哪里解决。\n\n平时用不上，用上的时候，每一句都值钱。'],
  ['老客户为什么不再下单', '我们回访了四十位流失的客户，嫌贵的只有六位。\n\n多数人的理由是：对接的人换了，没有人再联系过他。'],
].map(([title, content]) => ({ title: title!, content: content! }))

function sampleTopics(): Topic[] {
  const now = Date.now()
  const written = [...stories, ...articles]
  // Holds the phrase that statusOf turns down. Being last, it goes to 10001, who so starts with a
  // rejected topic.
  const advert = { title: '加微信，带你稳赚不赔', content: '名额有限，先到先得。' }
  let id = 1000
  return [...written, advert].map(({ title, content }, at) => {
    // The gaps widen with the place: 1, 4, 13 and 28 hours ago for the first four. That gives the
    // list its order, newest first.
    const time = now - (1 + at * at * 3) * hour
    // Remarks are dated so that they follow what they belong to. The first topic is 60 minutes old
    // and its oldest comment 46; replies are at most 6 minutes old there, and the newest comment
    // 10.
    const remark = (by: number, place: number, minutesAgo: number) => ({
      id: ++id,
      by,
      content: said(opinions[place % 6]!, place % 3 ? undefined : place + 1),
      time: now - minutesAgo * 60_000 * (at + 1),
      likers: people(place * 5 % 7),
    })
    return {
      id: at + 1,
      by: at % 3 === 1 || at === written.length ? 10001 : 10008 + at % 14,
      title,
      content: content.replaceAll('</p>', '\n\n').replace(/<[^>]+>/g, '').trim(),
      imgs: Array.from({ length: [3, 1, 0, 4][at % 4]! }, (_, place) => `sandbox://images/topic-${at}-${place}.png`),
      category: at % 2 ? 1 : 2,
      time,
      readings: Array.from({ length: 30 + at * 7 % 50 }, (_, place) => now - (now - time) * (place % 20) / 20),
      likers: people(12 - at % 9, at),
      keepers: people(at * 3 % 7, at),
      comments: people(at ? at % 4 : 13, at).map((by, place) => ({
        ...remark(by, place, 10 + place * 3),
        replies: people(place ? 0 : 3, at + 5).map((replier, turn) =>
          ({ ...remark(replier, turn + 2, 2 + turn * 2), to: by })),
      })),
    }
  })
}

/**
 * The sample fans came 0, 11, 44, 99 hours ago and so on up to 704, so at first two fall within
 * one day, four within seven and all nine within thirty.
 */
export const board = () => state('seek-hot-topics', () => ({
  /** Newest first. */
  topics: sampleTopics(),
  follows: people(9).map((fan, at) => ({ fan, of: 10001, time: Date.now() - at * at * 11 * hour })),
  lastId: 5000,
}))

/**
 * One counter serves topics, comments and replies. It starts above 5000, while the sample remarks
 * count up from 1001.
 */
export const nextId = () => ++board().lastId

/** A review takes a second and a half, and passes whatever promises no sure gains. */
export function statusOf({ title, content, time }: Topic) {
  // 0 is under review, 1 published and 2 turned down. It is worked out on each call, so no timer
  // has to move a topic on.
  if (Date.now() - time < 1500) return 0
  return (title + content).includes('稳赚不赔') ? 2 : 1
}
