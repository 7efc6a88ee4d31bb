/*
 * Gives, by screen path, a sample query to open the screen with, or options instead; an article is
 * passed whole, as encoded JSON.
 */
import type { Samples } from '../samples'

export default {
  'components/advertisementpage': 'pagetype=college&sweiperindex=2',
  'pages/announcementPage/searchTransfer': 'title=资讯&requestApi=gethomeinfo/searchnewlist',
  'pages/announcementPage/rich-text': 'ids=2701',
  'pages/article/index': `item=${encodeURIComponent(JSON.stringify({ title: '通知', content: '<p>正文</p>' }))}`,
  'pages/mp/message/index': { onlyBars: true },
  'pages/mp/goods/detail': 'id=704',
} satisfies Samples
