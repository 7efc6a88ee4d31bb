/*
 * Registers the college's screens. Many borrow a component from the shared course screens, two use
 * the course list of this folder, and the rest name no component.
 */
import { courseScreens as shared } from '@/features/courses/shared-screens'
import { screens } from '@/platform/screens'

/**
 * The dynamic import loads the list when it is first needed. Both list routes use this one
 * function and differ only in the `type` they pass.
 */
const CourseList = () => import('./components/CourseList.vue')

/**
 * A route and its component needn't have similar names: `collegeList` opens `shared.player`, and
 * `user/coursepage_from` opens `shared.editor`. Check the entry before changing a shared screen.
 */
export default screens('pages/college', {
  'coursepage': { title: '课程', ownBar: true, component: CourseList, props: { type: 'course' } },
  'livecoursepage': { title: '直播课程', ownBar: true, component: CourseList, props: { type: 'live' } },
  'user/index': { title: '我的', ownBar: true },
  'payment/pay': { title: '支付', ownBar: true },
  'login': { title: '登录', ownBar: true },
  'college': { title: '学院' },
  'collegecategory': { title: '学院工程' },
  'courseclassification': { title: '课程分类', component: shared.tree },
  'collegeList': { title: '课程列表', component: shared.player },
  'collegeDetails': { title: '课程详情', component: shared.detail },
  'study': { title: '学习', component: shared.study },
  'user/setup': { title: '个人信息', component: shared.profile },
  'payment/confirm_order': { title: '确认订单', component: shared.confirm },
  'user/coursepage': { title: '我的课程', component: shared.courses },
  'user/coursepage_from': { title: '我的课程', component: shared.editor },
  'user/notice': { title: '课程公告' },
  'user/notice_from': { title: '课程公告' },
  'user/team': { title: '团队管理', component: shared.team },
  'user/team_from': { title: '添加', component: shared.lecturer },
  'user/join': { title: '入驻', component: shared.join },
  'other/help': { title: '帮助中心', component: shared.help },
  'user/evaluate': { title: '我的评价', component: shared.evaluations },
  'user/evaluate_from': { title: '评价', component: shared.evaluation },
  'user/collect': { title: '课程收藏' },
  'user/browse': { title: '我的足迹' },
  'user/order': { title: '购买记录' },
})
