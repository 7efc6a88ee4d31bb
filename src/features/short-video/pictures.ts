import { picture } from '@/config'

/** A fixed picture of the short videos, such as "ic-like.png". */
export const videoPicture = (file: string) => picture(`video/${file}`)
