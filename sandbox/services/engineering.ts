/** Engineering projects and teams. 13800138000 follows some, has published some, and leads a team. */
import { editorUpload } from '../data/uploads'
import { service } from '../service'
import { centre } from './engineering/centre'
import { details } from './engineering/details'
import { levels } from './engineering/levels'
import { lists } from './engineering/lists'
import { publishing } from './engineering/own-projects'
import { ownTeams } from './engineering/own-team'
import { settleIn } from './engineering/settle-in'
import { subscriptions } from './engineering/subscriptions'

/**
 * Joins the handlers of the separate engineering modules into one service under a single address.
 * Where two modules name the same path, the later spread wins, so their order matters only then.
 */
export default service('eng/api.php', {
  ...centre,
  ...lists,
  ...publishing,
  ...subscriptions,
  ...settleIn,
  ...ownTeams,
  ...levels,
  ...details,
  'ueditor/index': editorUpload,
})
