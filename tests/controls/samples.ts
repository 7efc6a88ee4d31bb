/*
 * Exports an empty set, which `satisfies` checks against `Samples`.
 */
import type { Samples } from '../samples'

export default {} satisfies Samples
