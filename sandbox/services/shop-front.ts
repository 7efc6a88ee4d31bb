/** The shop service's front page. */
import { articles } from '../data/articles'
import { opens } from '../data/entries'
import { service } from '../service'

const section = '/pages/shop/bankuaipage'
const mall = 'sandbox://shop/index.html'

const entries = (rows: [name: string, target: string, icon?: string][]) => rows.map(([name, target, icon], at) => ({
  id: at + 1,
  name,
  images_url: icon ? `sandbox://images/icon-${icon}.png` : '',
  ...opens(target),
}))

export default service('shop/api.php', {
  'Index/index_new': () => ({
    banner: ['mall', 'alliance', 'coupon'].map(subject => ({ images_url: `sandbox://images/banner-${subject}.png`, bg_color: '#f9e6ec' })),
    grid_data: entries([
      ['严选商城', mall, 'mall'],
      ['找公司', section, 'factory'],
      ['商号联盟', '/pages/alliance/KRalliance', 'alliance'],
      ['积分兑换', '/pages/group/user/pointsexchange', 'points'],
      ['商户入驻', '/pages/commercialTenant/enter', 'merchant'],
      ['我的订单', `${mall}?page=order`, 'order'],
    ]),
    article: articles.map(({ id, title }) => ({ id, title })),
    nav: entries([['推荐', mall], ['家居建材', section], ['食品茶饮', section], ['企业服务', section]]),
  }),
  'Product/HomeGoodsList': () => [],
})
