/**
 * The AI studio. It generates nothing: its results are sample media, and its texts say so.
 *
 * A newcomer has 200 compute points; 13800138000 has works of every kind. A consent is reviewed in two seconds, a
 * training or a synthesis takes four. Whatever has "失败" in its name, script or prompt fails, and costs nothing.
 */
import { type Call, service, WebPage } from '../service'
import { accountOf, newId } from './aivideo/accounts'
import { generation } from './aivideo/generation'
import { library } from './aivideo/library'
import { points } from './aivideo/points'
import { portal } from './aivideo/portal'
import { sampleWorks } from './aivideo/samples'
import { synthesis } from './aivideo/synthesis'
import { training } from './aivideo/training'
import { studioUpload } from './aivideo/uploads'

/** The sandbox's own path, for journeys: gives the caller copies of the sample member's works. */
const furnish = (call: Call) => void Object.assign(accountOf(call), sampleWorks(newId(40)))

export default [
  service('aivideo/api.php', {
    ...portal,
    ...points,
    ...training,
    ...synthesis,
    ...library,
    ...generation,
    'ueditor/index': studioUpload,
    'sandbox/furnish': furnish,
  }),
  // Where the bottom bar's "咨询" leads.
  service('shop/', { 'chat/index/index': () => new WebPage('在线咨询', '<p>您好！关于数字人，有什么可以帮您？</p>') }),
]
