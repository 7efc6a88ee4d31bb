/**
 * The live service.
 *
 * 13800138000 is an anchor with a company, reviews and favourites; 13800138004 is one on his own, 13800138003 is none.
 */
import { categories } from '../data/live/categories'
import { slidesOf } from '../data/live/slides'
import { memberOf } from '../data/members'
import { regions } from '../data/regions'
import { keyOf } from '../data/sealing'
import { editorUpload } from '../data/uploads'
import { service } from '../service'
import { state } from '../state'
import { appeals } from './live/appeals'
import { certification } from './live/certification'
import { home } from './live/home'
import { lists } from './live/lists'
import { chatSocket, messages } from './live/messages'
import { roomSockets } from './live/room-sockets'
import { rooms } from './live/rooms'
import { teams } from './live/teams'
import { slidePaths } from './union/slides'

/**
 * Joins the routes of the separate live modules into one HTTP service and exports it beside the
 * sockets for rooms and private chats. A few small routes are answered right here from shared
 * data. Uploads from the editor draw their ids from a counter in shared state, so the first gets 1
 * and the next 2.
 */
const uploads = () => state('live-uploads', () => ({ count: 0 }))

/**
 * Where two of these modules define the same path, the one spread later answers, so their order
 * matters.
 */
const api = service('live/api.php', {
  ...home,
  ...lists,
  ...rooms,
  ...certification,
  ...teams,
  ...appeals,
  ...messages,
  ...slidePaths(call => slidesOf(memberOf(call))),
  'live/livecategory': () => categories,
  'region/index': () => ({ data: regions }),
  'live/encrypt': () => keyOf('live'),
  'ueditor/index': async call => ({ ...await editorUpload(call), id: ++uploads().count }),
})

export default [api, ...roomSockets, chatSocket]
