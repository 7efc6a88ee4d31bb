/** The menus and adverts of the IP pages. */
import { entries, opens, tabs } from '../entries'
import { poster, tile } from '../pictures'

/**
 * The name is pasted in as it stands, so it may carry a deeper path or a query:
 * 'index?auth_type=1' becomes /pages/ipmake/index?auth_type=1.
 */
const route = (name: string) => `/pages/ipmake/${name}`

const foot = tabs([
  ['首页', 'house', route('index')],
  ['关注', 'heart', route('interestPage')],
  ['门户', 'compass', '/pages/home/index'],
  ['制作', 'square-pen', route('ipmakelist')],
  ['我的', 'user', route('ipmakemy')],
])

/**
 * Ids of the 888 posters follow their place, 11 and then 12, so reordering them moves the ids too.
 * The sign-out row of `member` is written out by hand because it carries event_type 5 and an empty
 * value, where the rows handed to `entries` each bring a target.
 */
export const menus = {
  foot,
  888: [
    poster({ icon: 'contact-round', tone: 'teal' }, '个人IP', '一页说清你是谁'),
    poster({ icon: 'handshake', tone: 'blue' }, '交换IP', '认识一位商友，多一条路'),
  ].map((images_url, at) => ({ id: 11 + at, name: '', images_url, ...opens('') })),
  555: entries(21, [
    ['个人IP', 'contact-round', 'teal', route('index?auth_type=0')],
    ['企业IP', 'building', 'blue', route('index?auth_type=1')],
    ['IP联盟', 'handshake', 'rose', route('unionpage/ip_alliance')],
    ['IP价值', 'gem', 'violet', route('describevalue')],
    ['制作指南', 'book-open-text', 'amber', 'sandbox://web/制作指南'],
  ]),
  member: [
    ...entries(31, [
      ['IP制作', 'square-pen', 'teal', route('ipmakelist')],
      ['我的关注', 'heart', 'rose', route('interestPage')],
      ['我的商城', 'store', 'coral', route('setshoplist')],
      ['品牌宣传', 'megaphone', 'blue', route('brandpublicizelist')],
      ['我的团队', 'users', 'green', '/pages/group/user/myTeam?pagetitle=我的团队'],
      ['IP价值', 'gem', 'violet', route('describevalue')],
      ['制作指南', 'book-open-text', 'amber', 'sandbox://web/制作指南'],
    ]),
    { id: 39, name: '退出登录', images_url: tile({ icon: 'log-out', tone: 'slate' }), event_type: 5, event_value: '' },
  ],
}

export const adverts = [
  { adv_cover: poster({ icon: 'gem', tone: 'violet' }, '为什么要做IP', '三分钟读懂它的价值'), adv_target_type: 1, adv_target: route('describevalue') },
  { adv_cover: poster({ icon: 'calendar-heart', tone: 'rose' }, '商友对接会', '每月一场，带着需求来'), adv_target_type: 0, adv_target: 'sandbox://web/商友对接会' },
]
