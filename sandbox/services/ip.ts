/** The service of the IP pages. */
import { service } from '../service'
import { alliance } from './ip/alliance'

export default service('shared/ip/api.php', {
  ...alliance,
})
