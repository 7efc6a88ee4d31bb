/*
 * Draws brand grounds, advertising bars and two lettered pictures for the older pages. A name with
 * brand-band-2-custom fits both band patterns, so the custom one has to stay ahead wherever the
 * first match counts.
 */
import { centred, type Drawings, line, plain, text, wash } from '../parts'
import { svg, type Tone, tones } from '../svg'

/**
 * The tone colours both the wash and the text; the words are centred at 375, half the width.
 */
const bar = ({ light, soft, deep }: Tone, words: string) =>
  svg(750, 65, wash(750, 65, light, soft, 0) + text(375, 42, 26, deep, words, centred))

export default [
  [/ipLableIcon/i, () => line('bookmark', '#0f7a7e')],
  [/brand-button/, () => plain('#15959a', '#0f7a7e')],
  [/brand-band-\d-custom/, () => plain('#6b5234', '#d9b884')],
  [/brand-band/, () => plain('#27475e', '#9cc7d6')],
  [/\/page-bar-rent\./, () => bar(tones.amber, '广告位招租 · 让更多商友看到你 ›')],
  [/\/page-bar-more\./, () => bar(tones.teal, '这里也可以是你的广告 ›')],
  [/\/page-buy\./, () => svg(150, 60, `<rect x="2" y="6" width="146" height="48" rx="24" fill="${tones.coral.deep}"/>${text(75, 39, 24, '#fff', '我要投放', centred)}`)],
  [/\/page-notices\./, () => svg(160, 80, text(78, 66, 72, '#e5484d', '快讯', `font-style="italic" ${centred}`))],
] satisfies Drawings
