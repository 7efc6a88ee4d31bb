import { hosts } from '@/config'

/** One of the headlines' own pictures, such as "like.png". */
export const picture = (name: string) => `${hosts.images}/static/image/headlines/${name}`
