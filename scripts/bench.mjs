/**
 * Measures a production build against the aims: `npm run bench -- [screens] [feed] [conversation] [room]`, all unless
 * named. Prints figures and fails nothing; let the machine do little else.
 */
import { availableParallelism, loadavg } from 'node:os'
import { measureConversation } from './measures/conversation.mjs'
import { tidyUp } from './measures/copy.mjs'
import { measureFeed } from './measures/feed.mjs'
import { measureRoom } from './measures/room.mjs'
import { measureScreens } from './measures/screens.mjs'

const jobs = { screens: measureScreens, feed: measureFeed, conversation: measureConversation, room: measureRoom }
const named = process.argv.slice(2)

if (loadavg()[0] > availableParallelism() / 2) console.log('This machine is busy: times will be too long.\n')

try {
  for (const name of named.length ? named : Object.keys(jobs)) {
    if (!jobs[name]) throw new Error(`There is no measure "${name}", only ${Object.keys(jobs).join(' and ')}`)
    await jobs[name]()
  }
} finally {
  await tidyUp()
}
process.exit()
