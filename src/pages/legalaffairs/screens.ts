import { courseScreens as shared } from '@/features/courses/shared-screens'
import { screens } from '@/platform/screens'

export default screens('pages/legalaffairs', {
  index: { title: '法务', ownBar: true },
  legalaffairscourse: { title: '法务', ownBar: true },
  legalaffairs_index: { title: '法务', ownBar: true, component: shared.home },
  legalaffairs_union: { title: '法务联盟', ownBar: true, component: shared.directory },
  legalaffairs_my: { title: '我的', ownBar: true, component: shared.centre },
  legalaffairs_setup: { title: '编辑信息', ownBar: true, component: shared.profile },
  legalaffairs_Detalls: { title: '课程详情', ownBar: true, component: shared.detail },
  legalaffairs_order: { title: '确认订单', component: shared.confirm },
  legalaffairs_study: { title: '我的课程', component: shared.study },
  legalaffairs_courselist: { title: '课程学习', component: shared.player },
  legalaffairs_join: { title: '创建知识课堂', component: shared.join },
  legalaffairs_mycourse: { title: '我的课堂', component: shared.courses },
  legalaffairs_coursefrom: { title: '修改课堂', component: shared.editor },
  legalaffairs_courseclass: { title: '全部分类', component: shared.tree },
  legalaffairs_team: { title: '团队管理', component: shared.team },
  legalaffairs_teamfrom: { title: '添加讲师', component: shared.lecturer },
  legalaffairs_help: { title: '帮助中心', component: shared.help },
  legalaffairs_evaluate: { title: '我的评价', component: shared.evaluations },
  legalaffairs_evaluatefrom: { title: '发表评价', component: shared.evaluation },
  legalaffairs_enterprise: { title: '企业', ownBar: true, component: shared.enterprise },
  Richtext: { title: '详情', component: shared.article },
})
