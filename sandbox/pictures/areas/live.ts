/** What lies over the picture of a live is drawn in white. */
import { type Drawings, line } from '../parts'

/**
 * Returns a function instead of a picture, so the table can hold it and the icon is drawn only
 * when asked for.
 */
const white = (icon: string) => () => line(icon, '#fff')

/**
 * Tools take their icon from the address: live-tool-share-2.png gives share-2, since the match
 * stops at the dot. A new tool needs no entry of its own.
 */
export default [
  [/images\/live-tool-/, (_, address) => line(/live-tool-([\w-]+)/.exec(address)![1]!, '#fff')],
  [/live\/liveclose\./, white('x')],
  [/live\/expressionswitchicon/, white('face-slightly-smiling')],
  [/live\/shoppingicon1/, white('shopping-bag')],
  [/live\/shoppingicon2/, white('share-2')],
  [/live\/shoppingicon3/, white('heart')],
  [/live\/livelikeicon/, white('thumbs-up')],
  [/live\/liverankingicon/, white('trophy')],
  [/live\/livebiaoqing1/, () => line('face-slightly-smiling')],
  [/live\/livebiaoqing2/, () => line('face-slightly-smiling', '#0f7a7e')],
  [/live\/resettingicon/, () => line('rotate-ccw')],
  [/live\/redioSelectedimg/i, () => line('circle-check', '#0f7a7e', 2)],
] satisfies Drawings
