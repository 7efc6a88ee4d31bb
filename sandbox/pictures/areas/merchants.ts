/*
 * Draws a merchant banner, varied by what luckOf makes of its name.
 */
import { banner } from '../graphics'
import type { Drawings } from '../parts'
import { luckOf } from '../svg'

export default [
  [/2023\/07\/t8mBCiMC/i, words => banner(luckOf(words), 'banner-merchant')],
] satisfies Drawings
