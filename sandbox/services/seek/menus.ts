/** What the assistant's menus lead to. The grid opens the screens of `pages/brain`, the centre their twins. */

type Entry = [title: string, icon: string, url: string]

const entries = (from: number, rows: Entry[]) => rows.map(([title, icon, url], at) =>
  ({ id: from + at, title, url, img_url: `sandbox://images/icon-${icon}.png`, type: 1, event_type: url.startsWith('/') ? 1 : 0 }))

/**
 * One icon name yields two pictures: 'house' gives `tab-house.png` and `tab-house-off.png`, so
 * both must exist for each tab.
 */
const tab = (id: number, title: string, icon: string, url: string) =>
  ({ id, title, url, img_url: `sandbox://images/tab-${icon}.png`, img_url_no: `sandbox://images/tab-${icon}-off.png` })

const raised = 'sandbox://images/seek-create.png'
/**
 * The middle tab is written out because its picture is the same in both states, which `tab` can't
 * express.
 */
export const bottomMenu = [
  tab(13, '首页', 'house', '/pages/brain/index'),
  tab(14, '热点', 'flame', '/pages/brain/HotTopic/index'),
  { id: 15, title: '创作', url: '/pages/brain/create', img_url: raised, img_url_no: raised },
  tab(16, '消息', 'bell', '/pages/brain/Mss/index'),
  tab(17, '我的', 'user', '/pages/brain/my'),
]

/**
 * Seventeen rows take the ids 20 to 36, well short of the 50 at which `myMenu` starts.
 */
export const funcMenu = entries(20, [
  ['行业咨询', 'consult', '/pages/brain/IndustryConsulting/index'],
  ['咨询记录', 'clock', '/pages/brain/HotTopic/chatlog'],
  ['聊天设置', 'settings', '/pages/brain/HotTopic/chatsite?touser_id=10002&role_id='],
  ['收藏的顾问', 'star', '/pages/brain/Collect/index'],
  ['数字分身', 'digital', '/pages/brain/DigitalAvatar/index'],
  ['孪生聊天', 'chat', '/pages/brain/DigitalAvatar/luanshengchat'],
  ['个性化问答', 'knowledge', '/pages/brain/Distinctive/index'],
  ['入驻申请', 'settle', '/pages/brain/Merchant/MerchantApplication'],
  ['修改入驻资料', 'file-pen', '/pages/brain/Merchant/MerchantApplication?id=1'],
  ['员工管理', 'users', '/pages/brain/Merchant/EmployeeManagement'],
  ['文案创作', 'pen-line', '/pages/brain/HotTopic/createIndex'],
  ['制作视频', 'clapperboard', '/pages/brain/HotTopic/createVideo'],
  ['制作音频', 'mic', '/pages/brain/HotTopic/createAudio'],
  ['数字人作品', 'video', '/pages/brain/HotTopic/createVideoList'],
  ['音频作品', 'audio-lines', '/pages/brain/HotTopic/createList'],
  ['算力充值', 'zap', '/pages/brain/Pay/index'],
  ['我的AI大脑', 'brain', '/pages/AIbrain/brainmy'],
])

/**
 * These ids run from 50 to 62. More than 40 rows would run into the 90 of `signOutEntry`, which
 * the personal centre puts in the same list.
 */
export const myMenu = entries(50, [
  ['发现', 'compass', '/pages/AIbrain/brain_discover'],
  ['今日热点', 'flame', '/pages/AIbrain/brainhotspot_home'],
  ['我的收藏', 'star', '/pages/AIbrain/brain_mycollection'],
  ['我的消息', 'message', '/pages/AIbrain/brainmessagelist'],
  ['通知', 'bell', '/pages/AIbrain/msgnotice'],
  ['企业家列表', 'contact', '/pages/AIbrain/enterpriselist'],
  ['个性化咨询', 'knowledge', '/pages/AIbrain/brain_personalityconsulting'],
  ['形象和声音管理', 'digital', '/pages/AIbrain/brain_imageandsound'],
  ['回收站', 'trash', '/pages/AIbrain/brain_recyclebin'],
  ['个人入驻', 'user-check', '/pages/AIbrain/settlein_individual'],
  ['企业入驻', 'settle', '/pages/AIbrain/settlein_enterprise'],
  ['团队管理', 'users', '/pages/AIbrain/brain_teammanagement'],
  ['使用帮助', 'service', 'sandbox://seek/api.php?s=seek/help'],
])

/**
 * Kept apart from `myMenu` so that the personal centre can add it for a signed-in member and leave
 * it out for a visitor.
 */
export const signOutEntry = entries(90, [['退出登录', 'log-out', '/pages/brain/Logout']])

export const payMenu = [
  { id: 95, title: '充值算力', url: '/pages/AIbrain/brain_recharge', img_url: 'sandbox://images/seek-recharge.png' },
]
