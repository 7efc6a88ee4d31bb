import { screens } from '@/platform/screens'

export default screens('pages/ZodevoDadarud', {
  ZodevoDadarud_index: { title: '金财', ownBar: true },
  ZodevoDadarud_union: { title: '金财联盟', ownBar: true },
  ZodevoDadarud_my: { title: '我的', ownBar: true },
  ZodevoDadarud_setup: { title: '编辑信息', ownBar: true },
  ZodevoDadarud_Detalls: { title: '课程详情', ownBar: true },
  ZodevoDadarud_order: { title: '确认订单' },
  ZodevoDadarud_study: { title: '我的课程' },
  ZodevoDadarud_courselist: { title: '课程学习' },
  ZodevoDadarud_join: { title: '创建知识课堂' },
  ZodevoDadarud_mycourse: { title: '我的课堂' },
  ZodevoDadarud_coursefrom: { title: '修改课堂' },
  ZodevoDadarud_courseclass: { title: '全部分类' },
  ZodevoDadarud_team: { title: '团队管理' },
  ZodevoDadarud_teamfrom: { title: '添加讲师' },
  ZodevoDadarud_help: { title: '帮助中心' },
  ZodevoDadarud_evaluate: { title: '我的评价' },
  ZodevoDadarud_evaluatefrom: { title: '发表评价' },
  ZodevoDadarud_enterprise: { title: '企业' },
  Richtext: { title: '详情' },
})
