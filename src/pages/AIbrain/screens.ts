/*
 * Declares the screens under pages/AIbrain as a table from the last part of a route to its title
 * and, for many, a component with props. Such a component stands behind a function with a dynamic
 * import, so the import runs only once that function is called. The components come from the
 * assistant feature and get the routes of related screens through their props. Those routes point
 * back to keys of this table, so a key and the strings that name it have to change together.
 */
import { screens } from '@/platform/screens'

/**
 * Shared by brain_mywork, brain_recyclebin and brain_imageandsound, which differ only in their
 * title and the `set` they pass. A change in WorksScreen therefore reaches all three.
 */
const Works = () => import('@/features/assistant/creation/works/WorksScreen.vue')

export default screens('pages/AIbrain', {
  homepage: { title: 'AI大脑', ownBar: true },
  brainmy: {
    title: '个人中心',
    ownBar: true,
    // Each value in `routes` is '/pages/AIbrain/' followed by a key of this table: `edit` names
    // braineditdata, `income` names brain_profitcenter.
    component: () => import('@/features/assistant/account/PersonalCentre.vue'),
    props: {
      signInWord: 'seek',
      routes: {
        edit: '/pages/AIbrain/braineditdata',
        works: '/pages/AIbrain/brain_mywork',
        credits: '/pages/AIbrain/brain_calculatedetails',
        write: '/pages/AIbrain/brain_addhotspot',
        manage: '/pages/AIbrain/brain_workmanagement',
        income: '/pages/AIbrain/brain_profitcenter',
        statistics: '/pages/AIbrain/brain_datacenter',
      },
    },
  },
  chatconsulting: { title: '', ownBar: true },
  addemployeeform: { title: '添加员工', ownBar: true },
  brain_discover: { title: '发现', ownBar: true },
  messagesearch: { title: '', ownBar: true },
  braineditdata: {
    title: '编辑资料',
    ownBar: true,
    component: () => import('@/features/assistant/account/ProfileEditor.vue'),
  },
  brainhotspot_home: {
    title: '热点',
    ownBar: true,
    component: () => import('@/features/assistant/hot-topics/TopicFeed.vue'),
    props: { articleRoute: '/pages/AIbrain/hotspotdetails' },
  },
  hotspotdetails: {
    title: '热点',
    ownBar: true,
    // Both brainhotspot_home and brain_workmanagement pass this screen's route as their
    // `articleRoute`, so a change here shows on the way from either.
    component: () => import('@/features/assistant/hot-topics/TopicArticle.vue'),
    props: { pictures: 'strip' },
  },
  brain_addhotspot: { title: '热点资讯', ownBar: true },
  brain_draftbox: {
    title: '草稿箱',
    ownBar: true,
    // Its editor is the same brain_addhotspot that brainmy passes as `write`.
    component: () => import('@/features/assistant/hot-topics/TopicDrafts.vue'),
    props: { editorRoute: '/pages/AIbrain/brain_addhotspot', tapTicks: true },
  },
  brain_workmanagement: {
    title: '作品管理',
    ownBar: true,
    component: () => import('@/features/assistant/hot-topics/OwnTopics.vue'),
    props: { articleRoute: '/pages/AIbrain/hotspotdetails' },
  },
  chatset: {
    title: '聊天设置',
    component: () => import('@/features/assistant/consulting/ChatSettings.vue'),
    props: { recordsRoute: '/pages/AIbrain/checkchatrecord', partnerKey: 'user_id' },
  },
  settlein_enterprise: { title: '企业入驻' },
  settlein_individual: { title: '个人入驻' },
  enterpriselist: { title: '企业家列表' },
  addemployeeway: {
    title: '添加方式',
    component: () => import('@/features/assistant/merchants/AddMethods.vue'),
    props: { formRoute: '/pages/AIbrain/addemployeeform', settleInRoute: '/pages/AIbrain/settlein_enterprise' },
  },
  checkchatrecord: {
    title: '聊天内容',
    // The route already carries a query, so a further parameter has to be joined to it with "&",
    // not "?".
    component: () => import('@/features/assistant/consulting/ChatRecords.vue'),
    props: { chatRoute: '/pages/AIbrain/chatconsulting?versiontype=2' },
  },
  msgnotice: { title: '通知' },
  brainmessagelist: { title: '消息' },
  brainaddressbook: { title: '通讯录' },
  addressbooksearch: { title: '通讯录' },
  brain_mywork: { title: '我的作品', component: Works, props: { set: 'works' } },
  brain_recyclebin: { title: '回收站', component: Works, props: { set: 'bins' } },
  brain_calculatedetails: { title: '算力明细', component: () => import('@/features/assistant/account/CreditLedger.vue') },
  brain_imageandsound: { title: '形象和声音管理', component: Works, props: { set: 'showpieces' } },
  brain_profitcenter: {
    title: '收益中心',
    component: () => import('@/features/assistant/hot-topics/TopicIncome.vue'),
  },
  brain_datacenter: {
    title: '数据中心',
    component: () => import('@/features/assistant/hot-topics/TopicStatistics.vue'),
  },
  brain_personalityconsulting: { title: '个性化咨询', ownBar: true },
  brain_teammanagement: {
    title: '团队管理',
    component: () => import('@/features/assistant/merchants/EmployeeList.vue'),
    props: { addRoute: '/pages/AIbrain/addemployeeway' },
  },
  brain_mycollection: {
    title: '我的收藏',
    component: () => import('@/features/assistant/consulting/directory/FavouriteList.vue'),
    props: { sheetOffers: 'search' },
  },
  brain_recharge: {
    title: '充值',
    // The ledger it names is the screen that brainmy passes as `credits`, and the centre is
    // brainmy itself.
    component: () => import('@/features/assistant/account/CreditRecharge.vue'),
    props: { ledgerRoute: '/pages/AIbrain/brain_calculatedetails', centreRoute: '/pages/AIbrain/brainmy' },
  },
})
