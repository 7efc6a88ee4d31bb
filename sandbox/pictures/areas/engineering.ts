/*
 * Draws the engineering pages: tags, banners, list switches, buttons, building sites, certificates
 * and form headers. Most of the numbered or named pictures go through ending, which takes the last
 * part of the name as an index or key into a list in this module. The patterns at the bottom hold
 * those endings within the lists, so a list and its pattern have to change together.
 */
import { glyph } from '../glyphs'
import { centred, type Drawings, line, pill, text, wash } from '../parts'
import { brand, svg, type Tone, tones } from '../svg'

/**
 * Takes what follows the last hyphen: engineering-tag-2 gives 2. Splitting yields at least one
 * part, so a name without a hyphen comes back whole.
 */
const ending = (words: string) => words.split('-').at(-1)!

function tag(words: string) {
  // Tags count from 1, so ending 2 picks index 1, the coral one. The pattern admits 1 to 3, which
  // is what makes the assertion hold.
  const [name, tone] = ([['项目', tones.blue], ['采购', tones.coral], ['中标', tones.green]] as const)[Number(ending(words)) - 1]!
  return svg(80, 40, `<rect width="80" height="40" rx="8" fill="${tone.deep}"/>${text(40, 29, 25, '#fff', name, centred)}`)
}

const banners: [icon: string, tone: Tone, headline: string, line: string][] = [
  ['building', brand, '好工程，一手掌握', '工程 · 采购 · 中标，每日更新'],
  ['bell-ring', tones.blue, '商机不再错过', '按地区和主营业务订阅'],
  ['hard-hat', tones.coral, '组建您的团队', '让更多甲方找到您'],
  ['crown', tones.amber, '升级 VIP', '快速置顶，提高曝光率'],
]

function banner(words: string) {
  // Banners count from 0, unlike the tags, so the ending is the index itself. A fifth banner also
  // needs a wider pattern than [0-3].
  const [icon, tone, headline, more] = banners[Number(ending(words))]!
  return svg(750, 360, `${wash(750, 360, tone.light, tone.soft, 20)}<circle cx="600" cy="180" r="105" fill="#fff" opacity=".65"/>`
    + glyph(icon, 600, 180, 120, tone.deep, 1.5) + text(44, 172, 50, tone.deep, headline) + text(46, 224, 26, tone.deep, more, 'opacity=".8"'))
}

function listSwitch(words: string) {
  // The state is told by the end of the name and the subject by teams anywhere in it:
  // engineering-switch-teams-off is the hard hat in grey on white. Without -off the switch is
  // white on brand colour.
  const [ground, ink] = words.endsWith('-off') ? ['#fff', '#4a5258'] : [brand.deep, '#fff']
  const [icon, name] = words.includes('teams') ? ['hard-hat', '找团队'] : ['building', '找项目']
  return svg(340, 104, `<rect width="340" height="104" rx="24" fill="${ground}"/>${glyph(icon, 108, 52, 44, ink, 2)}${text(144, 64, 32, ink, name)}`)
}

/**
 * The keys are the endings that the button pattern lists; a new key has to be added there too.
 */
const buttons: Record<string, [label: string, width: number, ground: string, ink: string]> = {
  follow: ['＋ 关注', 340, brand.light, brand.deep],
  followed: ['已关注', 340, '#f1f3f4', '#5c6369'],
  contact: ['立即联系', 340, brand.deep, '#fff'],
  subscribe: ['去订阅', 200, brand.deep, '#fff'],
}

function button(words: string) {
  const [label, width, ground, ink] = buttons[ending(words)]!
  return pill(width, 88, 34, ground, ink, label)
}

/** Houses going up under a crane. */
function site(words: string) {
  // The shot number alone decides tone and heights, so the same name gives the same site. Shot 4
  // takes tone 4 % 3 = 1, amber.
  const shot = Number(ending(words))
  const tone = [tones.sky, tones.amber, tones.slate][shot % 3]!
  const houses = [0, 1, 2, 3, 4].map(at => {
    // Houses stand 92 apart and are 80 wide, leaving gaps of 12. The remainder keeps heights
    // between 110 and 259: shot 4, house 2 gives 6 * 53 = 318, 318 % 150 = 18, so 128.
    const [x, height] = [30 + at * 92, 110 + (shot + at) * 53 % 150]
    // The windows are one thick dashed line: 56 wide and centred on the house, with dashes of 8
    // and gaps of 16 making the floors. It starts 14 below the roof, so taller houses get more
    // floors.
    return `<path d="M${x} 360v-${height}h80V360z" fill="${at % 2 ? tone.main : tone.deep}" opacity=".75"/>
      <path d="M${x + 40} ${374 - height}V350" stroke="#fff" stroke-width="56" stroke-dasharray="8 16" opacity=".5"/>`
  })
  return svg(750, 360, `${wash(750, 360, tone.soft, tone.light)}${houses.join('')}
    <path d="M630 360V30h18v330M470 76h250M490 76l149-46 70 46M520 76v80m-22 0h44" fill="none" stroke="${tones.amber.main}" stroke-width="7" stroke-linejoin="round"/>`)
}

/**
 * Ending 0 names the quality award; any other digit that the pattern admits gets the safety one.
 */
const certificate = (words: string) => svg(700, 440, `${wash(700, 440, '#fffaf0', tones.amber.light)}
  <rect x="20" y="20" width="660" height="400" fill="none" stroke="${tones.amber.main}" stroke-width="5"/>`
  + glyph('award', 350, 130, 110, tones.amber.main, 1.5) + text(350, 265, 52, tones.amber.deep, '荣誉证书', centred)
  + text(350, 330, 28, tones.amber.deep, ending(words) === '0' ? '年度优质工程奖' : '安全文明示范工地', centred))

const upgrade = () => svg(702, 130, wash(702, 130, '#3b3630', '#23211f', 20) + glyph('crown', 66, 65, 56, tones.amber.soft, 1.8)
  + text(116, 58, 32, tones.amber.soft, '升级VIP') + text(116, 96, 23, tones.amber.soft, '找人找项目快人一步', 'opacity=".8"')
  + `<rect x="520" y="36" width="152" height="58" rx="29" fill="${tones.amber.soft}"/>${text(596, 74, 26, '#3b3630', '立即开通', centred)}`)

/**
 * The parameter line is the smaller text under the headline and hides the imported line function
 * inside this helper.
 */
const head = (from: string, to: string, ink: string, icon: string, words: string, line: string) =>
  svg(750, 300, `${wash(750, 300, from, to, 20)}<circle cx="620" cy="150" r="170" fill="#fff" opacity=".08"/>`
  + glyph(icon, 620, 150, 130, ink, 1.3) + text(48, 146, 48, ink, words) + text(48, 198, 26, ink, line, 'opacity=".9"'))

const medallion = (icon: string, tone: Tone) => svg(200, 200, `<circle cx="100" cy="100" r="98" fill="${tone.light}"/>`
  + `<circle cx="100" cy="100" r="72" fill="${tone.main}"/>${glyph(icon, 100, 100, 80, '#fff', 2)}`)

const recommended = () => svg(88, 40, `<path d="M20 0h68v20a20 20 0 0 1-20 20H0V20A20 20 0 0 1 20 0z" fill="${tones.coral.deep}"/>`
  + text(44, 28, 23, '#fff', '推荐', centred))

/**
 * In the button pattern follow comes before followed, yet both match, because the dot after the
 * group makes the search go on to the longer word.
 */
export default [
  [/\/engineering-tag-[1-3]\./, tag],
  [/\/engineering-banner-[0-3]\./, banner],
  [/\/engineering-switch-/, listSwitch],
  [/\/engineering-button-(follow|followed|contact|subscribe)\./, button],
  [/\/engineering-site-\d+\./, site],
  [/\/engineering-certificate-\d\./, certificate],
  [/\/engineering-upgrade\./, upgrade],
  [/\/engineering-title\./, () => svg(132, 44, text(0, 34, 33, '#1d2226', '工程联盟'))],
  [/\/engineering-share\./, () => line('share-2')],
  [/engineering\/settledbanner\./, () => head(brand.deep, brand.main, '#fff', 'hard-hat', '入驻工程联盟', '完成认证，承接更多好项目')],
  [/engineering\/vipbanner\./, () => head('#23262d', '#4a4438', '#f3d9a4', 'crown', '工程联盟 VIP', '让好项目和好团队先看到你')],
  [/engineering\/releasesuccessimg\./, () => medallion('check', brand)],
  [/engineering\/aibusinessimg\./, () => medallion('bell-ring', brand)],
  [/engineering-recommended\./, recommended],
] satisfies Drawings
