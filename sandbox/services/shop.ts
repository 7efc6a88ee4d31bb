/** The shop service: articles, the mall's goods, and merchants who apply to settle in. */
import { articles } from '../data/articles'
import { memberOf } from '../data/members'
import { merchantCategories } from '../data/merchant-categories'
import { type Call, need, pageOf, refuse, Reply, service } from '../service'
import { state } from '../state'

/** This service has a code of its own for a session that is over. */
const signedIn = (call: Call) => memberOf(call, () => refuse('请先登录', 401))

function apply(call: Call) {
  const application = need(call.data, {
    title: '公司名称不能为空',
    city: '公司城市不能为空',
    address: '办公地址不能为空',
    category_id: '项目分类不能为空',
  })
  const member = signedIn(call).id
  const applications = state<{ title: string, member: typeof member }[]>('merchant-applications', () => [])
  if (applications.some(made => made.member === member && made.title === application.title)) refuse('该公司已提交过申请')
  applications.push({ ...application, member })
  return new Reply('申请成功')
}

const goods = [
  { id: 704, title: '净味内墙乳胶漆 白色 20kg', price: 45, sold: 326 },
  { id: 703, title: 'PVC 塑料快装墙板', price: 16.25, sold: 812 },
  { id: 702, title: '实心木塑装饰墙板', price: 27.9, sold: 540 },
  { id: 646, title: '化妆品带灯展示柜 产品展厅陈列柜', price: 1000, sold: 38 },
]

function detail({ data }: Call) {
  const found = goods.find(({ id }) => id === Number(data.id)) ?? refuse('商品不存在或已下架')
  return {
    goods: {
      ...found,
      photo: [1, 2, 3].map(at => ({ images: `sandbox://images/goods-${found.id}-${at}.png` })),
      inventory: 1200,
      access_count: found.sold * 9,
      sales_count: found.sold,
      content_web: `<p>${found.title}，源头工厂直供，支持小批量采购。</p><p><img src="sandbox://images/goods-${found.id}-2.png"></p>`,
    },
    plugins_chat_data: { chat_url: 'sandbox://web/联系商家' },
  }
}

export default service('shop/api.php', {
  'article/datalist': ({ data }) => pageOf(articles, data, 20),
  'AppHomeNav/index3': () => merchantCategories,
  'goods/krn_hy_save': apply,
  'goods/detail': detail,
  /** 2 would put the app into its reduced mode. */
  'version/publish': () => 1,
}, {
  // The answer about the mode is a bare number.
  wrap: data => typeof data === 'number' ? data : undefined,
})
