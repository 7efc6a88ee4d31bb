/*
 * Maps the paths under `pages/top` to their titles and options. The five channel entries share one
 * component and differ in the `name` they pass to it, while two of the cash-out entries take
 * theirs from another feature.
 */
import { screens } from '@/platform/screens'

/**
 * A function, so that the component is loaded on the first call and not with this table.
 */
const Channel = () => import('./components/channels/ChannelScreen.vue')

/**
 * Other code writes these paths by hand: `openArticle` uses `detail`, `videoDetail` and
 * `fileDetail`, and `signIn` uses `user/index`. A key renamed here has to be renamed there too.
 */
export default screens('pages/top', {
  'index': { title: '头文', ownBar: true },
  'search': { title: '搜索结果', ownBar: true },
  'info': { title: '资讯', ownBar: true, component: Channel, props: { name: 'info' } },
  'knowledge': { title: '知库', ownBar: true, component: Channel, props: { name: 'knowledge' } },
  'category': { title: '行业分类', ownBar: true },
  'news': { title: '天下事', ownBar: true, component: Channel, props: { name: 'news' } },
  'interview': { title: '人物访谈', ownBar: true, component: Channel, props: { name: 'interview' } },
  'journal': { title: '期刊', ownBar: true, component: Channel, props: { name: 'journal' } },
  'detail': { title: '文章详情', ownBar: true },
  'videoDetail': { title: '文章详情', ownBar: true },
  'fileDetail': { title: '文章详情', ownBar: true },
  'user/index': { title: '我的', ownBar: true },
  'user/wallet': { title: '我的钱包', ownBar: true },
  'user/creator': { title: '创作中心', ownBar: true },
  'user/release': { title: '发布作品', ownBar: true },
  'user/draft': { title: '草稿箱', ownBar: true },
  'user/order': { title: '我的订单', ownBar: true },
  'user/history': { title: '浏览记录', ownBar: true },
  'user/collect': { title: '我的收藏', ownBar: true },
  'user/message': { title: '消息私信', ownBar: true },
  'user/cashout': { title: '提现', ownBar: true, component: () => import('@/features/cash-out/CashOut.vue') },
  'user/addbankcard': { title: '添加银行卡', ownBar: true, component: () => import('@/features/cash-out/AddBankCard.vue') },
  'user/cashrecord': { title: '提现记录', ownBar: true },
  'user/recharge': { title: '充值', ownBar: true },
  'user/exchange': { title: '兑换', ownBar: true },
  'user/setprice': { title: '设置价格', ownBar: true },
  'user/rechargerecord': { title: '充值明细', ownBar: true },
  'webview': { title: '' },
})
