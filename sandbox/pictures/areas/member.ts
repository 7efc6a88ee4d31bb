import { glyph } from '../glyphs'
import { type Drawings, mark, modules, text, wash } from '../parts'
import { brand, fade, svg, tones } from '../svg'

/** Leaves room in the middle for the member and the code. */
const shareCard = () => svg(750, 1334, wash(750, 1334, '#1fa6aa', '#7fd0cf')
  + `<circle cx="690" cy="120" r="240" fill="#fff" opacity=".08"/><circle cx="40" cy="1180" r="300" fill="#fff" opacity=".1"/>
  ${text(375, 190, 56, '#fff', '和我一起，把生意做大', 'font-weight="700" text-anchor="middle"')}
  ${text(375, 250, 28, '#fff', '扫码加入 Veldra 商友社区', 'opacity=".85" text-anchor="middle"')}
  <rect x="75" y="330" width="600" height="800" rx="36" fill="#fff"/>`)

const download = () => svg(750, 1624, wash(750, 1624, '#e6f5f5', '#fff')
  + mark(275, 360, 200) + text(375, 660, 60, '#1d2226', 'Veldra', 'font-weight="700" text-anchor="middle"')
  + text(375, 726, 30, '#6b7278', '商友都在用的生意社区', 'text-anchor="middle"')
  + `<g transform="translate(235 830) scale(${280 / modules('https://veldra.example/app').size})">${modules('https://veldra.example/app').squares}</g>`
  + text(375, 1170, 28, '#6b7278', '扫一扫，下载到手机', 'text-anchor="middle"'))

const laurel = (isRight: boolean) => svg(96, 144, `<g ${isRight ? 'transform="matrix(-1 0 0 1 96 0)"' : ''} fill="${tones.amber.main}">
  <path d="M84 136C36 120 22 70 44 12" fill="none" stroke="${tones.amber.main}" stroke-width="5"/>
  ${[[38, 30, 40], [28, 56, 20], [28, 84, 0], [42, 110, -24]].map(([x, y, turn]) =>
    `<ellipse cx="${x! - 10}" cy="${y}" rx="15" ry="8" transform="rotate(${turn} ${x} ${y})"/>
    <ellipse cx="${x! + 18}" cy="${y! - 6}" rx="13" ry="7" transform="rotate(${turn! - 50} ${x} ${y})"/>`).join('')}</g>`)

const metals = [tones.amber, tones.slate, tones.amber, tones.sky, tones.violet]

/** Golden, or in the colour of the grade that the name ends with. */
function medal(words: string) {
  const { soft, main } = metals[Number(/\d$/.exec(words)?.[0] ?? 0)] ?? tones.amber
  return svg(200, 220, `<path d="M62 10h34l24 74-30 14zM138 10h-34L80 84l30 14z" fill="${brand.main}"/>`
    + fade(soft, main, fill => `<circle cx="100" cy="140" r="66" fill="${fill}"/>`)
    + `<circle cx="100" cy="140" r="50" fill="none" stroke="#fff" stroke-width="5" opacity=".7"/>
      <path d="M100 108l10 21 23 3-17 16 4 23-20-11-20 11 4-23-17-16 23-3z" fill="#fff"/>`)
}

export default [
  [/user\/share\.png/, shareCard],
  [/header-style2/, () => svg(300, 100, fade('#3c4a52', '#1f2a30', fill => `<rect width="300" height="100" rx="18" fill="${fill}"/>`, 0)
    + glyph('crown', 52, 50, 44, '#f3cf86') + text(88, 62, 32, '#f3cf86', '我的会员卡'))],
  [/download\.jpg/, download],
  [/laurel-(left|right)/, words => laurel(words.endsWith('right'))],
  [/medal|icon-grade/, medal],
] satisfies Drawings
