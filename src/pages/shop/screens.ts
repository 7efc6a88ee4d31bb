import { screens } from '@/platform/screens'

export default screens('pages/shop', {
  index: { title: '', ownBar: true, pullDown: true, reachBottom: 50 },
  bankuaipage: { title: '', ownBar: true, pullDown: true, reachBottom: 50 },
})
