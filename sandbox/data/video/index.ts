/** The short videos' state. */
import { state } from '../../state'
import { sampleVideos } from './samples'

export const videos = () => state('videos', sampleVideos)
export const nextId = () => ++videos().lastId
