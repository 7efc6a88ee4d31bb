/** The AI assistant. A newcomer has 20 compute credits; 13800138000 has some hundreds, and a ledger of two years. */
import { editorUpload } from '../data/uploads'
import { service } from '../service'
import { answers } from './seek/answers'
import { consultations } from './seek/consultations'
import { credits } from './seek/credits'
import { directory } from './seek/directory'
import { hotTopicComments } from './seek/hot-topic-comments'
import { hotTopics } from './seek/hot-topics'
import { merchants } from './seek/merchants'
import { portal } from './seek/portal'
import { avatarRoles } from './seek/roles'

export default service('seek/api.php', {
  ...portal,
  ...credits,
  ...directory,
  ...merchants,
  ...consultations,
  ...answers,
  ...avatarRoles,
  ...hotTopics,
  ...hotTopicComments,
  'ueditor/index': editorUpload,
})
