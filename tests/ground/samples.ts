/*
 * Gives two screens that show a web page a sample address, encoded so that it stays one value of
 * the query.
 */
import type { Samples } from '../samples'

const page = encodeURIComponent(`${process.env.APP_ADDRESS}/services/shop/index.html`)

export default {
  'pages/announcementPage/webView': `url=${page}`,
  'pages/webview/index': `url=${page}`,
} satisfies Samples
