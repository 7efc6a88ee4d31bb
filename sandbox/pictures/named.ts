/** The pictures that the app and its services name themselves, each for its one place. */
import encodeQR from 'qr'
import { glyph, glyphFor } from './glyphs'
import { banner, tabIcon, tile } from './graphics'
import { introduction } from './introduction'
import { person } from './portrait'
import { brand, fade, font, luckOf, svg, tones } from './svg'

const ink = '#4a5258'

/** The app's mark, in a square of the given size with its corner at (x, y). */
export const mark = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size / 512})"><rect width="512" height="512" rx="112" fill="${brand.main}"/>
  <path d="M138 150l118 220 118-220" fill="none" stroke="#fff" stroke-width="52" stroke-linecap="round" stroke-linejoin="round"/></g>`

const text = (x: number, y: number, size: number, colour: string, words: string, more = 'font-weight="600"') =>
  `<text x="${x}" y="${y}" ${font} font-size="${size}" fill="${colour}" ${more}>${words}</text>`

const line = (icon: string, colour = ink, weight = 1.75) => svg(96, 96, glyph(icon, 48, 48, 84, colour, weight))

/** Someone who has not shown their face yet. */
export const nobody = () => svg(200, 200, fade('#eaf1f3', '#d3dfe3', fill => `<path d="M0 0h200v200H0z" fill="${fill}"/>`)
  + '<g fill="#fff"><circle cx="100" cy="80" r="36"/><path d="M30 200c0-46 32-72 70-72s70 26 70 72z"/></g>')

const playMark = () => svg(120, 120, `<circle cx="60" cy="60" r="56" fill="#10181c" opacity=".42"/>
  <circle cx="60" cy="60" r="55" fill="none" stroke="#fff" stroke-width="4"/><path d="M49 38l34 22-34 22z" fill="#fff" stroke="#fff" stroke-width="5" stroke-linejoin="round"/>`)

/** Floats over a screen: an icon and two or three letters. */
const floating = (icon: string, words: string) => svg(200, 200, `<circle cx="100" cy="103" r="92" fill="#10353a" opacity=".1"/>
  <circle cx="100" cy="98" r="92" fill="#fff"/>${glyph(icon, 100, 78, 74, brand.main, 2)}
  ${text(100, 152, 30, brand.deep, words, 'font-weight="600" text-anchor="middle"')}`)

const rocket = () => svg(370, 320, `<circle cx="185" cy="150" r="140" fill="${brand.light}"/>
  <circle cx="70" cy="84" r="9" fill="${tones.amber.main}"/><circle cx="306" cy="120" r="7" fill="${tones.coral.main}"/><circle cx="280" cy="52" r="11" fill="${brand.soft}"/>
  <g transform="rotate(14 185 150)"><path d="M168 226h34l-17 58z" fill="${tones.amber.main}"/><path d="M174 226h22l-11 34z" fill="#fff1cf"/>
  <path d="M146 168l-34 44c14-4 28-2 38 8zM224 168l34 44c-14-4-28-2-38 8z" fill="${brand.deep}"/>
  <path d="M185 30c40 38 50 92 34 196h-68c-16-104-6-158 34-196z" fill="#fff"/><path d="M185 30c40 38 50 92 34 196h-34z" fill="${brand.soft}" opacity=".55"/>
  <path d="M185 30c17 16 28 35 34 56h-68c6-21 17-40 34-56z" fill="${brand.main}"/>
  <circle cx="185" cy="130" r="21" fill="${brand.main}"/><circle cx="185" cy="130" r="12" fill="${brand.light}"/></g>
  <g fill="#fff"><circle cx="96" cy="280" r="34"/><circle cx="142" cy="292" r="40"/><circle cx="196" cy="296" r="36"/><circle cx="248" cy="286" r="42"/><circle cx="290" cy="294" r="28"/></g>`)

const welcome = () => svg(750, 300, fade('#d8f0f0', '#f7fbfb', fill => `<path d="M0 0h750v300H0z" fill="${fill}"/>`)
  + `<circle cx="640" cy="70" r="150" fill="#fff" opacity=".45"/>${mark(48, 72, 72)}`
  + text(144, 122, 44, brand.deep, '欢迎来到 Veldra', 'font-weight="700"') + text(48, 204, 27, '#4f7c80', '看看商友们正在做的事')
  + `<g transform="translate(540 116) scale(.92)">${person(luckOf('welcome'))}</g>`)

const lettering = (words: string, colour: string) =>
  svg(216, 88, text(106, 72, 80, colour, words, 'font-weight="900" font-style="italic" text-anchor="middle"'))

const corner = () => svg(160, 160, fade('#f7cf7c', '#e0a034', fill => `<path d="M36 0h124v124z" fill="${fill}"/>`)
  + `<g transform="rotate(45 113 47)">${text(113, 55, 32, '#fff', '金牌', 'font-weight="700" text-anchor="middle"')}</g>`)

/** Leaves room in the middle for the member and the code. */
const shareCard = () => svg(750, 1334, fade('#1fa6aa', '#7fd0cf', fill => `<path d="M0 0h750v1334H0z" fill="${fill}"/>`)
  + `<circle cx="690" cy="120" r="240" fill="#fff" opacity=".08"/><circle cx="40" cy="1180" r="300" fill="#fff" opacity=".1"/>
  ${text(375, 190, 56, '#fff', '和我一起，把生意做大', 'font-weight="700" text-anchor="middle"')}
  ${text(375, 250, 28, '#fff', '扫码加入 Veldra 商友社区', 'opacity=".85" text-anchor="middle"')}
  <rect x="75" y="330" width="600" height="800" rx="36" fill="#fff"/>`)

const download = () => svg(750, 1624, fade('#e6f5f5', '#fff', fill => `<path d="M0 0h750v1624H0z" fill="${fill}"/>`)
  + mark(275, 360, 200) + text(375, 660, 60, '#1d2226', 'Veldra', 'font-weight="700" text-anchor="middle"')
  + text(375, 726, 30, '#6b7278', '商友都在用的生意社区', 'text-anchor="middle"')
  + `<g transform="translate(235 830) scale(${280 / modules('https://veldra.example/app').size})">${modules('https://veldra.example/app').squares}</g>`
  + text(375, 1170, 28, '#6b7278', '扫一扫，下载到手机', 'text-anchor="middle"'))

function modules(content: string) {
  const rows = encodeQR(content, 'raw', { border: 1 })
  const squares = rows.flatMap((row, y) => row.map((dark, x) => dark ? `M${x} ${y}h1v1h-1z` : '')).join('')
  return { size: rows.length, squares: `<path d="${squares}" fill="#1d2226" shape-rendering="crispEdges"/>` }
}

/** Leads to the member centre, with the number of the member who shared the code. */
function code(words: string) {
  const member = /\d+$/.exec(words)
  const { size, squares } = modules(`https://veldra.example/pages/group/user/index${member ? `?referrer=${member[0]}` : ''}`)
  return svg(400, 400, `<path d="M0 0h400v400H0z" fill="#fff"/><g transform="translate(24 24) scale(${352 / size})">${squares}</g>`)
}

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

const plain = (from: string, to: string, radius = 0) => svg(750, 360, fade(from, to, fill =>
  `<rect width="750" height="360" rx="${radius}" fill="${fill}"/>`, 20))

const pictures: [name: RegExp, draw: (words: string) => string][] = [
  [/introduction\/3/, () => introduction(1)],
  [/introduction\/4/, () => introduction(2)],
  [/\/(loginLogo|logo(Krn|-veldra)?)\.png/, () => svg(240, 240, mark(0, 0, 240))],
  [/_notactive\./, () => svg(48, 48, '<circle cx="24" cy="24" r="20" fill="#fff" stroke="#c6ccd0" stroke-width="3"/>')],
  [/_active\./, () => svg(48, 48, `<circle cx="24" cy="24" r="21.5" fill="${brand.main}"/><path d="M15 24.5l6.5 6.5L34 18" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>`)],
  [/upgrade\.png/, rocket],
  [/image\/play|playicon|bofang/, playMark],
  [/boss\/service/, () => floating('headset', '客服')],
  [/flex_register/, () => floating('store', '入驻')],
  [/welcomeicon/, welcome],
  [/publicity|publicnotice/, () => lettering('公示', tones.coral.main)],
  [/ats5hV5H6w6e6caVD2sT5vNAD55v55/, () => lettering('头条', '#e5484d')],
  [/t8mBCiMCzbV4vNzRmkm6PGm4llrC13/, () => banner(luckOf('settle'), 'banner-settle')],
  [/scanimg/, () => line('scan-line')],
  [/editicon|editimg|editpen|bianji/, () => line('pencil-line')],
  [/share-icon|ic-share/, () => line('share-2')],
  [/righticon|youicon|jinru/, () => line('chevron-right', '#a3a9ae', 2)],
  [/close\w*icon|liveclose/, () => line('x')],
  [/user\/share\.png/, shareCard],
  [/advBelow/, () => banner(luckOf('adverts'), 'banner-adverts')],
  [/advFloat/, corner],
  [/header-style2/, () => svg(300, 100, fade('#3c4a52', '#1f2a30', fill => `<rect width="300" height="100" rx="18" fill="${fill}"/>`, 0)
    + glyph('crown', 52, 50, 44, '#f3cf86') + text(88, 62, 32, '#f3cf86', '我的会员卡'))],
  [/partnertypeback/, () => plain('#fdf1d8', '#f6d9a0', 40)],
  [/topheadback/, () => plain('#2bb9bb', '#1c979c', 60)],
  [/com_bg/, () => plain('#2bb9bb', '#178a8f')],
  [/download\.jpg/, download],
  [/default|actvice|noface|notlogin|touxiang|images\/avatar\.png/i, nobody],
  [/laurel-(left|right)/, words => laurel(words.endsWith('right'))],
  [/medal|icon-grade/, medal],
  [/\/qr-?code/, code],
  [/\/(home|job|message|my)(fill)?\.png/, words => tabIcon({ home: 'house', job: 'newspaper', message: 'messages', my: 'user' }[words.replace('fill', '')]! + (words.endsWith('fill') ? '' : '-off'))],
]

/** What an icon that the app names is for, once the words that every such name has are gone. */
const subject = (words: string) => words.replace(/icon|img|image|pic|\d+|^ic-/g, '')

export function named(address: string, words: string): string | undefined {
  const own = pictures.find(([name]) => name.test(address))
  if (own) return own[1](words)
  if (!address.includes('/static/')) return
  if (/back|bg/.test(words)) return plain(brand.light, brand.soft)
  const icon = glyphFor(subject(words))
  return icon ? line(icon) : svg(96, 96, tile('sparkles', tones.slate, 48, 48, 88))
}
