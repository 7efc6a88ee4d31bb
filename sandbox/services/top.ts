/** The headlines service: its channels. Reading, a member's lists, publishing and the wallet are in `top-*.ts`. */
import { service } from '../service'
import { channels } from './top/channels'

export default service('top/api.php', channels)
