/*
 * Pairs address patterns with functions that draw SVG strings. Two of the drawings read digits at
 * the end of their words, and the patterns let through just the digits these two can handle.
 */
import { glyph } from '../glyphs'
import { centred, type Drawings, line, text, wash } from '../parts'
import { brand, svg, tones } from '../svg'

function version(words: string) {
  // The first digit picks the caption and the second the colours: "12" gives 个人版 in white on
  // brand.deep. Without two final digits exec returns null and the destructuring throws.
  const [, which, state] = /(\d)(\d)$/.exec(words)!
  const [ground, ink] = state === '2' ? [brand.deep, '#fff'] : ['#fff', brand.deep]
  return svg(128, 56, `<rect width="128" height="56" rx="28" fill="${ground}"/>${text(64, 37, 24, ink, which === '1' ? '个人版' : '企业版', centred)}`)
}

function adviser(words: string) {
  const [icon, tone] = ([['calculator', brand], ['scale', tones.violet], ['palette', tones.amber]] as const)[Number(words.at(-1)) - 1]!
  return svg(160, 160, wash(160, 160, tone.main, tone.deep) + glyph(icon, 80, 80, 84, '#fff'))
}

export default [
  [/brain\/versionimg[12][12]\./, version],
  [/brain\/adviser[1-3]\./, adviser],
  [/brain\/personalityinquireimg\./, () => line('sparkles', brand.deep)],
  [/brain\/(tubiao|msgnoticeicon)\./, () => line('bell', brand.deep)],
  [/\/seek-tool-copy\./, () => line('copy')],
  [/\/seek-tool-like\./, () => line('thumbs-up')],
  [/\/seek-tool-liked\./, () => line('thumbs-up', brand.main, 3)],
  [/\/seek-tool-share\./, () => line('share-2')],
] satisfies Drawings
