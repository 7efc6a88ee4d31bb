/** The shop service's front page. */
import { articles } from '../data/articles'
import { entries } from '../data/menus'
import { service } from '../service'

const section = '/pages/shop/bankuaipage'
/**
 * The orders entry appends `?page=order` to this, so it must not carry a query of its own.
 */
const mall = 'sandbox://shop/index.html'

/**
 * The address is the one that `shop.ts` serves too. The two tables name different paths, and a
 * path added here should not repeat one from there. `entries` comes from `data/menus` and takes no
 * starting id, unlike the function of that name in `seek/menus.ts`.
 */
export default service('shop/api.php', {
  'Index/index_new': () => ({
    banner: ['mall', 'alliance', 'coupon'].map(subject => ({ images_url: `sandbox://images/banner-${subject}.png`, bg_color: '#f9e6ec' })),
    grid_data: entries([
      ['严选商城', 'mall', mall],
      ['找公司', 'factory', section],
      ['商号联盟', 'alliance', '/pages/alliance/KRalliance'],
      ['积分兑换', 'points', '/pages/group/user/pointsexchange'],
      ['商户入驻', 'merchant', '/pages/commercialTenant/enter'],
      ['我的订单', 'order', `${mall}?page=order`],
    ]),
    article: articles.map(({ id, title }) => ({ id, title })),
    nav: entries([['推荐', '', mall], ['家居建材', '', section], ['食品茶饮', '', section], ['企业服务', '', section]])
      .map(entry => ({ ...entry, images_url: '' })),
  }),
  'Product/HomeGoodsList': () => [],
})
