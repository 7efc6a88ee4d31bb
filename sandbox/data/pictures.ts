/** Addresses of pictures that say what they show: an outline icon, a colour and some words. */
import type { tones } from '../pictures/svg'

export interface Look {
  icon: string
  tone: keyof typeof tones
}

const address = (kind: string) => ({ icon, tone }: Look, ...words: string[]) =>
  `sandbox://images/worded/${[kind, icon, tone, ...words].map(encodeURIComponent).join('/')}.png`

export const tile = address('tile')
export const logo = address('logo')
/** With the brand's name. */
export const wideLogo = address('wordmark')
export const product = address('product')
/** With a headline and a line below it. */
export const poster = address('poster')
/** A small poster. */
export const card = address('card')
export const tallCard = address('tallCard')
/** For a list's row: a few large words, and a line. */
export const cover = address('cover')
