/*
 * Chooses SVG drawings for the controls of a publishing form by address. Most are plain line
 * icons; the round marks and the button are composed here.
 */
import { glyph } from '../glyphs'
import { type Drawings, line, text } from '../parts'
import { brand, svg } from '../svg'

const grey = '#a3a9ae'
/**
 * The order is the numbering of the addresses: "permissionicon1" shows the globe and
 * "permissionicon5" the lock. The list and the [1-5] of its pattern must change together.
 */
const visibilities = ['globe', 'eye-off', 'users', 'user-check', 'lock']

const disc = (icon: string, colour: string) =>
  svg(96, 96, `<circle cx="48" cy="48" r="46" fill="${colour}"/>${glyph(icon, 48, 48, 60, '#fff', 2.75)}`)
/**
 * The radius of 43 plus half the stroke of 6 makes 46, the radius of disc, so the checked and
 * unchecked marks are equally large.
 */
const ring = () => svg(96, 96, '<circle cx="48" cy="48" r="43" fill="none" stroke="#c5cacf" stroke-width="6"/>')
/**
 * The capsule of 96 sits 9 from the top and the bottom of the 114 canvas.
 */
const publishButton = () => svg(536, 114, `<rect y="9" width="536" height="96" rx="48" fill="${brand.deep}"/>`
  + glyph('send', 224, 57, 36, '#fff', 2) + text(256, 69, 34, '#fff', '发布'))

export default [
  [/image\/video\/new_uploadvideoicon/, () => line('cloud-upload', brand.main)],
  [/image\/video\/closevideoicon/, () => disc('x', '#4a5258')],
  [/image\/video\/clearchoicecommodityicon/, () => disc('x', grey)],
  [/image\/video\/addcommodityicon/, () => line('shopping-bag')],
  [/image\/video\/permission_youicon/, () => line('chevron-right', grey)],
  [/image\/video\/lockicon/, () => line('lock')],
  [/image\/video\/radiostyleicon/i, () => line('circle-plus')],
  [/image\/video\/submitbuttonicon/, publishButton],
  [/image\/video\/permissionicon[1-5]/, words => line(visibilities[Number(words.at(-1)) - 1]!)],
  [/image\/video\/(permissioncheckimg|checkicon)/, () => line('check', brand.deep, 2.5)],
  [/image\/video\/friend_active1/, () => disc('check', brand.deep)],
  [/image\/video\/friend_active2/, ring],
  [/image\/video\/eyeicon/, () => line('eye')],
  [/image\/video\/collecticon/, () => line('star')],
] satisfies Drawings
