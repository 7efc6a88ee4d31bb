/** Finds the outline icon that fits a word. */
import nodes from 'lucide-static/icon-nodes.json'
import tags from 'lucide-static/tags.json'
import { type Tone, tones } from './svg'

type Shape = [tag: string, attributes: Record<string, string>]
/**
 * Looking up a name that the set lacks gives undefined. glyphFor uses that as its test for an
 * icon's name, and glyph draws a circle instead.
 */
const shapes = nodes as unknown as Record<string, Shape[]>

/** The app's own subjects, with what a banner says of them. */
const subjects: [words: RegExp, glyph: string, tone: Tone, headline: string, line: string][] = [
  [/alliance|union|lianmeng/, 'handshake', tones.teal, '商友联盟', '找对伙伴，生意更近一步'],
  [/recruit|boss|job|hire|resume/, 'briefcase-business', tones.green, '直聘', '和负责人直接谈'],
  [/aivideo|digital|studio|avatar-?maker/, 'scan-face', tones.blue, 'AI 数字人', '一张照片，讲好你的产品'],
  [/brain/, 'brain', tones.violet, 'AI 大脑', '让企业的经验会说话'],
  [/seek|assistant|consult|^ai$/, 'bot-message-square', tones.sky, 'AI 咨询', '经营上的事，随时问一问'],
  [/video|dsp/, 'circle-play', tones.coral, '短视频', '一分钟，看懂一家企业'],
  [/live|stream/, 'radio', tones.rose, '直播间', '今晚八点，工厂里见'],
  [/college|school|course|train/, 'graduation-cap', tones.amber, '商学院', '每周一课，学以致用'],
  [/legal|law/, 'scale', tones.slate, '法务课堂', '把风险留在签约之前'],
  [/golden|financ|bank/, 'landmark', tones.rose, '财税学院', '看懂账本，走稳每一步'],
  [/engineer|project|build/, 'hard-hat', tones.clay, '工程项目', '项目、班组、材料，一处对接'],
  [/headline|news|^top$|article|zixun/, 'newspaper', tones.blue, '商圈头条', '十分钟读完行业要闻'],
  [/ipmake|^ip$|brand|showcase/, 'contact-round', tones.coral, '企业名片', '一页说清你是谁'],
  [/mall|shop|store/, 'shopping-bag', tones.rose, '严选商城', '源头好物，商友专享'],
  [/bizgroup|chat|message|quotient/, 'messages-square', tones.teal, '商群', '同城同行，聊出机会'],
  [/delicate|event|signup|activity/, 'calendar-heart', tones.rose, '线下活动', '见一面，胜过百条消息'],
  [/settle|merchant|apply|join/, 'store', tones.teal, '商家入驻', '三步开店，当天上架'],
  [/knowledge|wiki/, 'book-open-text', tones.sky, '知识库', '前人走过的路，写在这里'],
  [/coupon|voucher|ticket/, 'ticket-percent', tones.coral, '消费券', '好价格留给自己人'],
  [/point|integral|jifen/, 'coins', tones.amber, '积分', '每天签到，天天有礼'],
  [/partner|distribut|grade|vip/, 'crown', tones.amber, '合伙人', '一起把事情做大'],
  [/income/, 'trending-up', tones.green, '分享收益', '每一次分享都算数'],
  [/balance|wallet|withdraw/, 'wallet', tones.teal, '钱包', '每一笔都清楚'],
  [/bill/, 'scroll-text', tones.slate, '账单', '来龙去脉，一目了然'],
  [/order/, 'receipt-text', tones.blue, '订单', '进度随时可查'],
  [/invite|share/, 'gift', tones.rose, '邀请有礼', '好东西，和朋友分享'],
  [/young|teen/, 'sprout', tones.green, '青少年模式', '陪孩子健康上网'],
  [/^home/, 'house', tones.teal, 'Veldra', '商友都在用的生意社区'],
  [/more|all|apps/, 'layout-grid', tones.slate, '全部应用', '需要的都在这里'],
  [/service|kefu/, 'headset', tones.sky, '客户服务', '有问必答'],
]

/**
 * A row of the table without its pattern, so that callers can take the icon, the tone or the
 * banner's words by name.
 */
export interface Subject {
  glyph: string
  tone: Tone
  headline: string
  line: string
}

/** What the app means by a word such as "recruitment". */
export function subjectOf(word: string): Subject | undefined {
  // The first matching row wins, so the order of the table matters: "aivideo" has to meet its own
  // row before the one for "video". Most patterns have no anchors and also match inside longer
  // words, and none ignores case, so the word must come in lower case.
  const found = subjects.find(([words]) => words.test(word))
  return found && { glyph: found[1], tone: found[2], headline: found[3], line: found[4] }
}

/** Words that the icons are filed under too widely. */
const meant: Record<string, string> = { home: 'house', history: 'clock', address: 'map-pin', favorite: 'star', collect: 'star', empty: 'inbox' }
/**
 * Turned into pairs once, when the module loads, as glyphFor may have to walk through the whole
 * list for a single word.
 */
const tagged = Object.entries(tags as Record<string, string[]>)

/** An icon by the app's subject, its own name, or one of the words it is filed under. */
export function glyphFor(text: string): string | undefined {
  // Parts without a lower-case letter, such as numbers, are dropped: "address_2" leaves only
  // "address". With no part left, the search by tags finds nothing.
  const words = text.split(/[-_.]/).filter(word => /[a-z]/.test(word))
  // Three attempts, from the narrowest to the widest. The whole text is tried as a name before its
  // parts, so a hyphenated icon is not mistaken for the one called by its first half. "address_2"
  // is no icon, but its part "address" is exchanged for "map-pin". By tags, the first icon in the
  // list's own order wins, whichever of the words it is filed under.
  return subjectOf(text)?.glyph
    ?? [text, ...words].map(word => meant[word] ?? word).find(word => shapes[word])
    ?? tagged.find(([, filed]) => words.some(word => filed.includes(word)))?.[0]
}

/** Draws an icon of the given size with its middle at (x, y). */
export function glyph(name: string, x: number, y: number, size: number, colour: string, weight = 1.75) {
  const body = (shapes[name] ?? shapes.circle!).map(([tag, attributes]) =>
    `<${tag} ${Object.entries(attributes).map(([key, value]) => `${key}="${value}"`).join(' ')}/>`).join('')
  // The icons are drawn on a grid of 24, so the scale is size / 24 and the shift is half the size.
  // At (48, 48) and size 54 that is a shift of 21 and a scale of 2.25. The line's weight is scaled
  // along with it: 2.2 comes out as 4.95. The emoji's filled hearts rely on this group's fill
  // being the first in the text.
  return `<g transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 24})" fill="none" stroke="${colour}" `
    + `stroke-width="${weight}" stroke-linecap="round" stroke-linejoin="round">${body}</g>`
}
