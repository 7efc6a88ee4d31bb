/*
 * Lists the screens under `pages/announcementPage`, with their titles and bar options.
 */
import { screens } from '@/platform/screens'

export default screens('pages/announcementPage', {
  'webView': { title: '', ownBar: true },
  'searchTransfer': { title: '搜索' },
  'publicity': { title: '公示', pullDown: true },
  'rich-text': { title: '' },
})
