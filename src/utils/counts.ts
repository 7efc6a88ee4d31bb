/** A service's count after a step up or down. One such as "1.2万" is too coarse to change. */
export function counted<Count>(count: Count, step: number) {
  const number = Number(count ?? 0)
  return Number.isNaN(number) ? count : Math.max(number + step, 0)
}

/** For `.in-one-piece`: how much room an amount needs. */
export const lettersOf = (...parts: unknown[]) => ({ '--letters': parts.join('').length || 1 })
