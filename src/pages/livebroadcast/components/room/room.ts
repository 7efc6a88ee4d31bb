/** What the anchor's room and the audience's have in common. */
import { hosts } from '@/config'

export const roomPicture = (name: string) => `${hosts.images}/static/image/live/${name}.png`
