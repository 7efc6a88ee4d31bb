import type { Samples } from '../samples'

export const sources = ['src/pages/ipmake', 'src/api/ipmake', 'sandbox/services/ip', 'sandbox/data/ip', 'sandbox/pictures/areas/ip']

export default {
  'pages/ipmake/customizedshow': 'id=1',
  'pages/ipmake/personIP6': 'id=503',
  'pages/ipmake/recentlyvisitor': 'id=501',
  'pages/ipmake/showcode': 'id=501',
  'pages/ipmake/engineeringpage': 'id=501-introduction',
} satisfies Samples
