import type { Samples } from '../samples'

export const sources = [
  'scripts/',
  'src/api/service',
  'src/api/upload',
  'src/config',
  'src/interceptors',
  'src/launch',
  'src/platform/',
  'src/store/',
  'src/utils/',
  'src/pages/announcementPage/',
  'src/pages/article/',
  'src/pages/webview/',
]

const page = encodeURIComponent(`${process.env.APP_ADDRESS}/services/shop/index.html`)

export default {
  'pages/announcementPage/webView': `url=${page}`,
  'pages/article/index': `item=${encodeURIComponent(JSON.stringify({ title: '同城商友，常来常往', content: '<p>每周三，线下见。</p>' }))}`,
  'pages/webview/index': `url=${page}`,
} satisfies Samples
