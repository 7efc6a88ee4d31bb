/** Adverts for the lists that the full-screen viewer opens. */
import { type Look, poster } from './pictures'

export const pictureAdvert = (id: number, look: Look, headline: string, line: string) =>
  ({ id, type: '1', images_url: poster(look, headline, line), cover: '' })

export const videoAdvert = (id: number, clip: string) =>
  ({ id, type: '2', images_url: `sandbox://videos/${clip}.mp4`, cover: `sandbox://videos/${clip}.jpg` })
