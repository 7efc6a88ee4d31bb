import { picture } from '@/config'

export const bossPicture = (name: string) => picture(`boss/${name}`)

/** A picture that the recruitment shares with other areas. */
export const commonPicture = (name: string) => picture(`static/${name}`)
