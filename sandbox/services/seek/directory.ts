/** Whom one can consult, and whom a member has marked. */
import { memberById, memberOf, visitorOf } from '../../data/members'
import { toggle } from '../../data/rows'
import { type Employee, employees, type Shop, shops, type Trade, trades } from '../../data/seek/shops'
import { type Call, pageOf, refuse, Reply, type Service } from '../../service'
import { state } from '../../state'
import { askersOf } from './cases'
import { dataList, shareOf } from './replies'

// One path marks shops and their people, so their ids are kept apart.
const [firstOwner, firstEmployee] = [100_000, 200_000]

/**
 * Lists, by member id, the entry ids that the member has marked: plain shop ids, owners from
 * 100000 and employees from 200000. Shop 1 itself is 1, its owner 100001, and employee 1 is
 * 200001.
 */
const marks = () => state<Record<number, number[]>>('seek-favourites', () =>
  ({ 10001: [1, 5, 15, firstOwner + 1, firstEmployee + 1], 10008: [1, 2, 3], 10009: [1, 2, 5, 15] }))

/**
 * Builds one row of the directory from a shop and a person in it. `post` supplies department,
 * duty, description and real name, and is the shop itself unless given. A user who is no member
 * yields an empty array, which the callers' flatMap and flat make vanish. The name falls back from
 * the identity card to the given name, then to the nickname.
 */
function entry(id: number, shop: Shop, user_id: number, post: Partial<Employee> = shop) {
  const { department = '', duty = '', describe, particulars } = post
  const member = memberById(user_id)
  if (!member) return []
  const { nickname, avatar } = member
  const name = particulars?.idcard_name || particulars?.you_name || nickname
  const { company_name, logo } = shop
  const url = `/pages/brain/IndustryConsulting/ini?type=1&scene=2&id=${user_id}`
  return { id, user_id, name, avatar, company_name, logo, department, duty, desc: describe, url, shop }
}

/**
 * Rows for shops of one auth_type, under their plain shop ids. Type 0 stands for single advisers
 * and 1 for companies, as the order of `auth_type_list` has it.
 */
const settled = (type: number) =>
  shops().filter(shop => Number(shop.auth_type) === type).flatMap(shop => entry(shop.id, shop, shop.user_id))
/**
 * Each shop whose auth_type isn't 0 gives its owner first and then its employees. The owner's row
 * is made up here, with a fixed department and duty laid over the shop's own data.
 */
const staff = () => shops().filter(shop => Number(shop.auth_type)).flatMap(shop => [
  entry(firstOwner + shop.id, shop, shop.user_id, { ...shop, department: '总经办', duty: '创始人' }),
  ...employees().filter(({ shop_id }) => shop_id === shop.id)
    .map(one => entry(firstEmployee + one.id, shop, one.user_id, one)),
].flat())
/**
 * Leaves out the rows of the companies themselves, so lookups that may mean a company have to add
 * settled(1).
 */
const people = () => [...staff(), ...settled(0)]

type Entry = ReturnType<typeof people>[number]

/**
 * A visitor who is no member is looked up under 0, which has no list of marks, and so has marked
 * nothing.
 */
const isMarked = (call: Call, { id }: Entry) => marks()[visitorOf(call)?.id ?? 0]?.includes(id) ?? false

/**
 * Adds what depends on the reader and on all marks. The shop is needed for filtering only, so it
 * is blanked before the row goes out.
 */
const shown = (call: Call, rows: Entry[]) => rows.map(row => ({
  ...row,
  shop: undefined,
  uid: row.user_id,
  is_favorite: Number(isMarked(call, row)),
  favorites: Object.values(marks()).filter(ids => ids.includes(row.id)).length,
  seeks: `${askersOf(row.user_id)}人咨询过`,
}))

/**
 * Flattens the tree of trades, each trade standing before those below it.
 */
const within = (below: Trade[]): Trade[] => below.flatMap(trade => [trade, ...within(trade.sub_data)])

function advisesIn({ shop }: Entry, tradeId: number) {
  // The inner call finds the trade at whatever depth; the outer one adds all below it, so choosing
  // a broad trade also finds shops listed under a narrow one.
  const wanted = within(within(trades).filter(({ id }) => id === tradeId))
  // Zero or no number means no choice of trade. The ids are split and compared whole, so trade 1
  // doesn't match a shop in trade 12.
  return !tradeId || wanted.some(({ id }) => shop.category_id.split(',').includes(String(id)))
}

const mentions = ({ name, company_name, desc }: Entry, words = '') => `${name} ${company_name} ${desc}`.includes(words.trim())
const companyOf = ({ data }: Call) => shops().find(({ id }) => id === Number(data.id)) ?? refuse('该企业不存在')
/**
 * Compares the shop objects themselves, so shops() has to hand out the same objects on each call.
 */
const staffOf = (company: Shop) => staff().filter(({ shop }) => shop === company)

const auth_type_list = [{ name: '个人顾问' }, { name: '入驻企业' }]

export const directory: Service['paths'] = {
  'shop/index/settlelist'(call) {
    const { cid, type, sub_cid, wd } = call.data
    // A cid of 2 asks for people, anything else for shops of the given type. Filtering comes
    // before paging, or pages would come out short.
    const rows = (cid === '2' ? people() : settled(Number(type))).filter(row => advisesIn(row, Number(sub_cid)) && mentions(row, wd))
    return {
      data: shown(call, pageOf(rows, call.data).data),
      sub_category_list: trades,
      auth_type_list,
      share: shareOf('/pages/brain/IndustryConsulting/index', '行业咨询', '找到懂行的人，随时问一问'),
    }
  },
  'shop/index/companymember'(call) {
    const company = companyOf(call)
    const { search, department } = call.data
    // Kept unfiltered, because the list of departments is drawn from it and shouldn't shrink when
    // one of them is chosen.
    const all = staffOf(company)
    const rows = all.filter(row => ['', '全部', row.department].includes(department ?? '') && mentions(row, search))
    const route = `/pages/brain/IndustryConsulting/list?type=1&scene=1&id=${company.id}`
    return {
      ...dataList(shown(call, rows), call.data),
      department_list: [...new Set(all.map(row => row.department))].filter(Boolean)
        .map((name, at) => ({ id: at + 1, name })),
      ad_list: [company.company_name, company.describe].map((adv_name, at) => ({ adv_name, adv_url: `sandbox://images/seek-advert-${at + 1}.png` })),
      share: shareOf(route, company.company_name, company.describe, company.logo),
    }
  },
  'shop/index/favorite'(call) {
    // Stores the new list as well as returning it, so that toggle changes the one in `marks`.
    const ids = marks()[memberOf(call).id] ??= []
    // Looks the id up before marking it, so no mark is made for an entry that doesn't exist.
    const { id } = [...settled(1), ...people()].find(row => row.id === Number(call.data.id)) ?? refuse('该顾问不存在')
    return new Reply(toggle(ids, id) ? '收藏成功' : '已取消收藏')
  },
  'shop/index/favoritelist'(call) {
    // Called for its effect alone, as the result is dropped; isMarked goes by visitorOf, which may
    // yield no member.
    memberOf(call)
    return { data_list: shown(call, (call.data.type === '1' ? settled(1) : people()).filter(row => isMarked(call, row))), auth_type_list }
  },
  'shop/index/favoritememberlist'(call) {
    memberOf(call)
    // Covers the company's owner and employees. A mark on the company itself has another id and
    // doesn't count here.
    const data_list = staffOf(companyOf(call)).filter(row => isMarked(call, row))
      .map(({ user_id, avatar, name, desc }) => ({ uid: user_id, avatar, name, description: desc }))
    return { data_list, total: data_list.length }
  },
}
