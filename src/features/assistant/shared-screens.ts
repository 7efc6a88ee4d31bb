/** The screens that both of the assistant's areas have. */
export const assistantScreens = {
  // Every entry wraps its `import()` in a function, so a screen's module is asked for when its
  // entry is called, and not when this map is read.
  centre: () => import('./account/PersonalCentre.vue'),
  profile: () => import('./account/ProfileEditor.vue'),
  feed: () => import('./hot-topics/TopicFeed.vue'),
  article: () => import('./hot-topics/TopicArticle.vue'),
  drafts: () => import('./hot-topics/TopicDrafts.vue'),
  ownTopics: () => import('./hot-topics/OwnTopics.vue'),
  income: () => import('./hot-topics/TopicIncome.vue'),
  statistics: () => import('./hot-topics/TopicStatistics.vue'),
  records: () => import('./consulting/ChatRecords.vue'),
  works: () => import('./creation/works/WorksScreen.vue'),
}
