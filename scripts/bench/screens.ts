/** Screens that only the benchmark opens. */
import { screens } from '@/platform/screens'

export default screens('pages/bench', {
  start: { title: '开始' },
  list: { title: '长列表', reachBottom: 2000 },
})
