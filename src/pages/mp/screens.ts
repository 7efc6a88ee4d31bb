/*
 * Declares the screens under pages/mp; `index` and `message/index` name a component of the
 * showcase feature, loaded by a dynamic import.
 */
import { screens } from '@/platform/screens'

export default screens('pages/mp', {
  'list/index': { title: '资讯', ownBar: true },
  'index': { title: '首页', component: () => import('@/features/showcase/developer.vue') },
  'message/index': { title: '消息', component: () => import('@/features/showcase/developer_taber.vue'), props: { flag: '3' } },
  'user/index': { title: '个人中心' },
  'goods/detail': { title: '商品详情' },
})
