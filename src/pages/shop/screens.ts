/*
 * Declares the two screens under `pages/shop`, both with `ownBar` and `pullDown`.
 */
import { screens } from '@/platform/screens'

export default screens('pages/shop', {
  index: { title: '', ownBar: true, pullDown: true },
  bankuaipage: { title: '', ownBar: true, pullDown: true },
})
