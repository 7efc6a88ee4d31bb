/** The records as the replies give them. */
import { stateOf } from './accounts'
import type { Film, Job, Voice } from './records'
import { presenterCover, presenterVideo, studioRoute, voiceSound } from './samples'

/**
 * The state is worked out anew at each call, so a human still in training is not marked as failed,
 * and may be so in a later reply.
 */
export const humanRow = (human: Job) => ({
  id: human.id,
  name: human.name,
  preview_image: presenterCover(human.presenter),
  is_create_fail: Number(stateOf(human) === 'failed'),
})

/**
 * A voice has no start time and so no states; its `fails` flag alone decides.
 */
export const voiceRow = ({ id, name, fails }: Voice) =>
  ({ id, name, preview_audio: voiceSound(id), is_create_fail: Number(Boolean(fails)) })

/**
 * The codes skip 3. A film that goes well gives 1, 2 and then 0.
 */
const statuses = { done: 0, queued: 1, running: 2, failed: 4 }

export function filmRow(film: Film) {
  // Read once, so that the picture, the code and the video address agree even if the clock passes
  // a boundary meanwhile.
  const state = stateOf(film)
  return {
    id: film.id,
    title: film.name,
    preview_image: presenterCover(film.presenter),
    tips_img: `sandbox://images/job-${state}.png`,
    status: statuses[state],
    url: studioRoute(`makevideoplay?id=${film.id}`),
    video_url: state === 'done' ? presenterVideo(film.presenter) : '',
  }
}
