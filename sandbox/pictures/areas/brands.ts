/*
 * Draws a brand icon and two-colour grounds; custom bands match both band patterns, narrower
 * first.
 */
import { type Drawings, line, plain } from '../parts'

export default [
  [/ipLableIcon/i, () => line('bookmark', '#0f7a7e')],
  [/brand-button/, () => plain('#15959a', '#0f7a7e')],
  [/brand-band-\d-custom/, () => plain('#6b5234', '#d9b884')],
  [/brand-band/, () => plain('#27475e', '#9cc7d6')],
] satisfies Drawings
