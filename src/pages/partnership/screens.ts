/*
 * Declares the one partnership screen, untitled, with its own bar and `pullDown`.
 */
import { screens } from '@/platform/screens'

export default screens('pages/partnership', {
  index: { title: '', ownBar: true, pullDown: true },
})
