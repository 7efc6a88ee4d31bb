/** What the portal and the menus show, and what the app asks about itself. */
import { agreement } from '../../data/agreements'
import { knowledge, news, videos } from '../../data/library'
import { memberOf, visitorOf } from '../../data/members'
import * as menus from '../../data/menus'
import { merchantCategories } from '../../data/merchant-categories'
import { type Call, need, pageOf, refuse, Reply, type Service } from '../../service'
import { state } from '../../state'

/**
 * Takes the named entries in the order of the words, and silently leaves out names that `from`
 * lacks.
 */
const picked = <T>(from: Record<string, T>, words = '') =>
  Object.fromEntries(words.split(',').filter(word => word in from).map(word => [word, from[word]]))

/**
 * Without keywords every title matches. Only the rows of the page are passed on, not what else
 * `pageOf` returns.
 */
const found = <T extends { title: string }>({ data }: Call, rows: T[]) =>
  ({ list: pageOf(rows.filter(({ title }) => title.includes(data.keywords?.trim() ?? '')), data).data })

/** The advert that was tapped, `id`, leads each list: the viewer opens at the first. */
function advertLists({ data }: Call) {
  // Refuses a call without `func`, which names the wanted groups separated by commas.
  const lists = picked(menus.groups, need(data, { func: '缺少参数 func' }).func)
  // Searched for in all groups, not just the requested ones, so it can lead a list that it does
  // not belong to. Without a valid `id` nothing matches and the lists stay as they are.
  const tapped = Object.values(menus.groups).flat().find(({ id }) => id === Number(data.id))
  if (!tapped) return lists
  // The Set drops the advert's second appearance, as it is the same object: with B tapped, A, B, C
  // becomes B, A, C.
  return Object.fromEntries(Object.entries(lists).map(([name, rows = []]) => [name, [...new Set([tapped, ...rows])]]))
}

function version(call: Call) {
  // An update is offered to whoever asks for the test version, and to members marked as outdated.
  // Everyone else gets `update` 0, though the texts and download addresses are sent regardless.
  const isOffered = call.data.is_test === '1' || visitorOf(call)?.outdated
  return {
    version: isOffered ? '5.1.0' : '5.0.0',
    user_version: '5.0.0',
    update: isOffered ? 1 : 0,
    is_force: '0',
    update_type: { android: 'apk', ios: 'ios' }[call.data.platform ?? ''] ?? 'wgt',
    update_title: '发现新版本 5.1.0',
    update_log: '首页焕新，常用功能一步直达\n商微支持撤回消息\n修复部分机型无法上传图片的问题',
    updatekrnurl: 'sandbox://downloads/veldra-5.1.0.wgt',
    updatekrn_text: '立即更新',
    updateapkurl: 'sandbox://downloads/veldra-5.1.0.apk',
    updateapk_text: call.data.platform === 'ios' ? '前往应用商店' : '下载完整版',
    updateiosurl: 'sandbox://downloads/index.html',
    bottom: '暂不更新',
    image: 'sandbox://images/logo-veldra.png',
    name: 'Veldra',
    company_name: 'Veldra 商务社群',
    copyright: '© 2026 Veldra 版权所有',
    menu: {
      about: [
        { name: '检查新版本', tag: 'check_version', event_value: '' },
        { name: '备案信息', tag: 'icp', event_value: 'sandbox://web/备案信息' },
      ],
    },
  }
}

/** The share code is asked for without a token, so its link says whose it is. */
function quickMenus(call: Call) {
  const member = visitorOf(call)
  // Copies the entry instead of changing it: the menus are shared by all calls, and a referrer
  // written into them would show up in other members' links. A visitor who is not recognised gets
  // the plain link.
  const share = menus.quick.share.map(entry => member && entry.event_value.endsWith('/shareCode')
    ? { ...entry, event_value: `${entry.event_value}?referrer=${member.id}` }
    : entry)
  // The adapted share menu has to come after the spread to replace the original one.
  return picked({ ...menus.quick, share }, call.data.func)
}

function feedback(call: Call) {
  const { content } = need(call.data, { content: '请填写意见说明' })
  // The member is looked up before the push happens, so a call refused there leaves no entry
  // behind. Feedback without pictures is stored with an empty text.
  state<object[]>('feedback', () => []).push({ member: memberOf(call).id, content, pictures: call.data.img ?? '' })
  return new Reply('提交成功，感谢您的反馈')
}

export const portal: Service['paths'] = {
  'index/homebizgroup'(call) {
    visitorOf(call)
    // `bottomnavigationnum` is the position of the home entry counted from 1, and comes out as 0
    // if no entry is marked as home.
    return {
      banner: menus.banners,
      float: menus.floats,
      home_bizgroup_one: menus.platforms,
      menu_bottom: menus.bottomMenu,
      bottomnavigationnum: menus.bottomMenu.findIndex(({ is_home }) => is_home) + 1,
    }
  },
  'index/home': ({ data }) => data.func === '111' ? menus.olderPortal : refuse('页面不存在'),
  'bankuai/indexnew': () => ({ list: menus.platforms }),
  'index/SettleIn'(call) {
    visitorOf(call)
    // These banners are picked by position, the first and the fourth, so reordering the list
    // changes what this screen shows.
    return { banner: [menus.banners[0], menus.banners[3]], data: menus.settleInTabs }
  },
  'base/config': () => ({
    config: {
      home_usercenter_title1: '消费券',
      home_usercenter_title2: '贡献值',
      home_usercenter_title3: '我的积分',
      home_usercenter_title4: '会员服务',
      home_usercenter_title5: '分享推广',
      home_usercenter_title6: '店铺管理',
    },
  }),
  'navigation/quick': quickMenus,
  'menulist/set': call => ({ menu: visitorOf(call) ? menus.settings : menus.guestSettings }),
  'banner/index': advertLists,
  'gethomeinfo/footmenu'(call) {
    visitorOf(call)
    return { list: menus.footMenu }
  },
  /** One screen asks for a thousand plain entries, the other for the groups. */
  'gethomeinfo/appcentermenu': ({ data }) => ({ list: data.page_size ? menus.apps : menus.appCentre }),
  'gethomeinfo/search': () => ({ list: merchantCategories }),
  'gethomeinfo/searchnewlist': call => found(call, news),
  'gethomeinfo/searchknowledgelist': call => found(call, knowledge),
  'gethomeinfo/searchvideolist': call => found(call, videos()),
  'version/update': version,
  'agreement/index': ({ data }) => agreement(data.document) ?? refuse('协议不存在'),
  'feedback/main': () => ({
    content: { title: '意见说明', max_len: 200, tips: '请描述您遇到的问题或建议，我们会尽快处理' },
    img: { title: '上传图片' },
  }),
  'feedback/index': feedback,
}
