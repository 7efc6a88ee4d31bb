/** What the portal's search finds, and the public notices. */
import dayjs from 'dayjs'
import { articles } from './articles'
import { faceOf, nameOf } from './video/people'
import { postsFor } from './video/works'

/**
 * Worked out when the module loads, so in a process that keeps running the dates below stay as
 * they were.
 */
const daysAgo = (days: number) => dayjs().subtract(days, 'day').format('YYYY-MM-DD')

/**
 * Everything follows from the place: with firstDay 16 the third title is 16 + 2 * 3 = 22 days old,
 * with 818 reads and 114 likes. Keep a list to fifteen titles, as the sixteenth would have 132 -
 * 135 = -3 likes.
 */
const written = (titles: string[], firstDay: number) => titles.map((title, at) => ({
  title,
  user_name: ['罗律师', '', '陈会计', '工匠老周'][at % 4],
  create_time: daysAgo(firstDay + at * 3),
  readnum: 940 - at * 61,
  likenum: 132 - at * 9,
}))

/**
 * The six written rows get the covers 20 to 25 here; the articles go in unchanged.
 */
export const news = [...articles, ...written([
  '深圳商友走进智能工厂，现场达成十二项合作',
  '茶叶商户抱团参展，三天签下半年订单',
  '短视频获客月报：装修类内容最受欢迎',
  '直聘上线视频面试，异地招人不用再跑',
  '成都分会成立，首批会员八十六位',
  '电子合同服务向全体会员开放',
], 16).map((row, at) => ({ ...row, fpic: `sandbox://images/cover-news-${at + 20}.png` }))]

export const knowledge = written([
  '采购合同里的定金与订金有什么不同',
  '小规模纳税人怎样开具专用发票',
  '试用期最长可以约定多久',
  '注册商标前要做哪些查询',
  '装修工程验收清单：水电篇',
  '合伙开店，股权怎么分才不伤和气',
  '应收账款催收的四个步骤',
  '劳动合同到期不续签，需要补偿吗',
  '第一次直播带货要准备什么',
  '看懂现金流量表的三个问题',
  '门店选址：人流之外还要看什么',
  '企业年报填报指南',
], 2)

/** They are the short videos' own, and open in their feed. */
export const videos = () => postsFor().map(({ id, author, category, title, pictures }) => ({
  title,
  fpic: pictures[0],
  userface: faceOf(author),
  username: nameOf(author),
  uid: author,
  tid: id,
  classid: category,
}))

/**
 * Newest first: the numbers fall from 24 to 1 as the dates go back by fourteen days. The count
 * stays between 30 and 48; at 3 it is 30 + 21 % 19 = 32.
 */
const admissions = Array.from({ length: 24 }, (_, at) => ({
  title: `第 ${24 - at} 批入驻商户名单公示`,
  content: `<p>经资质审核，本批共有 ${30 + at * 7 % 19} 家商户符合入驻条件，现予公示，公示期为七天。</p>`
    + '<p><img src="sandbox://images/banner-settle.png"></p><p>如有异议，请在公示期内联系在线客服。</p>',
  create_time: daysAgo(20 + at * 14),
}))

/**
 * Ids count through the joined list, so a further article shifts those of all admissions.
 */
export const notices = [...articles, ...admissions].map(({ title, content, create_time }, at) =>
  ({ id: 2701 + at, title, content, create_time, company: at % 2 ? 'Veldra 社群运营部' : 'Veldra 商务合作部' }))
