/*
 * Declares the two web page screens, both with a white bar.
 */
import { screens } from '@/platform/screens'

export default screens('pages/webview', {
  index: { title: '', ownBar: true, barColour: '#fff' },
  weixinofficial: { title: '', barColour: '#fff' },
})
