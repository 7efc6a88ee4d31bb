/** The region files, which the recruitment service and the alliance both offer. */
import { citiesByLetter, upTo } from '../data/regions'
import { service } from '../service'

export default ['regions', 'shared/union'].flatMap(host => [
  service(`${host}/data/citys.json`, { '': () => citiesByLetter }),
  service(`${host}/data/cityTree.json`, { '': () => upTo(3) }),
])
