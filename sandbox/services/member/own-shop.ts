/** A partner's own shop, and the goods that it takes from the head shop. */
import { categories, inCategory, products, shopAddress } from '../../data/head-shop'
import { memberOf } from '../../data/members'
import { type Call, need, pageOf, refuse, Reply, type Service } from '../../service'
import { state } from '../../state'

interface Shop { id: number, name: string, logo: string, banner: string, describe: string }
/**
 * `goods_ids` is a comma-separated list such as 5001,5003, and the other fields are switches kept
 * as numbers.
 */
interface Selection {
  goods_ids: string
  synchronizationvideo: number
  open_select_goods: number
  open_category: number
}

/**
 * Keyed by member id, so a member has at most one shop.
 */
const shops = () => state<Record<string, Shop>>('shops', () => ({
  10001: {
    id: 1,
    name: '静怡的岭南小店',
    logo: 'sandbox://images/logo-shop-1.png',
    banner: 'sandbox://images/banner-shop-1.png',
    describe: '把家乡的好味道带给更多朋友。',
  },
}))
const selections = () => state<Record<string, Selection>>('shop-goods', () => ({
  10001: { goods_ids: '5001,5003,5005', synchronizationvideo: 1, open_select_goods: 1, open_category: 0 },
}))
/**
 * Stands in for a member who has a shop but has not saved any goods, so that the answer has the
 * same fields either way.
 */
const noSelection = { goods_ids: '', synchronizationvideo: 0, open_select_goods: 0, open_category: 0 }

function saveShop(call: Call) {
  const member = memberOf(call)
  const { name, logo } = need(call.data, { name: '店铺名称不能为空', logo: '店铺图标不能为空' })
  const { banner = '', describe = '' } = call.data
  // Saving again keeps the shop's id; a first save takes the number of shops plus one, so the
  // second shop gets 2. The rest is replaced as a whole: a banner or description left out becomes
  // empty.
  shops()[member.id] = { id: shops()[member.id]?.id ?? Object.keys(shops()).length + 1, name, logo, banner, describe }
  return new Reply('保存成功')
}

/**
 * Goods come back in the order of `products`, not of the ids. Unknown ids drop out and a repeated
 * id counts once, which saveShopGoods relies on.
 */
const goodsOf = (ids: string) => products.filter(({ id }) => ids.split(',').includes(String(id)))

/** The goods that the call names, or else those that were saved. */
function shopGoods(call: Call) {
  const { id } = memberOf(call)
  if (!shops()[id]) return { redirect: true, msg: '请先完善店铺设置' }
  const kept = selections()[id] ?? noSelection
  // An empty list in the call also falls back to the saved one, because of `||`.
  const goods_ids = call.data.goods_ids || kept.goods_ids
  // `goods_ids` comes after `kept` so that the list actually used replaces the saved one in the
  // answer.
  return { ...kept, goods_ids, ...pageOf(goodsOf(goods_ids), call.data, 20) }
}

function saveShopGoods(call: Call) {
  const { id } = memberOf(call)
  const { goods_ids = '', synchronizationvideo, open_select_goods, open_category } = call.data
  if (!shops()[id]) refuse('请先完善店铺设置')
  // Fewer goods than ids means that an id is unknown or repeated: 5001,5001 finds one product for
  // two ids and is refused. An empty list skips the check and clears the selection.
  if (goods_ids && goodsOf(goods_ids).length !== goods_ids.split(',').length) refuse('所选商品不存在')
  selections()[id] = {
    goods_ids,
    synchronizationvideo: Number(synchronizationvideo),
    open_select_goods: Number(open_select_goods),
    open_category: Number(open_category),
  }
  return new Reply('保存成功')
}

function categoryGoods({ data }: Call) {
  const first = categories[0]!.items
  // Without a usable id, the first entry of the first category is shown.
  const goods = inCategory(Number(data.id) || first[0]!.id)
  return { category: categories, cate_items: first, shop_url: shopAddress, ...pageOf(goods, data, 20) }
}

export const ownShop: Service['paths'] = {
  'Distribution/CategoryProducts': categoryGoods,
  'Distribution/ShopSetting': call => shops()[memberOf(call).id] ?? { id: '', name: '', logo: '', banner: '', describe: '' },
  'Distribution/ShopSettingSave': saveShop,
  'Distribution/selectGoods': shopGoods,
  'Distribution/selectGoodsSave': saveShopGoods,
}
