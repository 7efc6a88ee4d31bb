/*
 * Lists the one article screen, which starts without a title.
 */
import { screens } from '@/platform/screens'

export default screens('pages/article', {
  index: { title: '' },
})
