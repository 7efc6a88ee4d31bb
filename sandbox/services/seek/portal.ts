/** The portal, the personal centre and the profile. */
import { forMember, forVisitor, memberOf } from '../../data/members'
import { record } from '../../data/record'
import { need, Reply, type Service, WebPage } from '../../service'
import { accountInfo } from './credits'
import { bottomMenu, funcMenu, myMenu, payMenu, signOutEntry } from './menus'
import { nameOf, shareOf } from './replies'

/**
 * Ids and picture names both count from 1, so the three titles need `seek-advert-1.png` to
 * `seek-advert-3.png`.
 */
const adverts = ['经营上的事，随时问一问', '让你的分身替你接待客户', '行业热点，每天十分钟']
  .map((title, at) => ({ id: at + 1, title, adv_url: `sandbox://images/seek-advert-${at + 1}.png` }))

/**
 * The personal centre also answers a visitor without a session: the avatar, nickname and company
 * are then empty strings and the entry for signing out is missing. The help page is reached
 * through the last row of `myMenu`, whose address names the path 'seek/help', so the two must
 * change together.
 */
export const portal: Service['paths'] = {
  'seek/home': () => ({
    func_menu: funcMenu,
    bottom_menu: bottomMenu,
    ad: adverts,
    share: shareOf('/pages/brain/index', 'AI大脑', '让企业的经验会说话'),
  }),
  'seek/my': forVisitor(member => ({
    my_menu: [...myMenu, ...member ? signOutEntry : []],
    pay: payMenu,
    avatar: member?.avatar ?? '',
    nickname: member ? nameOf(member.id) : '',
    company_name: member?.company ?? '',
    account_info: accountInfo(member),
    // The creation screens send nothing to the service, so it has no works to count.
    works_info: { name: '我的作品', value: 0 },
    video_voice_info: { name: '形象和声音', value: 0 },
  })),
  'seek/help': () => new WebPage('使用帮助', '<p>向顾问或分身提问会消耗算力。新用户获赠 20 算力，用完后可在个人中心充值。</p>'),
  'user/tokenuserinfo': call => record(memberOf(call)),
  'user/updateuserinfo': forMember((member, { data }) => {
    const { avatar, nickname } = need(data, { avatar: '请上传头像', nickname: '请填写昵称' })
    // Writes to the member's own record, so 'seek/my' shows the new name and picture on its next
    // call.
    Object.assign(member, { avatar, nickname })
    return new Reply('保存成功')
  }),
}
