/*
 * Maps the course screens to loaders and builds the screen table of a portal. The loaders in
 * `courseScreens` import a component only when called, and `portalScreens` hands the same ones on
 * under the portal's own screen names and titles. Home, directory, centre, enterprise and article
 * pages it imports itself. Its names have to agree with the routes that `portalOn` in platforms.ts
 * builds, and its folder with the `area` there, by whose prefix a component finds its platform.
 */
import { screens } from '@/platform/screens'

/** The screens that several course platforms have. Each finds its platform by the route that it is opened under. */
export const courseScreens = {
  tree: () => import('./browsing/CategoryTree.vue'),
  detail: () => import('./browsing/CourseDetail.vue'),
  confirm: () => import('./buying/ConfirmOrder.vue'),
  evaluations: () => import('./buying/EvaluationList.vue'),
  evaluation: () => import('./buying/EvaluationForm.vue'),
  study: () => import('./studying/StudyRecords.vue'),
  player: () => import('./studying/CoursePlayer.vue'),
  profile: () => import('./member/CourseProfile.vue'),
  help: () => import('./member/HelpCentre.vue'),
  join: () => import('./classroom/ClassroomApplication.vue'),
  courses: () => import('./classroom/OwnCourses.vue'),
  editor: () => import('./classroom/CourseEditor.vue'),
  team: () => import('./classroom/LecturerTeam.vue'),
  lecturer: () => import('./classroom/LecturerForm.vue'),
}

/** What legal affairs and finance have alike. All but the article are named after their folder. */
export function portalScreens(folder: string, name: string) {
  // Each key is the part of a screen's name after "<folder>_", spelled exactly as `portalOn`
  // spells it, `Detalls` included. A key changed here alone leaves that route without a screen.
  const table = {
    index: { title: name, ownBar: true, component: () => import('./directory/PortalHome.vue') },
    union: { title: `${name}联盟`, ownBar: true, component: () => import('./directory/DirectoryList.vue') },
    my: { title: '我的', ownBar: true, component: () => import('./member/PortalCentre.vue') },
    setup: { title: '编辑信息', ownBar: true, component: courseScreens.profile },
    Detalls: { title: '课程详情', ownBar: true, component: courseScreens.detail },
    order: { title: '确认订单', component: courseScreens.confirm },
    study: { title: '我的课程', component: courseScreens.study },
    courselist: { title: '课程学习', component: courseScreens.player },
    join: { title: '创建知识课堂', component: courseScreens.join },
    mycourse: { title: '我的课堂', component: courseScreens.courses },
    coursefrom: { title: '修改课堂', component: courseScreens.editor },
    courseclass: { title: '全部分类', component: courseScreens.tree },
    team: { title: '团队管理', component: courseScreens.team },
    teamfrom: { title: '添加讲师', component: courseScreens.lecturer },
    help: { title: '帮助中心', component: courseScreens.help },
    evaluate: { title: '我的评价', component: courseScreens.evaluations },
    evaluatefrom: { title: '发表评价', component: courseScreens.evaluation },
    enterprise: { title: '企业', ownBar: true, component: () => import('./directory/EnterprisePage.vue') },
  }
  // With the folder `legalaffairs` the key `index` becomes `legalaffairs_index`. `Richtext` is
  // added after the renaming because its route carries no folder prefix.
  return screens(`pages/${folder}`, {
    ...Object.fromEntries(Object.entries(table).map(([screen, settings]) => [`${folder}_${screen}`, settings])),
    Richtext: { title: '详情', component: () => import('./directory/ArticlePage.vue') },
  })
}
