/*
 * Declares the screens below pages/ipmake by route. Many entries share one of two components,
 * which are imported on demand. A shared component has to learn which screen it serves: the text
 * screens are told by their props, the section inputs go by their route. Entries without a
 * component leave that choice to `screens`.
 */
import { screens } from '@/platform/screens'

/** Finds its section in sections.ts by the route. */
const SectionInput = () => import('./components/SectionInput.vue')
/**
 * Serves two routes, told apart by `source`: 'value' for `describevalue` and 'entry' for
 * `engineeringpage`.
 */
const TextScreen = () => import('./components/TextScreen.vue')

/**
 * The keys have to match the routes in sections.ts letter for letter, the capital in
 * `Projecteditor` included, because the hub builds its links from those. `headinput`, for example,
 * is opened as /pages/ipmake/headinput and edits the field `name`. A section that names
 * `SectionInput` here needs an `input` there; `codeloadinput`, `brandpublicizelist` and
 * `setshoplist` have none and so do not name it.
 */
export default screens('pages/ipmake', {
  'index': { title: '个人IP', ownBar: true, barColour: '#ffffff' },
  'ipmakemy': { title: '我的', ownBar: true, barColour: '#f3f3f3' },
  'interestPage': { title: '关注', ownBar: true, barColour: '#f3f3f3' },
  'personIP6': { title: '个人IP样式6', ownBar: true, barColour: '#f3f3f3' },
  'unionpage/ip_alliance': { title: '联盟', ownBar: true, barColour: '#f3f3f3' },
  'supply': { title: '商城', ownBar: true, barColour: '#f3f3f3' },
  'detail': { title: '店铺详情', ownBar: true, barColour: '#f3f3f3' },
  'brandpublicizelist': { title: '品牌宣传', ownBar: true, barColour: '#f3f3f3' },
  'setshoplist': { title: '商城', ownBar: true, barColour: '#f3f3f3' },
  'ipmakelist': { title: 'IP制作', barColour: '#f3f3f3' },
  'customizedshow': { title: '个人IP展示', barColour: '#f3f3f3' },
  'fillininfo': { title: '填写模版资料', barColour: '#f3f3f3' },
  'describevalue': { title: 'IP价值说明', barColour: '#f3f3f3', component: TextScreen, props: { source: 'value' } },
  'recentlyvisitor': { title: '最近访客', barColour: '#f3f3f3' },
  'engineeringpage': { title: '建筑工程', barColour: '#f3f3f3', component: TextScreen, props: { source: 'entry' } },
  'headinput': { title: '页面头部名称', barColour: '#f3f3f3', component: SectionInput },
  'contactinput': { title: '联系电话', barColour: '#f3f3f3', component: SectionInput },
  'companyinput': { title: '公司名', barColour: '#f3f3f3', component: SectionInput },
  'emailinput': { title: '邮箱', barColour: '#f3f3f3', component: SectionInput },
  'addressinput': { title: '地址', barColour: '#f3f3f3', component: SectionInput },
  'swiperuploadinput': { title: '顶部轮播图', barColour: '#f3f3f3', component: SectionInput },
  'thumbnailloadinput': { title: '缩略图标设置', barColour: '#f3f3f3', component: SectionInput },
  'personeditor': { title: '个人简介设置', barColour: '#f3f3f3', component: SectionInput },
  'companyeditor': { title: '公司介绍设置', barColour: '#f3f3f3', component: SectionInput },
  'qualificationseditor': { title: '资质与荣誉', barColour: '#f3f3f3', component: SectionInput },
  'Projecteditor': { title: '项目案例', barColour: '#f3f3f3', component: SectionInput },
  'liveeditor': { title: '直播设置', barColour: '#f3f3f3', component: SectionInput },
  'codeloadinput': { title: '二维码设置', barColour: '#f3f3f3' },
  'setshopDetails': { title: '添加', barColour: '#f3f3f3' },
  'setliveeditor': { title: '视频', barColour: '#f3f3f3', component: SectionInput },
  'showcode': { title: '二维码', barColour: '#f3f3f3' },
})
