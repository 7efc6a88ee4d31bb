import { picture } from '@/config'

/** One of the studio's own pictures on the image host. */
export const studioPicture = (name: string) => picture(`aivideo/${name}`)
