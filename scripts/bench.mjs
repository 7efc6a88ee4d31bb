/**
 * Measures a production build against the aims: `npm run bench -- [weight] [visits] [taps] [memory] [list]
 * [feed] [conversation] [room]`, all unless named. Prints figures and fails nothing; let the machine do little else.
 */
import { availableParallelism, loadavg } from 'node:os'
import { measureConversation } from './measures/conversation.mjs'
import { measureFeed } from './measures/feed.mjs'
import { measureVisits } from './measures/first-visits.mjs'
import { measureRoom } from './measures/room.mjs'
import { measureList, measureMemory, measureTaps } from './measures/screens.mjs'
import { measureWeight } from './measures/weight.mjs'

const jobs = {
  weight: measureWeight,
  visits: measureVisits,
  taps: measureTaps,
  memory: measureMemory,
  list: measureList,
  feed: measureFeed,
  conversation: measureConversation,
  room: measureRoom,
}
const named = process.argv.slice(2)

if (loadavg()[0] > availableParallelism() / 2) console.log('This machine is busy: times will be too long.\n')

for (const name of named.length ? named : Object.keys(jobs)) {
  if (!jobs[name]) throw new Error(`There is no measure "${name}", only ${Object.keys(jobs).join(', ')}`)
  await jobs[name]()
}
process.exit()
