/** The short videos' state, and ways with its lists. */
import { state } from '../../state'
import { sampleVideos } from './samples'

export const videos = () => state('videos', sampleVideos)
export const nextId = () => ++videos().lastId

/** Takes a row out of a list where it is in, and gives whether it was. */
export function remove<T>(rows: T[], isMeant: (row: T) => boolean) {
  const at = rows.findIndex(isMeant)
  if (at >= 0) rows.splice(at, 1)
  return at >= 0
}
