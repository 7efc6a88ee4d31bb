/** The marks of the headlines' readers, and the emoji of their comments. */
import { emoji } from '../emoji'
import { type Drawings, line } from '../parts'
import { videoMarks } from '../video-marks'

/**
 * The keys are file names without their ending, and go into a regular expression unescaped, so a
 * key with special characters would change the pattern.
 */
const pictures: Record<string, () => string> = {
  'icon2': () => line('heart'),
  'icon3': () => line('message-circle-more'),
  'icon4': () => line('star'),
  'icon5': () => line('share-2'),
  'like1': videoMarks.like,
  'like2': videoMarks.liked,
  'comment2': videoMarks.comments,
  'collect1': videoMarks.keep,
  'collect2': videoMarks.kept,
  'share2': videoMarks.share,
  'ic-mute': videoMarks.muted,
  'ic-mute1': videoMarks.sounding,
  'emoji_icon': () => emoji(1),
  'expressionicon': () => emoji(1),
}

/**
 * The dot after the name keeps "ic-mute" from also matching "ic-mute1.png". Emoji addresses carry
 * their number as file name.
 */
export default [
  ...Object.entries(pictures).map(([name, draw]): Drawings[number] => [new RegExp(`/image/headlines/${name}\\.png`), draw]),
  [/\/image\/headlines\/emoji\/\d+\.gif/, number => emoji(Number(number))],
] satisfies Drawings
