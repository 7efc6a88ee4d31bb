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

  // Legal affairs and finance only.
  home: () => import('./directory/PortalHome.vue'),
  centre: () => import('./member/PortalCentre.vue'),
  directory: () => import('./directory/DirectoryList.vue'),
  enterprise: () => import('./directory/EnterprisePage.vue'),
  article: () => import('./directory/ArticlePage.vue'),
}
