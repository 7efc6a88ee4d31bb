/** The menus, bars and fixed texts of the short videos. */
import { type Look, tile } from '../pictures'
import { categories, feeds } from './catalogue'

/**
 * Routes built here share one prefix, so feedRoute, the tabs and the menus below move together
 * when it changes.
 */
const screen = (route: string) => `/pages/KRvideo/${route}`
export const feedRoute = screen('videoHome/videoHome')
const icon = (icon: string, tone: Look['tone']) => tile({ icon, tone })
export const drawn = (...words: string[]) => `sandbox://images/video-sample/${words.map(encodeURIComponent).join('/')}.png`

/**
 * The recommended feed goes in front of the real categories and is addressed the same way, by its
 * number: it gets "?cutTagsId=1", the first category "?cutTagsId=2". The followed feed, 9, is left
 * out here and reached through a tab instead.
 */
export const categoryLinks = [{ tid: feeds.recommended, title: '推荐' }, ...categories]
  .map(({ tid, title }) => ({ id: tid, title, event_type: 1, url: `${feedRoute}?cutTagsId=${tid}` }))

/**
 * Entries with event_type 1 carry an app route made by screen(); those with 0 don't.
 */
export const moreLinks = [
  { title: '拜年视频', event_type: 1, url: screen('videoHome/newYearVideoTemplate') },
  { title: '我的合集', event_type: 1, url: screen('my/myCollection') },
  { title: '快速发布', event_type: 1, url: screen('postVideos') },
  { title: '社区公约', event_type: 0, url: 'sandbox://video/index.php?s=rules' },
  { title: '创作大赛', event_type: 0, url: '' },
]

/**
 * Each tab has two addresses. legacyTabs is derived from this list and takes over only text and
 * linkurl, so a change to either reaches both lists, while url stays out of the legacy form.
 */
export const tabs = [
  { text: '首页', linkurl: '/pages/index/index', url: '/pages/home/index' },
  { text: '视频', linkurl: '/dsp/show', url: feedRoute },
  { text: '发布', linkurl: '/dsp/issue', url: screen('components_android/uploadfile') },
  { text: '朋友', linkurl: '/dsp/show&myfriends=1', url: `${feedRoute}?cutTagsId=${feeds.followed}` },
  { text: '我的', linkurl: '/dsp/my', url: screen('my/my') },
]

/** The legacy backend spells one key otherwise. */
export const legacyTabs = tabs.map(({ text, linkurl }) => ({ text, linkurl: linkurl.replace('myfriends', 'myfridends') }))

const shareEntry = (id: string, title: string, img_url: string, url = '') => ({ id, title, img_url, event_type: 1, url })

export const shareMenu = {
  line_one: [shareEntry('54', '微信好友', icon('message-circle', 'green')), shareEntry('55', '朋友圈', icon('aperture', 'amber'))],
  line_two: [shareEntry('59', '举报', icon('flag', 'slate'), screen('my/reportPage'))],
}

/**
 * A function rather than a constant, because the statistics path carries the member's id; the rest
 * is the same for everyone.
 */
export const centreMenus = (member: number) => ({
  menu: [
    { icon: icon('layers', 'teal'), text: '我的合集', path: screen('my/myCollection') },
    { icon: icon('chart-column', 'blue'), text: '数据统计', path: screen(`my/statisticalData?uid=${member}`) },
    { icon: icon('gift', 'coral'), text: '拜年视频', path: screen('videoHome/newYearVideoTemplate') },
    { icon: icon('store', 'amber'), text: '商家入驻', path: screen('videoHome/settleguide') },
  ],
  menu_more: { icon: icon('book-open-text', 'slate'), text: '社区公约', path: 'sandbox://video/index.php?s=rules' },
  menu_two: [
    { title: '发布作品', url: screen('components_android/new_uploadfile') },
    { title: '新建图文合集', url: screen('my/createCo') },
  ],
})

export const showcase = { icon: icon('shopping-bag', 'rose'), title: '商品橱窗', subtitle: '源头好物，商友专享' }
export const cartIcon = icon('shopping-cart', 'amber')
export const gradeIcon = icon('crown', 'amber')

/**
 * The first two words get the flame, the others the rising arrow, so the order of the list decides
 * the mark.
 */
export const suggestedWords = ['单丛', '工厂', '翻新', '创业', '合同', '花椒']
  .map((title, at) => ({ title, icon: drawn('mark', at < 2 ? 'flame' : 'trending-up') }))

export const greetingLooks = {
  dsp_year_img: drawn('greeting', '拜年啦'),
  year_share_image: drawn('badge', '恭祝'),
  share_img: drawn('template', '新春大吉'),
  shareData: { title: '送你一份新春祝福', desc: '点开看看，我给你拜年啦' },
  year_more_tem_img: drawn('button', '更多模板'),
  year_share_other_img: drawn('button', '送给好友'),
  year_share_friends_img: drawn('button', '发朋友圈'),
}

/**
 * Ids are positions counted from 1, so the first kind is 1 and the last 6. Inserting a kind
 * anywhere but at the end renumbers those after it.
 */
export const reportKinds = ['虚假宣传', '违法违规', '低俗内容', '侵犯权益', '诈骗信息', '其他问题']
  .map((title, at) => ({ id: at + 1, title, img: drawn('kind_active'), img_no: drawn('kind_notactive') }))

/**
 * This text describes rules that live in code: friends are mutual follows (areFriends), a post
 * joins one collection at most (saveCollection), and the five choices of audience match the five
 * visibilities. Change them together.
 */
export const help = `<h3>怎样发布作品？</h3><p>点底部的发布按钮，选一段视频或最多九张图片，填好标题和分类即可。</p>
<h3>谁能看到我的作品？</h3><p>发布时可以选择公开、仅朋友、部分可见、不给谁看或仅自己可见。互相关注的用户就是朋友。</p>
<h3>怎样建立合集？</h3><p>在“我的合集”里创建合集并添加作品，保存后长按作品可以调整顺序。一个作品只能加入一个合集。</p>
<h3>遇到不当内容怎么办？</h3><p>点作品右侧的“分享”，再点“举报”。我们会在一个工作日内处理。</p>`

export const rules = `<p>这里是商友分享生意和生活的地方，请和我们一起守护它。</p>
<ol><li>发布真实的内容，不夸大、不虚构。</li><li>尊重原创，转载请先取得同意。</li><li>友善交流，不攻击、不骚扰。</li>
<li>推广商品时写清价格和售后。</li></ol>`
