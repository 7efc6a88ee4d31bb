/*
 * Draws an event invitation: tall dark grounds, the cover, section titles, a small map and the
 * icons of its controls. Gold ties the parts together, and titles and views take what they show
 * from the picture's own name.
 */
import { glyph } from '../glyphs'
import { centred, type Drawings, line, mark, text, wash } from '../parts'
import { landscape } from '../scenes'
import { brand, luckOf, svg } from '../svg'

const gold = '#e7c98b'

/**
 * Each radius draws two circles, one centred on the right edge and one on the left, where the
 * missing cx counts as 0. Four radii thus give eight rings.
 */
const ground = (rings: number[]) => svg(750, 1624, wash(750, 1624, '#0b3f47', '#12787e') + rings.map(radius =>
  `<g fill="none" stroke="${gold}" opacity=".22"><circle cx="750" cy="260" r="${radius}"/><circle cy="1480" r="${radius}"/></g>`).join(''))

const cover = () => svg(640, 760, `<rect x="60" y="20" width="520" height="720" rx="260" fill="none" stroke="${gold}" stroke-width="3"/>`
  + glyph('sparkles', 320, 170, 72, gold, 1.4) + text(320, 350, 112, gold, '邀请函', centred)
  + text(320, 450, 44, '#fff', '同行致远', centred) + text(320, 520, 28, '#fff', 'Veldra 年度商友荟 · 广州', 'text-anchor="middle"'))

/**
 * What follows event-title- in the name is the heading itself. The gap between the two strokes is
 * 220 wide, room for five full-width characters at size 40.
 */
const title = (words: string) => svg(480, 72, `<path d="M30 36h100M350 36h100" stroke="${gold}" stroke-width="3"/>`
  + text(240, 50, 40, brand.deep, words.replace('event-title-', ''), centred))

const map = () => svg(640, 240, `<path d="M0 0h640v240H0z" fill="#eef3ee"/>
  <g fill="none"><path d="M0 50q200 50 340 0t300 0" stroke="#c2e3f3" stroke-width="44"/>
  <path d="M0 170h640M150 0v240M500 0v240" stroke="#fff" stroke-width="16"/></g>`
  + glyph('map-pin', 330, 126, 56, '#d8553a', 2.2) + glyph('train-front', 150, 170, 40, brand.deep, 2)
  + text(330, 214, 24, '#3d5266', '江畔会议中心', centred))

/**
 * A view hands its name to luckOf and the result to landscape, so the name settles the scene.
 */
export default [
  [/KRdelicate\/coverbackimg/i, () => ground([160, 240, 320, 400])],
  [/KRdelicate\/registrationbackimg/i, () => ground([200, 300])],
  [/KRdelicate\/logo/i, () => svg(360, 96, mark(0, 6, 84) + text(102, 66, 52, '#fff', '商友荟'))],
  [/KRdelicate\/music_play/i, () => line('volume-2', gold)],
  [/KRdelicate\/music_pause/i, () => line('volume-x', gold)],
  [/KRdelicate\/onlinearrow/i, () => line('chevrons-up', gold)],
  [/KRdelicate\/belowicon/i, () => line('chevron-down')],
  [/\/event-invitation/, cover],
  [/\/event-title-/, title],
  [/\/event-map/, map],
  [/\/event-view-/, words => landscape(luckOf(words))],
  [/green\/common\/index\/moreicon/, () => line('layout-grid')],
  [/green\/common\/list\./, () => line('layout-list')],
] satisfies Drawings
