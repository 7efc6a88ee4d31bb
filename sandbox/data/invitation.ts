/** The invitation that the event service publishes. */

const picture = (name: string) => `sandbox://images/${name}.png`
/**
 * The rest parameter makes data an array whatever is passed: one object gives a list of one, and a
 * title alone gives an empty list. The title is also part of the picture's file name, so rewording
 * it calls for a picture of the new name.
 */
const section = <Content>(title: string, ...data: Content[]) => ({ title_img: picture(`event-title-${title}`), data })
/**
 * The number picks the logo; it runs on from 1 to 5 across the co-organisers and sponsors.
 */
const company = (text: string, subtext: string, at: number) => ({ img: picture(`logo-event-${at}`), text, subtext })
const views = (...numbers: number[]) => numbers.map(at => picture(`event-view-${at}`))

/**
 * The invitation holds this same array as its id_type, so the two can't drift apart; its
 * current_id of 1 names the first entry.
 */
export const participationTypes = [{ id: 1, name: '参会嘉宾' }, { id: 2, name: '参展企业' }, { id: 3, name: '媒体' }]

/**
 * What lies in data differs by section: paragraphs in the foreword, tuples in the agenda, and a
 * single object in most others. The agenda spells out its tuple type so that the third text may be
 * left out, as for arrival and dinner. Optional parts are absent or empty: one guest line has no
 * img, and one sponsor has an empty subtext.
 */
export const invitation = {
  invite: { home_url: picture('event-invitation') },
  foreword: section('前言', '一年将尽，我们想请各位商友坐到一起，聊聊这一年做成的事、走过的弯路，和明年想做的生意。', '本届商友荟以“同行致远”为题，邀请制造、贸易、服务各行业的三百位经营者，分享数字化转型与渠道合作的一线经验。', '诚邀您拨冗出席，我们在珠江边等您。'),
  agenda: section<[string, string, string?]>('活动议程', ['13:30-14:00', '签到入场'], ['14:00-14:20', '开幕致辞', '商友荟理事长 林致远'], ['14:20-15:30', '主题演讲', '中小企业数字化转型的第一步'], ['15:30-16:40', '圆桌对话', '好产品如何找到好渠道'], ['16:40-17:40', '供需对接', '按行业分桌，自由洽谈'], ['18:30-20:30', '答谢晚宴']),
  person: section('出席嘉宾', {
    subtitle: ['与同行者面对面'],
    item: [
      { img: picture('avatar-man-3'), text: '林致远　商友荟理事长' },
      { img: picture('avatar-woman-5'), text: '苏晚晴　云岭茶业创始人' },
      { text: '以及各地商会代表三十余位' },
    ],
    big_img: [picture('banner-alliance')],
    small_img: views(1, 2),
  }),
  co_organizer: section('协办单位', {
    subtitle: ['感谢以下单位协办'],
    item: [company('南沙青年创业者协会', '会务与志愿者', 1), company('湾区跨境物流联合会', '供需对接', 2)],
    middle_img: views(3, 4),
  }),
  sponsor: section('赞助单位', {
    subtitle: ['感谢以下企业支持'],
    item: [company('云岭茶业', '会议用茶', 3), company('青禾文创', '伴手礼', 4), company('远山设计', '', 5)],
    middle_img: [picture('goods-tea-1'), picture('goods-gift-2')],
  }),
  title_sponsor: section('冠名单位', {
    subtitle: ['独家冠名'],
    item: [{ img: picture('banner-aivideo'), text: 'Veldra 数字人', subtext: '让每家企业都有自己的代言人' }],
  }),
  dinner_party: section('答谢晚宴', {
    subtitle: ['江畔夜话', '18:30', '三楼观澜厅'],
    contract: ['订座电话', '020-5550 0101', '020-5550 0102'],
    small_img: ['wine-1', 'fruit-2', 'flower-3', 'tea-4'].map(name => picture(`goods-${name}`)),
  }),
  place: section('活动地点', {
    subtitle: ['江畔会议中心', '广州市海珠区阅江路 88 号'],
    big_img: [picture('banner-event')],
    content: ['会务组', '020-5550 0100'],
  }),
  way: section('交通指引', {
    subtitle: ['如何到达', '会场车位有限，建议乘坐地铁'],
    big_img: [picture('event-map')],
    addr: {
      metro: { title: '地铁', remark: '出站后步行可达', content: [['8 号线 琶洲站', '约 5 分钟'], ['18 号线 磨碟沙站', '约 12 分钟']] },
      airport: { title: '机场', remark: '到达厅有接驳车，整点发车', content: [['白云机场', '约 45 分钟']] },
      railway: { title: '火车站', remark: '以上为驾车时间', content: [['广州南站', '约 30 分钟'], ['广州东站', '约 20 分钟']] },
    },
  }),
  book: section('报名登记'),
  id_type: participationTypes,
  current_id: 1,
}
