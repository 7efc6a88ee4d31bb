/** A company's own goods, navigation entries and slides. */
import { companyOf, inOrder } from '../../data/alliance'
import { type Call, need, pageOf, refuse, type Service } from '../../service'
import { deleteRows, goodsIn, idsIn, saveRow, sortIn } from './records'
import { slidePaths } from './slides'

/**
 * Everything is checked before saveRow is called, so a refusal leaves the goods unchanged.
 */
function saveGoods(call: Call) {
  const { goods, shelves } = companyOf(call)
  const fields = goodsIn(call)
  const shelf = Number(call.data.shop_category_id) || 0
  // A shelf of 0 stands for no category and needs no match; any other must be one of the company's
  // own shelves.
  if (shelf && !shelves.some(({ id }) => id === shelf)) refuse('商品分类不存在')
  // These two are carried over from the stored row instead of being read from the form. New goods
  // start with the defaults.
  const { original_price = '0.00', hasKinds = false } = goods.find(({ id }) => id === Number(call.data.id)) ?? {}
  return saveRow(goods, call, { ...fields, original_price, hasKinds, shop_category_id: shelf })
}

/**
 * Each path starts from companyOf(call), so an id is looked up only among that company's rows.
 */
export const management: Service['paths'] = {
  'shop/goods/GoodsCategory': call => inOrder(companyOf(call).shelves),
  'shop/goods/GoodsCategorySave': call =>
    saveRow(companyOf(call).shelves, call, { name: need(call.data, { name: '请输入分类名称' }).name, sort: sortIn(call) }),
  /** Its goods stay, without a category. */
  'shop/goods/GoodsCategoryDelete'(call) {
    const { shelves, goods } = companyOf(call)
    // Deleting comes first: if deleteRows refuses, the goods keep their category. The reply is
    // held back until the goods are moved to 0, which saveGoods also uses for none.
    const reply = deleteRows(shelves, call)
    for (const item of goods) if (idsIn(call).includes(item.shop_category_id)) item.shop_category_id = 0
    return reply
  },
  'shop/goods/list'(call) {
    const { goods, shelves } = companyOf(call)
    // An id narrows the list to one row, yet the answer remains a page.
    const rows = inOrder(goods).filter(({ id }) => !call.data.id || id === Number(call.data.id)).map(item => ({
      ...item,
      icon: item.images_url,
      shop_category_name: shelves.find(({ id }) => id === item.shop_category_id)?.name ?? '',
    }))
    return pageOf(rows, call.data)
  },
  'shop/goods/save': saveGoods,
  'shop/goods/delete': call => deleteRows(companyOf(call).goods, call),

  'shop/nav/save'(call) {
    const { tools } = companyOf(call)
    const { title, icon, content } = need(call.data, { title: '请输入标题', icon: '请上传图片', content: '请输入内容' })
    // Only "0" hides an entry; a missing value shows it.
    return saveRow(tools, call, { title, icon, content, is_show: call.data.is_show === '0' ? 0 : 1, sort: sortIn(call) })
  },
  'shop/nav/delete': call => deleteRows(companyOf(call).tools, call),

  ...slidePaths(call => companyOf(call).slides),
}
