/** The two pictures of the first-run guide, each the size of a phone's screen; of a lower one they fill the width. */
import { glyph, subjectOf } from './glyphs'
import { tile } from './graphics'
import { person } from './portrait'
import { brand, fade, font, luckOf, svg, tones } from './svg'

/**
 * Headline lines have their baselines at 236 and 324 and the small line is fixed at 398, so there
 * is room for two. The body comes before the words and stays beneath them. Slicing from the top
 * makes the picture cover its frame, and what does not fit is cut at the bottom.
 */
const sheet = (top: string, headline: string[], line: string, body: string) =>
  svg(750, 1624, fade(top, '#ffffff', fill => `<path d="M0 0h750v1624H0z" fill="${fill}"/>`) + body
    + `<g ${font} text-anchor="middle">${headline.map((words, at) =>
      `<text x="375" y="${236 + at * 88}" font-size="64" font-weight="700" fill="#16393c">${words}</text>`).join('')}
      <text x="375" y="398" font-size="29" fill="#5b7b7e">${line}</text></g>`).replace('<svg', '<svg preserveAspectRatio="xMidYMin slice"')

/** Everything around one middle. */
function community() {
  // Spreads the words evenly round (375, 900), clockwise because y grows downwards. With four
  // words, radius 196 and start -0.5, the first tile lands near (547, 806) and the next, a quarter
  // turn on, near (469, 1072).
  const around = (words: string[], radius: number, start: number, size: number) => words.map((word, at) => {
    const angle = start + at / words.length * 2 * Math.PI
    // Each word must match a subject, or taking the result apart throws.
    const { glyph: icon, tone } = subjectOf(word)!
    return tile(icon, tone, 375 + Math.cos(angle) * radius, 900 + Math.sin(angle) * radius, size)
  }).join('')
  // The dashed circles have the same radii, 196 and 318, as the two calls at the end, so the tiles
  // sit on them; change both together. Tiles come last to cover the dashes. The outer ones reach
  // at most 318 + 41 = 359 from the middle, which just fits the half width of 375.
  return `<text x="375" y="1316" ${font} font-size="28" text-anchor="middle" fill="#5b7b7e">向左滑动，继续 ›</text>
    <circle cx="375" cy="900" r="460" fill="#fff" opacity=".4"/><circle cx="375" cy="900" r="330" fill="#fff" opacity=".55"/>
    <g fill="none" stroke="${brand.main}" stroke-opacity=".28" stroke-width="2.5" stroke-dasharray="3 12" stroke-linecap="round">
    <circle cx="375" cy="900" r="196"/><circle cx="375" cy="900" r="318"/></g>
    <circle cx="375" cy="912" r="104" fill="${brand.deep}" opacity=".1"/><circle cx="375" cy="900" r="104" fill="#fff"/>
    <path d="M333 858l42 80 42-80" fill="none" stroke="${brand.main}" stroke-width="21" stroke-linecap="round" stroke-linejoin="round"/>
    ${around(['alliance', 'video', 'recruit', 'college'], 196, -0.5, 96)}
    ${around(['live', 'legal', 'brain', 'mall', 'engineer', 'bizgroup', 'news'], 318, -1.1, 82)}`
}

/** Two people who have come to an agreement. */
function agreement() {
  // The seed picks the face and also names the clip path, so two cards in one picture need
  // different seeds. Scaled by 1.2, the person's box of 200 runs from 30 to 270, and the frame
  // ends at 268, which cuts the shoulders off flush. The card turns about its own upper left
  // corner, not its middle.
  const card = (x: number, y: number, turn: number, seed: string, name: string, trade: string, tone: string) =>
    `<g transform="translate(${x} ${y}) rotate(${turn})"><rect x="4" y="16" width="300" height="392" rx="40" fill="#16393c" opacity=".07"/>
    <rect width="300" height="392" rx="40" fill="#fff"/><clipPath id="c${seed}"><rect x="24" y="24" width="252" height="244" rx="26"/></clipPath>
    <g clip-path="url(#c${seed})"><path d="M24 24h252v244H24z" fill="${tone}"/><g transform="translate(30 30) scale(1.2)">${person(luckOf(seed))}</g></g>
    <g ${font}><text x="30" y="318" font-size="31" font-weight="700" fill="#1d2226">${name}</text>
    <text x="30" y="358" font-size="23" fill="#7b858b">${trade}</text></g></g>`
  return `<circle cx="375" cy="900" r="400" fill="#fff" opacity=".5"/>
    ${card(62, 620, -6, 'intro-3', '陈嘉禾', '本地茶叶 · 杭州', tones.green.light)}
    ${card(392, 760, 6, 'intro-9', '周远', '连锁餐饮 · 上海', tones.amber.light)}
    <g transform="translate(56 1030)"><rect x="2" y="10" width="290" height="84" rx="42" fill="#16393c" opacity=".07"/>
    <rect width="290" height="84" rx="42" fill="#fff"/>${glyph('handshake', 56, 42, 46, brand.main)}
    <text x="94" y="52" ${font} font-size="28" font-weight="600" fill="${brand.deep}">合作已达成</text></g>
    <circle cx="640" cy="640" r="16" fill="${tones.coral.main}" opacity=".7"/><circle cx="120" cy="1180" r="12" fill="${tones.amber.main}"/>
    <circle cx="560" cy="600" r="9" fill="${brand.main}"/>`
}

/**
 * Only the chosen page is built.
 */
export const introduction = (page: 1 | 2) => page === 1
  ? sheet('#d3efee', ['一个入口', '走进整个商圈'], '商友、直播、直聘、学院，都在这里', community())
  : sheet('#fbeedd', ['找对伙伴', '把生意做成'], '认识同城同行，从一次对话开始', agreement())
