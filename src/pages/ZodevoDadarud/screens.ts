import { courseScreens as shared } from '@/features/courses/shared-screens'
import { screens } from '@/platform/screens'

export default screens('pages/ZodevoDadarud', {
  ZodevoDadarud_index: { title: '金财', ownBar: true, component: shared.home },
  ZodevoDadarud_union: { title: '金财联盟', ownBar: true, component: shared.directory },
  ZodevoDadarud_my: { title: '我的', ownBar: true, component: shared.centre },
  ZodevoDadarud_setup: { title: '编辑信息', ownBar: true, component: shared.profile },
  ZodevoDadarud_Detalls: { title: '课程详情', ownBar: true, component: shared.detail },
  ZodevoDadarud_order: { title: '确认订单', component: shared.confirm },
  ZodevoDadarud_study: { title: '我的课程', component: shared.study },
  ZodevoDadarud_courselist: { title: '课程学习', component: shared.player },
  ZodevoDadarud_join: { title: '创建知识课堂', component: shared.join },
  ZodevoDadarud_mycourse: { title: '我的课堂', component: shared.courses },
  ZodevoDadarud_coursefrom: { title: '修改课堂', component: shared.editor },
  ZodevoDadarud_courseclass: { title: '全部分类', component: shared.tree },
  ZodevoDadarud_team: { title: '团队管理', component: shared.team },
  ZodevoDadarud_teamfrom: { title: '添加讲师', component: shared.lecturer },
  ZodevoDadarud_help: { title: '帮助中心', component: shared.help },
  ZodevoDadarud_evaluate: { title: '我的评价', component: shared.evaluations },
  ZodevoDadarud_evaluatefrom: { title: '发表评价', component: shared.evaluation },
  ZodevoDadarud_enterprise: { title: '企业', ownBar: true, component: shared.enterprise },
  Richtext: { title: '详情', component: shared.article },
})
