import { hosts } from '@/config'

/** A picture that belongs to the design, on the static image host. */
export const fixedPicture = (path: string) => `${hosts.images}/static/image/${path}`
