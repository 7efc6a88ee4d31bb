/*
 * Declares the one screen under `pages/settleinall`, with its title.
 */
import { screens } from '@/platform/screens'

export default screens('pages/settleinall', {
  settleinall: { title: '入驻' },
})
