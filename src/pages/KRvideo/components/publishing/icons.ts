/*
 * Builds addresses of the video icons on the image host.
 */
import { hosts } from '@/config'

export const icon = (file: string) => `${hosts.images}/static/image/video/${file}`
