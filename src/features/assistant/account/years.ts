import type { PointMovement, PointYear } from '@/api/payment'

/** Newest year first, each in the order given. A movement without a date is listed with the one before it. */
export function byYear(movements: PointMovement[]): PointYear[] {
  const years = new Map<number, PointMovement[]>()
  let year = new Date().getFullYear()
  for (const movement of movements) {
    year = parseInt(movement.add_time) || year
    years.set(year, [...years.get(year) ?? [], movement])
  }
  return [...years].sort(([one], [other]) => other - one).map(([year, list]) => ({ year, list }))
}
