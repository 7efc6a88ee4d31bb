/** The marks beside a video of the feed, and the emoji of comments. */
import { emoji } from '../emoji'
import { glyph } from '../glyphs'
import { type Drawings, nobody } from '../parts'
import { brand, fade, svg } from '../svg'
import { videoMarks } from '../video-marks'

/**
 * The keys are file names without their ending. For the release button, fade passes its callback
 * the fill to put on the shape, and the plus is added after it so as to lie on top.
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

/**
 * These patterns ignore case, so "ic-likeselect.png" also finds its picture. The dot still
 * separates "ic-like" from "ic-like-a".
 */
export default [
  ...Object.entries(pictures).map(([name, draw]): Drawings[number] => [new RegExp(`/image/video/${name}\\.png`, 'i'), draw]),
  [/\/image\/video\/arclist\/\d+\.gif/, number => emoji(Number(number))],
] satisfies Drawings
