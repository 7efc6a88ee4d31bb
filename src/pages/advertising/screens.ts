/*
 * Lists the advertising screens under their shared path, with titles and bar options.
 */
import { screens } from '@/platform/screens'

export default screens('pages/advertising', {
  advSet: { title: '广告设置', ownBar: true },
  advManagement: { title: '广告位管理', ownBar: true, pullDown: true },
  buyAdvertising: { title: '' },
})
