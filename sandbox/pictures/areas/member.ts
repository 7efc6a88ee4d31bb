/*
 * Draws the member pages: the share card, the download page, laurels, medals, business banners and
 * the pictures around grades and partners. Medals and panels choose by the end of the picture's
 * name, medals from a local list of tones and panels from the grades data. The other drawings are
 * fixed, or differ just in the words and colours that the table hands to the local helpers.
 */
import { grades } from '../../data/grades'
import { glyph } from '../glyphs'
import { tile } from '../graphics'
import { type Drawings, line, mark, modules, plain, text, wash } from '../parts'
import { brand, fade, font, svg, tones } from '../svg'

/** Leaves room in the middle for the member and the code. */
const shareCard = () => svg(750, 1334, wash(750, 1334, '#1fa6aa', '#7fd0cf')
  + `<circle cx="690" cy="120" r="240" fill="#fff" opacity=".08"/><circle cx="40" cy="1180" r="300" fill="#fff" opacity=".1"/>
  ${text(375, 190, 56, '#fff', '和我一起，把生意做大', 'font-weight="700" text-anchor="middle"')}
  ${text(375, 250, 28, '#fff', '扫码加入 Veldra 商友社区', 'opacity=".85" text-anchor="middle"')}
  <rect x="75" y="330" width="600" height="800" rx="36" fill="#fff"/>`)

/**
 * The link goes through modules twice, once for the size and once for the squares, so both places
 * must carry the same address. Scaling by 280 over the size makes the code 280 wide whatever its
 * module count, and starting at 235 centres it on 375.
 */
const download = () => svg(750, 1624, wash(750, 1624, '#e6f5f5', '#fff')
  + mark(275, 360, 200) + text(375, 660, 60, '#1d2226', 'Veldra', 'font-weight="700" text-anchor="middle"')
  + text(375, 726, 30, '#6b7278', '商友都在用的生意社区', 'text-anchor="middle"')
  + `<g transform="translate(235 830) scale(${280 / modules('https://veldra.example/app').size})">${modules('https://veldra.example/app').squares}</g>`
  + text(375, 1170, 28, '#6b7278', '扫一扫，下载到手机', 'text-anchor="middle"'))

/**
 * Drawn once as the left branch; for the right one the matrix turns x into 96 - x and leaves y
 * alone. Each triple is a point and a turn that place two leaves: 38, 30, 40 puts one at 28, 30
 * turned by 40 and one at 56, 24 turned by -10, both around the point itself.
 */
const laurel = (isRight: boolean) => svg(96, 144, `<g ${isRight ? 'transform="matrix(-1 0 0 1 96 0)"' : ''} fill="${tones.amber.main}">
  <path d="M84 136C36 120 22 70 44 12" fill="none" stroke="${tones.amber.main}" stroke-width="5"/>
  ${[[38, 30, 40], [28, 56, 20], [28, 84, 0], [42, 110, -24]].map(([x, y, turn]) =>
    `<ellipse cx="${x! - 10}" cy="${y}" rx="15" ry="8" transform="rotate(${turn} ${x} ${y})"/>
    <ellipse cx="${x! + 18}" cy="${y! - 6}" rx="13" ry="7" transform="rotate(${turn! - 50} ${x} ${y})"/>`).join('')}</g>`)

/**
 * The position is the digit at the end of the name, and position 0 serves names without one.
 */
const metals = [tones.amber, tones.slate, tones.amber, tones.sky, tones.violet]

/** Golden, or in the colour of the grade that the name ends with. */
function medal(words: string) {
  // Only the last digit counts: a name ending in 3 takes sky, one ending in 12 takes position 2,
  // amber. No digit reads as 0, and 5 to 9 lie past the list; both end in amber.
  const { soft, main } = metals[Number(/\d$/.exec(words)?.[0] ?? 0)] ?? tones.amber
  // The ribbons come first so that the disc covers their lower ends. The disc is drawn through a
  // callback because fade supplies the fill that it has to use.
  return svg(200, 220, `<path d="M62 10h34l24 74-30 14zM138 10h-34L80 84l30 14z" fill="${brand.main}"/>`
    + fade(soft, main, fill => `<circle cx="100" cy="140" r="66" fill="${fill}"/>`)
    + `<circle cx="100" cy="140" r="50" fill="none" stroke="#fff" stroke-width="5" opacity=".7"/>
      <path d="M100 108l10 21 23 3-17 16 4 23-20-11-20 11 4-23-17-16 23-3z" fill="#fff"/>`)
}

/**
 * The pale circle lies behind the building tile and is drawn before it.
 */
const enterprise = () => svg(750, 300, wash(750, 300, brand.light, brand.soft, 20)
  + '<circle cx="630" cy="170" r="190" fill="#fff" opacity=".35"/>'
  + text(48, 160, 50, brand.deep, '完善企业资料', 'font-weight="700"') + text(50, 212, 26, brand.deep, '认证企业身份，让合作更放心', 'opacity=".8"')
  + tile('building', tones.teal, 610, 166, 140))

/**
 * Radius 100 around the centre makes the circle touch all four edges of the picture.
 */
const boundPhone = () =>
  svg(200, 200, `<circle cx="100" cy="100" r="100" fill="${brand.light}"/>${glyph('smartphone', 100, 100, 104, brand.main, 1.5)}`)

const gold = '#f3cf86'

/** Tells of the grade that the name ends with; its lower part stays free for the buttons. */
function panel(words: string) {
  // Ids are compared together with the hyphen before them, so a name ending in -12 is not taken
  // for grade 2. Without a match the defaults still give a panel, with no title, price 0 and an
  // empty list.
  const { name = '', price = 0, rights = [] } = grades.find(({ id }) => words.endsWith(`-${id}`)) ?? {}
  // The first right has its text at 196 and each further one lies 44 lower, so a fifth stands at
  // 372 of the 460. Anyone adding rights to a grade should check how much room remains below.
  return svg(702, 460, wash(702, 460, '#3c4a52', '#1b252b', 20)
    + `<circle cx="620" cy="120" r="190" fill="${gold}" opacity=".07"/><g opacity=".5">${glyph('crown', 590, 130, 130, gold, 1)}</g>
    <g ${font} fill="${gold}"><text x="40" y="84" font-size="44" font-weight="700">${name}</text>
    <text x="40" y="132" font-size="28">￥${price} / 年</text></g>`
    + rights.map((right, at) => glyph('check', 52, 187 + at * 44, 24, gold, 2.5)
      + `<text x="76" y="${196 + at * 44}" ${font} font-size="26" fill="#dfe4e7">${right}</text>`).join(''))
}

/**
 * The first argument is written into the rectangle as it stands, so it must be whole attributes
 * such as a fill, or a stroke with its width. The label's baseline lies 0.36 of its size below the
 * middle, which keeps sizes 30 and 40 both looking centred.
 */
const pill = (shape: string, colour: string, label: string, size = 30) =>
  svg(300, 88, `<rect x="2" y="2" width="296" height="84" rx="42" ${shape}/>
  <text x="150" y="${44 + size * 0.36}" ${font} font-size="${size}" font-weight="600" fill="${colour}" text-anchor="middle">${label}</text>`)

/** Lies under an element of any shape. */
const stretched = (from: string, to: string) => plain(from, to).replace('<svg ', '<svg preserveAspectRatio="none" ')

/**
 * Text starts at 36 and the icon is centred at 620, so long words run towards the icon; nothing
 * here wraps or shrinks them.
 */
const invitation = (icon: string, headline: string, words: string) =>
  svg(702, 150, `<path d="M0 0h702v150H0z" fill="${brand.light}"/>${glyph(icon, 620, 75, 76, brand.main, 1.5)}`
  + text(36, 68, 34, brand.deep, headline) + text(36, 112, 24, brand.deep, words, 'opacity=".8"'))

/**
 * The laurel entry tells the sides apart by the end of the name. Stretched grounds rely on plain
 * starting its picture with an svg tag followed by a space, which is where the attribute goes in.
 */
export default [
  [/user\/share\.png/, shareCard],
  [/header-style2/, () => svg(300, 100, fade('#3c4a52', '#1f2a30', fill => `<rect width="300" height="100" rx="18" fill="${fill}"/>`, 0)
    + glyph('crown', 52, 50, 44, '#f3cf86') + text(88, 62, 32, '#f3cf86', '我的会员卡'))],
  [/download\.jpg/, download],
  [/laurel-(left|right)/, words => laurel(words.endsWith('right'))],
  [/medal|icon-grade/, medal],
  [/enterprise-banner/, enterprise],
  [/bound-phone/, boundPhone],
  [/grade-panel/, panel],
  [/images\/button-apply\./, () => pill(`fill="${gold}"`, '', '')],
  [/images\/button-detail\./, () => pill(`fill="none" stroke="${gold}" stroke-width="2"`, gold, '等级详情')],
  [/button-buy\./, () => pill(`fill="${brand.deep}"`, '#fff', '立即购买', 40)],
  [/background-card(-text)?\./, () => stretched('#fff', '#fff')],
  [/partnertypeback/, () => stretched('#fdf1d8', '#f6d9a0')],
  [/topheadback/, () => stretched('#16898e', brand.deep)],
  [/withdrawrighticon/, () => line('chevron-right', '#fff', 2)],
  [/invitation-partner/, () => invitation('handshake', '诚邀合伙人加入', '选一个区域，独家服务身边的商友')],
  [/invitation-merchant/, () => invitation('store', '这些商户已经加入', '好店好货，由合伙人带给更多人')],
  [/heading-goods/, () => svg(702, 80, `<path d="M190 40h70M442 40h70" stroke="${brand.main}" stroke-width="2"/>
    <text x="351" y="52" ${font} font-size="34" font-weight="700" fill="${brand.deep}" text-anchor="middle">精选商品</text>`)],
] satisfies Drawings
