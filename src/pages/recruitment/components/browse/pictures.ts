import { hosts } from '@/config'

export const bossPicture = (name: string) => `${hosts.images}/static/image/boss/${name}`

/** A picture that the recruitment shares with other areas. */
export const commonPicture = (name: string) => `${hosts.images}/static/image/static/${name}`
