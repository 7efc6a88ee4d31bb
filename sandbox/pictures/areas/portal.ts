import { banner } from '../graphics'
import { introduction } from '../introduction'
import { type Drawings, floating, mark, text } from '../parts'
import { person } from '../portrait'
import { brand, fade, luckOf, svg, tones } from '../svg'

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

export default [
  [/introduction\/3/, () => introduction(1)],
  [/introduction\/4/, () => introduction(2)],
  [/upgrade\.png/, rocket],
  [/boss\/service/, () => floating('headset', '客服')],
  [/flex_register/, () => floating('store', '入驻')],
  [/welcomeicon/, welcome],
  [/publicity|publicnotice/, () => lettering('公示', tones.coral.main)],
  [/ats5hV5H6w6e6caVD2sT5vNAD55v55/, () => lettering('头条', '#e5484d')],
  [/t8mBCiMCzbV4vNzRmkm6PGm4llrC13/, () => banner(luckOf('settle'), 'banner-settle')],
  [/advBelow/, () => banner(luckOf('adverts'), 'banner-adverts')],
  [/advFloat/, corner],
] satisfies Drawings
