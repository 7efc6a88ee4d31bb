/** The legacy backend's brand pages: filled in section by section, paid at the cashier, and then on show. */
import { advertSlot, page, picture, slides } from '../data/defined-pages'
import { forLegacyMember, legacyMemberOf } from '../data/legacy-accounts'
import { buttonPicture, ownPages } from '../data/legacy/brand-pages'
import { allBrands, type Brand, brandOf, type Content, isOnShow, ordersFor, sections, templateOf, templates } from '../data/legacy/brands'
import { paidUntil, placeOrder, stateOf } from '../data/legacy/orders'
import { type Call, refuse } from '../service'
import { legacyService, listOf } from './legacy'

/** The caller's page of the named template; a new one is kept only once something is saved or ordered. */
function ownBrand(call: Call): Brand {
  const { id: memberId } = legacyMemberOf(call)
  const template = templateOf(call.data.tmpid) ?? refuse('模板不存在')
  // The new record is not in allBrands yet. Its id is counted from the present length, so it holds
  // just for a page that is kept in the same call.
  return brandOf(memberId, template)
    ?? { id: allBrands().length + 1, memberId, tmpid: template.tem_id, is_diy: 0, written: [], content: {} }
}

/**
 * Adds the page unless this very object is listed already, so calling it again makes no duplicate.
 * The text 0 is truthy and switches a page back to standard, while a missing is_diy leaves the
 * earlier choice.
 */
function keep(brand: Brand, { is_diy }: Call['data']) {
  if (!allBrands().includes(brand)) allBrands().push(brand)
  if (is_diy) brand.is_diy = Number(is_diy)
}

/**
 * One order with an unchecked voucher is enough, whatever the state of the others.
 */
const isBeingChecked = (brand: Brand) => ordersFor(brand).some(order => stateOf(order) === 'voucher')
/**
 * Optional sections do not count; those marked is_must have to appear in written.
 */
const isReady = ({ written }: Brand) =>
  Object.entries(sections).every(([key, { is_must }]) => !is_must || written.includes(key))

/**
 * A voucher under check comes first, so a page that is on show reads as being checked while its
 * renewal waits. A paid term that does not put the page on show is reported as expired.
 */
function statusOf(brand: Brand) {
  if (isBeingChecked(brand)) return '凭证审核中'
  if (isOnShow(brand)) return '展示中'
  return paidUntil(ordersFor(brand)) ? '已过期' : '待支付'
}

function editInfo(call: Call) {
  const brand = ownBrand(call)
  const { data_type = '', value, diyform } = call.data
  // A section without fields is the rich-text one, whose value is kept as story.
  const { name, fields } = sections[data_type] ?? refuse('资料项不存在')
  // Picks the section's own fields out of the content and ignores the rest. A missing field
  // becomes an empty picture list if it has a data_type, otherwise an empty text. The inner
  // data_type belongs to the field and hides the section's name.
  const valuesIn = (content: Content) => Object.fromEntries(fields!.map(({ diy_type, data_type }) =>
    [diy_type, content[diy_type as keyof Content] ?? (data_type ? { images: [] } : '')]))

  // Only a saving brings the form along.
  if (diyform) {
    keep(brand, call.data)
    // All fields of the section are written, so one that the form leaves out is blanked; fields of
    // other sections stay.
    Object.assign(brand.content, fields ? valuesIn((diyform as { f_data?: Content }).f_data ?? {}) : { story: value })
    // The set keeps a section that is saved twice from being listed twice. isReady and is_write
    // both depend on this list.
    brand.written = [...new Set([...brand.written, data_type])]
    return {}
  }
  // Reading does not call keep, so looking at a form stores nothing.
  return fields
    ? { tem_info: { name, input_type: 'form' }, value: '', diyform: { fields, f_data: valuesIn(brand.content) } }
    : { tem_info: { name, input_type: 'rich_text' }, value: brand.content.story ?? '', diyform: [] }
}

/** The filters 1 and 2 are the standard and the custom pages. */
function getShowList({ data }: Call) {
  // Type 1 looks for is_diy 0 and type 2 for is_diy 1; without a type both kinds pass.
  const brands = allBrands().filter(brand => isOnShow(brand) && (!data.type || brand.is_diy === Number(data.type) - 1))
  // Members' pages come newest first, followed by ownPages when no filter is set. The ids become
  // keys of the reply, so those raised by 1000 must not meet an id from ownPages, or one entry
  // would replace the other.
  const entries = [
    ...brands.map(({ id, tmpid, is_diy, content }) => ({
      id: 1000 + id,
      imgurl: content.logo?.images[0]?.url,
      title: content.name,
      title2: content.slogan,
      params: { handid: id, is_diy, id: tmpid },
    })).reverse(),
    ...data.type ? [] : ownPages.map(own => ({ ...own, params: { handid: 0, is_diy: 1, id: 1 } })),
  ]
  const { list } = listOf(entries, data, Number(data.pagesize))
  // A filled list goes out as an object, with page 3 under list_1003, and an empty one as an
  // array. The pictures alternate: odd page numbers get one pair, even or missing ones the other.
  return {
    list: list.length ? Object.fromEntries(list.map(entry => [`list_${entry.id}`, { ...entry, is_write: 1 }])) : [],
    image_list: Number(data.page) % 2 ? slides('event', 'college') : slides('mall', 'settle'),
  }
}

export default legacyService({
  'shop.brand.index': () => ({
    btn_background_img: buttonPicture,
    list: templates.map(({ name, info, price, tem_id, link_id }) => ({
      id: tem_id,
      name,
      info,
      price,
      tem_id,
      link_id,
      background: picture(`brand-band-${tem_id}`),
      diyname: `${name} · 定制版`,
      diybackground: picture(`brand-band-${tem_id}-custom`),
    })),
  }),
  'shop.brand.get_list': forLegacyMember(({ id }, { data }) => {
    return listOf(allBrands().filter(({ memberId }) => memberId === id).map(brand => {
      // The template is sure to be found for pages made through ownBrand, which refuses an unknown
      // one.
      const { tem_id: tmpid, link_id: linkid, price, name: t_name } = templateOf(brand.tmpid)!
      const endtime = paidUntil(ordersFor(brand))
      return { tmpid, linkid, price, t_name, is_diy: brand.is_diy, endtime, statusstr: statusOf(brand) }
    }), data)
  }),
  'shop.brand.editinfolist'(call) {
    const brand = ownBrand(call)
    // Nothing can be paid until the required sections are written, nor while a voucher is being
    // checked.
    const isDue = isReady(brand) && !isBeingChecked(brand)
    // An expired term still counts as paid, which makes the next payment a renewal. is_pay and
    // is_repay are therefore not set together.
    const wasPaid = !!paidUntil(ordersFor(brand))
    return {
      tem_info_config: Object.fromEntries(Object.entries(sections).map(([key, { name, icon, is_must }]) =>
        [key, { name, icon, is_must, is_write: Number(brand.written.includes(key)) }])),
      is_pay: Number(isDue && !wasPaid),
      is_repay: Number(isDue && wasPaid),
    }
  },
  'shop.brand.edit_info': editInfo,
  'shop.brand.confirm'(call) {
    const brand = ownBrand(call)
    const { price } = templateOf(brand.tmpid)!
    // Compared as numbers, so 980 and 980.00 agree. A refusal here comes before keep and stores no
    // page.
    if (Number(call.data.price) !== Number(price)) refuse('价格已变动，请重新选择模板')
    keep(brand, call.data)
    // The order runs for twelve months. The type goes back to the client because the cashier looks
    // orders up by it.
    return { orderid: placeOrder(brand.memberId, 'ipc', String(brand.tmpid), price, 12).id, type: 'ipc' }
  },
  'shop.brand.getDataNew': () => ({ diypage: page(advertSlot('block')) }),
  'shop.brand.getipbtn': () => ({
    list: [['标准版', 'layout-template'], ['定制版', 'palette'], ['马上制作', 'ipmake'], ['IP价值', 'gem']]
      .map(([title, icon], at) => ({ type: at + 1, title, image_url: picture(`icon-${icon}`) })),
  }),
  'shop.brand.getShowList': getShowList,
})
