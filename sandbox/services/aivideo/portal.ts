/** The portal, the news and the personal centre. Their menus lead to every screen of the studio. */
import dayjs from 'dayjs'
import { forVisitor, type Member, memberOf, visitorOf } from '../../data/members'
import { type Call, datasOf, type Service } from '../../service'
import { accountFor, balanceOf, inUse, stateOf } from './accounts'
import type { Film } from './records'
import { presenterCover, presenterVideo, studioRoute } from './samples'

/** A target with "://" is a web page, any other a screen of the studio. */
const link = (target: string) =>
  target.includes('://') ? { event_type: 0, url: target } : { event_type: 1, url: studioRoute(target) }

type Entry = [title: string, icon: string, target: string]
/**
 * The main page reads its icons from `imgurl` and the personal centre from `img_url`, hence the
 * key as a parameter. The entry 'AItrain' becomes `event_type` 1 with the url
 * '/pages/AIvideo/AItrain'.
 */
const menu = (key: 'imgurl' | 'img_url', entries: Entry[]) =>
  entries.map(([title, icon, target]) => ({ title, [key]: `sandbox://images/icon-${icon}.png`, ...link(target) }))

/**
 * Built once when the module loads, and the same object answers every call, so no handler may
 * change it. Names inside a query are encoded by hand, because `link` passes targets on as they
 * are.
 */
const main = {
  banner: [
    { imgurl: 'sandbox://images/banner-aivideo.png', bg_color: '#e8effb', ...link('AItrain') },
    { imgurl: 'sandbox://images/banner-video.png', bg_color: '#fdeee8', ...link('customizedvideo?tab=1') },
  ],
  menu_digit: menu('imgurl', [['定制数字人', 'scan-face', 'AItrain'], ['克隆声音', 'mic', 'mysound']]),
  menu: menu('imgurl', [
    ['口播视频', 'clapperboard', 'customizedvideo?tab=1'],
    ['图像生成', 'image', 'imagegenerate?type=imagegenerate'],
    ['生成视频', 'film', 'imagegenerate?type=videogenerate'],
    ['拍摄指南', 'camera', 'capture_guide'],
    ['店铺数字人', 'store', `shop_digital_person?shop_name=${encodeURIComponent('静怡茶业')}&mobile=13800138000`],
    ['工具包', 'wrench', 'toolkit'],
    ['视频模板', 'layout-template', 'generateTemplate'],
    ['使用帮助', 'lightbulb', 'sandbox://web/使用帮助'],
  ]),
  case: {
    title: '案例展示（沙盒示例）',
    title_image: 'sandbox://images/studio-showcase-title.png',
    list: [0, 1, 2, 3].map(at => ({ imgurl: presenterCover(at), videourl: presenterVideo(at) })),
  },
}

/**
 * The part of the personal centre that guests and members share; `digitai/my` spreads it after the
 * personal fields.
 */
const centre = {
  digit_adv: {
    adv_img: 'sandbox://images/tab-megaphone.png',
    adv: ['沙盒里的形象、声音和作品都是示例', '新用户赠送 200 算力', '制作失败，算力自动退回'],
  },
  newhand_menu: menu('img_url', [['新手指南', 'compass', 'capture_guide'], ['专属定制', 'crown', 'customizedvideo?tab=2']]),
  menu: menu('img_url', [
    ['我的数字人', 'scan-face', 'mydigitpeople?type=1'],
    ['合成视频', 'clapperboard', 'mydigitpeople?type=3'],
    ['我的声音', 'mic', 'mysound'],
    ['全部作品', 'layers', 'imagevideoalllist'],
    ['图像作品', 'image', 'imagegenerationlist'],
    ['视频作品', 'film', 'videogenerationlist'],
    ['回收站', 'trash', 'recyclebin?recycletype=1'],
    ['举报', 'flag', 'reportimage'],
    ['经典首页', 'house', `AIvideo?pagetitle=${encodeURIComponent('经典首页')}`],
    ['使用帮助', 'lightbulb', 'sandbox://web/使用帮助'],
  ]),
}

/**
 * A saved profile replaces the member's own data as a whole; the two are not mixed field by field.
 */
function profileOf(member: Member) {
  const { avatar, nickname, gender } = accountFor(member).profile ?? member
  return { avatar, nickname, gender }
}

/**
 * The video fields are there for finished films alone: for any other state the spread gets
 * `false`, which adds nothing.
 */
const newsOf = (film: Film) => ({
  id: film.id,
  addtime: dayjs(film.started).format('MM-DD HH:mm'),
  ...stateOf(film) === 'done' && { video_url: presenterVideo(film.presenter), video_img: presenterCover(film.presenter) },
})

/**
 * Indexed by what `stateOf` returns, so a new state needs a text here.
 */
const stateTexts = { queued: '正在排队', running: '正在制作', done: '已制作完成', failed: '制作失败，算力已退回' }

/** Everybody reads of the sample member's videos; a member also of how her own are doing. */
function news(call: Call) {
  const visitor = visitorOf(call)
  // These entries come from one fixed account and are the same for each reader, guests included.
  const shown = inUse(accountFor({ id: 10001 }).films).filter(film => stateOf(film) === 'done').map(film => {
    const txt = `这是一条沙盒示例，用数字人合成只需一段文案：${film.script}`
    // The lead-in has 22 characters. A script of 43 makes 65, so the prefix is the first 40 and an
    // ellipsis; a script of 30 makes 52 and leaves the prefix empty.
    const texts = { txt, txt_prefix: txt.length > 60 ? `${txt.slice(0, 40)}…` : '', is_full_text: 0 }
    return { film, type: 2, avatar: 'sandbox://images/icon-aivideo.png', title: film.name, ...texts }
  })
  // Films in every state give a notice here, not just finished ones. A guest has no account to
  // read, so the list is empty.
  const own = inUse(visitor ? accountFor(visitor).films : []).map(film => ({
    film,
    type: 3,
    avatar: 'sandbox://images/icon-bell.png',
    title: '系统通知',
    nickname: `《${film.name}》`,
    status: stateTexts[stateOf(film)],
  }))
  // Type '1' asks for both kinds, '2' for the sample videos and '3' for the notices. A missing
  // type becomes NaN, which equals nothing, and the list is empty. Both kinds are merged before
  // sorting, so they mix by start time, newest first.
  const rows = [...shown, ...own]
    .filter(({ type }) => call.data.type === '1' || type === Number(call.data.type))
    .sort((one, other) => other.film.started - one.film.started)
  // `film` was carried along for sorting and for `newsOf`; it is taken out here so that the stored
  // record does not go into the reply.
  return datasOf(rows.map(({ film, ...entry }) => ({ ...newsOf(film), ...entry })), call.data)
}

/**
 * `digitai/my` also answers a guest, with a balance of 0, blank names and the guest picture. The
 * account is read only after the check for a visitor.
 */
export const portal: Service['paths'] = {
  'digitai/main': () => main,
  'digitai/digitlist': news,
  'digitai/my': forVisitor(visitor => ({
    is_login: visitor ? 1 : 0,
    ...visitor ? profileOf(visitor) : { avatar: '', nickname: '' },
    account_info: {
      balance_img: `sandbox://images/studio-balance${visitor ? '' : '-guest'}.png`,
      balance: visitor ? balanceOf(accountFor(visitor)) : 0,
    },
    ...centre,
  })),
  'user/tokenuserinfo': call => profileOf(memberOf(call)),
  'user/updateuserinfo'(call) {
    const { nickname = '', avatar = '', gender } = call.data
    // The profile is overwritten as a whole: a name or picture left out is stored as blank, and a
    // gender that is missing or not a number becomes 0.
    accountFor(memberOf(call)).profile = { nickname, avatar, gender: Number(gender) || 0 }
  },
}
