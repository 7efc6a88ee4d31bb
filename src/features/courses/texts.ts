import { hosts } from '@/config'

export const picture = (path: string) => `${hosts.images}/static/image/${path}`

/** A section's number, from its position: "01", "02" … */
export const ordinal = (index: number) => String(index + 1).padStart(2, '0')

export const dayOf = (time?: string | number) => String(time ?? '').slice(0, 10)
