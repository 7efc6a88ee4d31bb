/** Subscriptions to business opportunities, each with the projects that match it. */
import { memberOf } from '../../data/members'
import { takeOut } from '../../data/rows'
import { type Call, need, pageOf, refuse, Reply, type Service } from '../../service'
import { state } from '../../state'
import { areaName, areas, fallsUnder, placeOf, withAll } from './choices'
import { projectRow } from './rows'
import { newId, store } from './store'

/**
 * Keeps a list of subscriptions per member and finds the projects for each. save creates or edits
 * an entry, and the handlers reach one through the caller's own list, so another member's id is
 * refused as unknown. Matches aren't stored: they are searched for whenever the list is asked for,
 * so new and deleted projects show at once.
 */
interface Subscription {
  id: number
  title: string
  province: number
  city: number
  business: string[]
  company: string
}

function sample(id: number, title: string, province: string, business: string[]): Subscription {
  const area = areas.find(({ name }) => name.startsWith(province))!
  // The province's id also stands as the city, which makes the subscription cover the whole
  // province.
  return { id, title, province: area.id, city: area.id, business, company: '' }
}

function subscriptionsOf(call: Call) {
  const all = state<Record<number, Subscription[]>>('engineering-subscriptions', () => ({
    10001: [sample(1, '广东装修商机', '广东', ['装修', '幕墙']), sample(2, '建材采购', '浙江', ['钢筋', '水泥', '电缆'])],
  }))
  // ??= puts the new empty list into the state; without that, what save adds to it would be lost.
  return all[memberOf(call).id] ??= []
}
const subscription = (call: Call, id?: string) => subscriptionsOf(call).find(held => held.id === Number(id)) ?? refuse('订阅不存在')

/** The projects of its area that name one of its lines of business; all of the area where it has none. */
const matchesOf = ({ city, business }: Subscription) => store().projects.filter(project => {
  // The line breaks keep a word from matching across the end of one field and the start of the
  // next.
  const text = [project.title, project.content, project.target].join('\n')
  return fallsUnder(areas, project.city, city) && (!business.length || business.some(line => text.includes(line)))
})

function save(call: Call) {
  const { data } = call
  const subscriptions = subscriptionsOf(call)
  const { title } = need(data, { title: '请输入订阅名称' })
  const { group, item } = placeOf(withAll(areas, '全国'), Number(data.city)) ?? refuse('地区有误')
  // Empty parts are dropped, so '装修,,幕墙' gives two lines of business. With nothing sent the list
  // is empty, and matchesOf then goes by area alone.
  const entry = { title, province: group.id, city: item.id, business: (data.business ?? '').split(',').filter(Boolean) }
  // entry has no company, so an edit keeps the one given at creation; the subscription also keeps
  // its place in the list.
  if (data.id) Object.assign(subscription(call, data.id), entry)
  else subscriptions.unshift({ id: newId(), ...entry, company: data.company ?? '' })
  return new Reply('订阅成功')
}

export const subscriptions: Service['paths'] = {
  'Article/UserSubscribeSave': save,
  'Article/UserSubscribeInfo': call => ({ data: subscription(call, call.data.id) }),
  'Article/UserSubscribeList': call => pageOf(subscriptionsOf(call).map(held =>
    ({ ...held, province_city: areaName(held.city), matches: matchesOf(held).map(projectRow) })), call.data),
  'Article/SubscribeDelete'(call) {
    takeOut(subscriptionsOf(call), subscription(call, call.data.ids))
    return new Reply('删除成功')
  },
}
