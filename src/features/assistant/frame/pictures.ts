import { hosts } from '@/config'

/** One of the assistant's own pictures on the image host. */
export const brainPicture = (name: string) => `${hosts.images}/static/image/brain/${name}`

export const defaultAvator = `${hosts.images}/static/image/group/user/actvice.jpeg`
