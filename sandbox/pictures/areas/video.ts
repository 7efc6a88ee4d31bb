/** The marks beside a video, the emoji of comments, and what members' pages and the publishing forms show. */
import { emoji } from '../emoji'
import { glyph } from '../glyphs'
import { loneTile, tile } from '../graphics'
import { type Drawings, line, nobody, pill, text, wash } from '../parts'
import { brand, fade, svg, tones } from '../svg'
import { videoMarks } from '../video-marks'

/**
 * Used at heights of 360 and 440. The lowest circle ends at 400 + 170 = 570, so the canvas edge or
 * a later shape has to cut it off.
 */
const ground = (height: number) => wash(750, height, '#0b4f57', '#14898e', 20)
  + '<g fill="#fff" opacity=".07"><circle cx="660" cy="30" r="190"/><circle cx="700" cy="70" r="110"/><circle cx="130" cy="400" r="170"/></g>'

/**
 * The name goes into the address pattern, "chat" becoming "shop-chat", and the other two items go
 * to loneTile.
 */
const shopTiles = [
  ['brand', 'megaphone', tones.coral],
  ['supply', 'package', tones.teal],
  ['union', 'radio', tones.violet],
  ['chat', 'headset', tones.blue],
] as const

/**
 * The order is the order on screen, and the number before each name comes from the position, so
 * moving an entry renumbers the steps.
 */
const steps = [
  ['file-pen-line', tones.teal, '填写资料', '营业执照、法人身份证和经营类目'],
  ['shield-check', tones.blue, '平台审核', '一个工作日内告知审核结果'],
  ['store', tones.amber, '开通店铺', '上架商品，完善店铺介绍'],
  ['clapperboard', tones.coral, '视频带货', '发布作品，关联店里的商品'],
] as const

/**
 * Later shapes cover earlier ones: the grey area hides what the ground draws below 440, then the
 * white card lies over both from 380 to 1160, and the steps are drawn on the card.
 */
const guide = () => svg(750, 1180, `${ground(440)}<path d="M0 440h750v740H0z" fill="#f8f8f8"/>`
  + text(56, 230, 64, '#fff', '商家入驻指南', 'font-weight="700"') + text(56, 296, 30, '#d8f1f1', '四步开店，让商友看见你的好产品', '')
  + glyph('store', 630, 230, 130, '#fff', 1.3) + '<rect x="32" y="380" width="686" height="780" rx="28" fill="#fff"/>'
  + steps.map(([icon, tone, name, hint], at) => {
    // Each step is 184 below the last, from 494 to 1046. Its dashes span y - 122 to y - 62, which
    // is 12 clear of the tile of 100 above and of its own. The first step has no tile above it and
    // so no dashes.
    const y = 494 + at * 184
    return (at ? `<path d="M124 ${y - 122}v60" stroke="#d1dae2" stroke-width="4" stroke-dasharray="8 8"/>` : '')
      + tile(icon, tone, 124, y, 100) + text(208, y - 8, 34, '#1d2226', `${at + 1}　${name}`) + text(208, y + 38, 27, '#6b7278', hint, '')
  }).join(''))

/**
 * The keys become part of case-insensitive patterns, so two keys that differ just in case would
 * match the same addresses.
 */
const pictures: Record<string, () => string> = {
  'ic-like': videoMarks.like,
  'ic-like-a': videoMarks.liked,
  'ic-comment1': videoMarks.comments,
  'ic-collect1': videoMarks.keep,
  'ic-likeSelect': videoMarks.kept,
  'ic-share': videoMarks.share,
  'ic-mute': videoMarks.muted,
  'ic-mute1': videoMarks.sounding,
  'ic-release1': () => svg(96, 76, fade(brand.main, brand.deep, fill => `<rect width="96" height="76" rx="22" fill="${fill}"/>`, 45)
    + glyph('plus', 48, 38, 52, '#fff', 3)),
  'profile_male': nobody,
  'expressionicon': () => emoji(1),
}

const grey = '#a3a9ae'
/**
 * Indexed by the last digit of the address less one: "permissionicon3" gives index 2, the users
 * icon. Reordering the list changes what the numbers show.
 */
const visibilities = ['globe', 'eye-off', 'users', 'user-check', 'lock']

/**
 * The result is a finished string, so the table wraps the call in a function; ring takes no
 * arguments and is listed as it is.
 */
const disc = (icon: string, colour: string) =>
  svg(96, 96, `<circle cx="48" cy="48" r="46" fill="${colour}"/>${glyph(icon, 48, 48, 60, '#fff', 2.75)}`)
/**
 * The outer edge lies at 43 + 3 = 46, level with that of disc, so switching between the two does
 * not change the size of the mark.
 */
const ring = () => svg(96, 96, '<circle cx="48" cy="48" r="43" fill="none" stroke="#c5cacf" stroke-width="6"/>')
/**
 * The icon's centre at 57 is half the canvas height, and so the middle of the capsule, which runs
 * from 9 to 105.
 */
const publishButton = () => svg(536, 114, `<rect y="9" width="536" height="96" rx="48" fill="${brand.deep}"/>`
  + glyph('send', 224, 57, 36, '#fff', 2) + text(256, 69, 34, '#fff', '发布'))

/**
 * Patterns for the form's icons stop before the file ending, so they match whatever follows the
 * name. Those made from pictures demand ".png" right after it, which keeps "ic-mute" and
 * "ic-mute1" apart.
 */
export default [
  [/video\/centre\/background\./, () => svg(750, 360, ground(360))],
  [/video\/centre\/settle-guide\./, guide],
  [/video\/centre\/settle-button\./, () => pill(686, 96, 34, brand.deep, '#fff', '立即入驻')],
  ...shopTiles.map(([name, icon, tone]): Drawings[number] =>
    [new RegExp(`video/centre/shop-${name}\\.`), () => loneTile(icon, tone)]),
  ...Object.entries(pictures).map(([name, draw]): Drawings[number] => [new RegExp(`/image/video/${name}\\.png`, 'i'), draw]),
  [/\/image\/video\/arclist\/\d+\.gif/, number => emoji(Number(number))],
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
