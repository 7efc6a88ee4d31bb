import { hosts } from '@/config'

export const eventPicture = (file: string) => `${hosts.images}/static/image/KRdelicate/${file}`
