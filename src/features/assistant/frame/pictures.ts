import { picture } from '@/config'

/** One of the assistant's own pictures on the image host. */
export const brainPicture = (name: string) => picture(`brain/${name}`)

export const defaultAvator = picture('group/user/actvice.jpeg')
