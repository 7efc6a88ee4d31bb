/*
 * Gives the engineering pages that need an id, a tab or a price the query they are opened with.
 */
import type { Samples } from '../samples'

export default {
  'pages/engineering/projectdetails': 'id=2',
  'pages/engineering/teamdetails': 'id=1',
  'pages/engineering/followlist': 'tabtype=1',
  'pages/engineering/releaseproject': 'editid=1',
  'pages/engineering/vippayment': 'id=1&price=68.00',
} satisfies Samples
