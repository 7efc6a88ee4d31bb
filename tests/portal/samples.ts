import type { Samples } from '../samples'

export const sources = [
  'src/pages/home',
  'src/pages/announcementPage',
  'src/pages/article',
  'src/pages/mp',
  'src/pages/advertisementpage',
  'src/features/portal',
  'src/features/showcase',
  'src/features/page-blocks',
  'src/api/legacy/notices',
  'src/api/legacy/pages',
  'src/api/live',
  'src/api/replaceshop',
  'src/api/shop',
  'src/utils/search-link',
  'sandbox/data/defined-pages',
  'sandbox/data/library',
  'sandbox/services/legacy-pages',
  'sandbox/services/live',
  'sandbox/services/member/portal',
  'sandbox/services/shop',
  'sandbox/services/site',
]

export default {
  'components/advertisementpage': 'pagetype=college&sweiperindex=2',
  'pages/announcementPage/searchTransfer': 'title=资讯&requestApi=gethomeinfo/searchnewlist',
  'pages/announcementPage/rich-text': 'ids=2701',
  'pages/article/index': `item=${encodeURIComponent(JSON.stringify({ title: '通知', content: '<p>正文</p>' }))}`,
  'pages/mp/message/index': { onlyBars: true },
  'pages/mp/goods/detail': 'id=704',
} satisfies Samples
