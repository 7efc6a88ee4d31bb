/*
 * Declares the one screen under pages/login, untitled and with its own bar.
 */
import { screens } from '@/platform/screens'

export default screens('pages/login', {
  login: { title: '', ownBar: true },
})
