import { twoDigits } from '@/utils/clock'

/** A section's number, from its position: "01", "02" … */
export const ordinal = (index: number) => twoDigits(index + 1)

export const dayOf = (time?: string | number) => String(time ?? '').slice(0, 10)
