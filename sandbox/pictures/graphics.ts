/** Pictures with a message: the tiles of a grid, the entries of a bar, buttons and banners. */
import { glyph, glyphFor, subjectOf } from './glyphs'
import { brand, fade, font, type Luck, svg, type Tone, tones } from './svg'

const anyTone = (luck: Luck) => luck.oneOf(Object.values(tones))

/** A rounded tile of the given size with its middle at (x, y). */
export function tile(icon: string, { main, deep }: Tone, x: number, y: number, size: number) {
  const rounded = (fill: string, more = '') =>
    `<rect x="${x - size / 2}" y="${y - size / 2}" width="${size}" height="${size}" rx="${size * 0.31}" fill="${fill}"${more}/>`
  return rounded(main) + fade(main, deep, fill => rounded(fill, ' opacity=".3"')) + glyph(icon, x, y, size * 0.55, '#fff')
}

/** A picture of nothing but a tile. */
export const loneTile = (icon: string, tone: Tone) => svg(144, 144, tile(icon, tone, 72, 72, 144))

export const iconTile = (luck: Luck, word: string) =>
  loneTile(glyphFor(word) ?? 'sparkles', subjectOf(word)?.tone ?? anyTone(luck))

/** An entry of a bottom bar: in the brand's colour while it is the current one, "-off" otherwise. */
export const tabIcon = (word: string) =>
  svg(96, 96, glyph(glyphFor(word.replace('-off', '')) ?? 'circle', 48, 48, 84, word.endsWith('-off') ? '#8a9099' : brand.main, 2))

const labels: [words: RegExp, icon: string, label: string][] = [
  [/video/, 'play', '短视频'],
  [/merchant/, 'store', '商家入驻'],
  [/partner/, 'crown', '伙伴入驻'],
]

/** The picture of a button; without a label of its own, a plain one for the app to write on. */
export function button(word: string) {
  const isOff = word.endsWith('-off')
  const found = labels.find(([words]) => words.test(word))
  if (!found) {
    // Lies under a label of any width, in a shape that the app gives it.
    return svg(400, 120, fade('#2bb9bb', '#1c979c', fill => `<rect width="400" height="120" fill="${fill}"/>`, 0))
      .replace('<svg ', '<svg preserveAspectRatio="none" ')
  }
  const [, icon, label] = found
  const width = 100 + label.length * 44
  const left = (400 - width) / 2 + 34
  return svg(400, 200, fade(isOff ? '#fff' : '#2bb9bb', isOff ? '#f3f5f6' : '#1c979c', fill =>
    `<rect x="4" y="46" width="392" height="108" rx="54" fill="${fill}"${isOff ? ' stroke="#dfe4e7" stroke-width="3"' : ''}/>`, 0)
    + glyph(icon, left, 100, 50, isOff ? '#6b7278' : '#fff', 2.2)
    + `<text x="${left + 38}" y="115" ${font} font-size="42" font-weight="600" fill="${isOff ? '#6b7278' : '#fff'}">${label}</text>`)
}

const emblems = ['leaf', 'gem', 'mountain', 'anchor', 'flower-2', 'feather', 'sailboat', 'tree-pine', 'hexagon', 'sun', 'bird', 'wheat']

/** The mark of a company. */
export function emblem(luck: Luck) {
  const { light, soft, deep } = anyTone(luck)
  return svg(200, 200, fade(light, soft, fill => `<path d="M0 0h200v200H0z" fill="${fill}"/>`)
    + glyph(luck.oneOf(emblems), 100, 100, 112, deep, 1.9))
}

/** Lies behind text. */
export function backdrop(luck: Luck) {
  const { light, soft } = anyTone(luck)
  return svg(750, 420, fade(light, soft, fill => `<path d="M0 0h750v420H0z" fill="${fill}"/>`, 20)
    + `<circle cx="690" cy="60" r="190" fill="#fff" opacity=".35"/><circle cx="80" cy="430" r="130" fill="#fff" opacity=".25"/>`)
}

const slogans = [
  ['让合作更简单', '找伙伴 · 谈合作 · 做生意', 'handshake'],
  ['同城商友，常来常往', '每周三，线下见', 'map-pinned'],
  ['新会员专享礼', '完成资料即可领取', 'gift'],
  ['把好产品讲给更多人', '视频、直播、图文，一处发布', 'megaphone'],
] as const

/** The words stand high: a portal lays a button over the lower left corner. */
export function banner(luck: Luck, words: string) {
  const subject = subjectOf(words.replace(/^.*banner-?/, ''))
  const [headline, line, icon] = subject ? [subject.headline, subject.line, subject.glyph] : luck.oneOf(slogans)
  const tone = subject?.tone ?? anyTone(luck)
  return svg(750, 360, fade(tone.light, tone.soft, fill => `<path d="M0 0h750v360H0z" fill="${fill}"/>`, 20)
    + floatingCards(luck, tone, icon)
    + `<g ${font} fill="${tone.deep}"><text x="48" y="138" font-size="48" font-weight="700">${headline}</text>
      <text x="50" y="188" font-size="25" opacity=".78">${line}</text></g>`)
}

function floatingCards(luck: Luck, { main, soft, deep }: Tone, icon: string) {
  const turn = luck.between(-9, 9)
  return `<circle cx="640" cy="${luck.between(120, 220)}" r="210" fill="#fff" opacity=".3"/>
    <circle cx="${luck.between(450, 500)}" cy="330" r="90" fill="${main}" opacity=".1"/>
    <g transform="rotate(${turn + 12} 600 180)"><rect x="524" y="94" width="168" height="176" rx="32" fill="${main}" opacity=".3"/></g>
    <g transform="rotate(${turn} 600 180)"><rect x="516" y="100" width="168" height="172" rx="32" fill="${deep}" opacity=".1"/>
    <rect x="516" y="92" width="168" height="172" rx="32" fill="#fff"/>${glyph(icon, 600, 166, 92, main, 1.6)}
    <rect x="564" y="228" width="72" height="9" rx="4" fill="${soft}"/></g>
    <circle cx="500" cy="${luck.between(64, 90)}" r="11" fill="${main}" opacity=".5"/>`
}
