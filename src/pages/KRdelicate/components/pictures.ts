/*
 * Builds picture addresses for this event by putting `KRdelicate/` before file names.
 */
import { picture } from '@/config'

export const eventPicture = (file: string) => picture(`KRdelicate/${file}`)
