/** The calls that the three course services have in common, each made over its service's own client. */
import { getCityJson } from '@/api/boss/regions'
import { tokenless, plugin } from '@/api/paths'
import type { PaymentMethod } from '@/api/payment'
import type { Id, Page, PageQuery, ServiceClient } from '@/api/service'
import type * as Is from './types'

/**
 * Asks for one record by id, or for a page of them. The reply is typed as a `Page` either way, so
 * a single record is taken out of a page too.
 */
type OneOrPage = { id: Id } | PageQuery
type Marks = Page<Is.CourseMark>

/**
 * Builds the member's side of one service. Every method closes over the given client, so nothing
 * is shared between two services built this way; `root` serves `getCityJson` alone.
 */
export const userCalls = (request: ServiceClient, root: string) => ({
  // This and `loginVerify` pass `tokenless`, as they come before the member has a token; the other
  // client calls in this group do not.
  login: (data: object) => request.get<{ token: string }>('user/login', data, tokenless),
  loginVerify: (data: object) => request.post<{ time?: number }>('user/loginverifysend', data, tokenless),
  userinfo: () => request.get<Is.CourseMember | null>('user/tokenuserinfo'),
  userinfoSave: (data: Is.Profile) => request.post('personal/save', data),
  // Bypasses `request`: the file is fetched from `root` plus its path, so kind 2 reads `root` +
  // "/data/cityTree.json", and no kind means 1. The whole response comes back whatever its status,
  // and its lists are typed as either shape, so the caller must check both.
  getCityJson: (kind?: 1 | 2) => getCityJson(kind, root),

  userGoodsStudy: (data: PageQuery) => request.get<Marks>('usergoodsstudy/index', data),
  userGoodsFavor: (data: PageQuery) => request.get<Marks>('usergoodsfavor/index', data),
  userGoodsBrowse: (data: PageQuery) => request.get<Marks>('usergoodsbrowse/index', data),
  userGoodsComments: (data: PageQuery) => request.get<Page<Is.CourseComment>>('usergoodscomments/index', data),
  userGoodsSection: (data: { goods_id: Id }) => request.get<Is.CourseSection[]>(plugin('goodssection', 'list'), data),

  userOrderList: (data: Is.OrderQuery) => request.get<Page<Is.CourseOrder>>('order/index', data),
  userOrderDetail: (data: { id: Id }) => request.get<{ data?: Is.CourseOrder } | null>('order/detail', data),
  userCommentsSave: (data: Is.Evaluation) => request.post('order/commentssave', data),

  userShopInfo: () => request.get<Partial<Is.ClassroomShop> | null>(plugin('index', 'info')),
  // A GET although it writes. The reply is typed with `status` alone, so the other fields have to
  // come from the form or from `userShopInfo`.
  userShopSave: (data: Is.ClassroomShop) =>
    request.get<Pick<Is.ClassroomShop, 'status'> | null>(plugin('index', 'save'), data),
  userGoodsMyList: (data: OneOrPage) => request.get<Page<Is.OwnCourse>>(plugin('goods', 'mylist'), data),
  userGoodsSectionSave: (data: Is.CourseDraft) => request.post(plugin('goods', 'save'), data),
  // The three deletions here take their id under the key `ids`, where the reads use `id`.
  userGoodsMyDel: (data: { ids: Id }) => request.get(plugin('goods', 'delete'), data),
  userLecturerList: (data: OneOrPage) => request.get<Page<Is.CourseLecturer>>(plugin('lecturer', 'list'), data),
  // The type demands `status: 1` with each save, while any other field may be left out.
  userLecturerSave: (data: Partial<Is.CourseLecturer> & { status: 1 }) =>
    request.post(plugin('lecturer', 'save'), data),
  userLecturerDel: (data: { ids: Id }) => request.get(plugin('lecturer', 'delete'), data),
  userNewsList: (data: OneOrPage) => request.get<Page<Is.CourseNews>>(plugin('news', 'mylist'), data),
  userNewsSave: (data: Partial<Is.CourseNews>) => request.post(plugin('news', 'save'), data),
  // Goes as a POST, unlike the deletions of courses and lecturers, which are GETs.
  userNewsDel: (data: { ids: Id }) => request.post(plugin('news', 'delete'), data),
})

/**
 * Builds what a visitor can browse. Lists, comments and articles go with `tokenless`; course
 * detail, both favour calls, study progress and the sections of an enterprise go with the client's
 * usual treatment, so keep that difference when adding a call.
 */
export const catalogueCalls = (request: ServiceClient) => ({
  /** Banners, adverts and menus; `func` names the list. */
  bannerIndex: <List>(data: { func: number | string }) => request.get<List | null>('banner/index', data, tokenless),
  articleIndex: (data: PageQuery & { id: Id }) => request.get<Page<Is.HelpArticle>>('article/dataList', data, tokenless),
  // One call marks one field, either `like` or `bad`.
  articleUpdate: (data: { id: Id, field: 'like' | 'bad' }) => request.get('article/update', data, tokenless),

  goodsGategory: (data: { pid: Id }) =>
    request.get<{ category?: Is.CourseCategory[] } | null>('goods/category', data, tokenless),
  goodsList: (data: Is.CourseQuery) => request.get<Page<Is.CourseGoods>>(plugin('goods', 'list'), data, tokenless),
  goodsDetail: (data: { goods_id: Id }) => request.get<{ goods?: Is.CourseDetail } | null>('goods/detail', data),
  /** Collects a course, or takes it out again. */
  goodsFavor: (data: { id: Id }) => request.get('goods/favor', data),
  goodsComments: (data: PageQuery & { goods_id: Id }) =>
    request.get<Page<Is.CourseComment>>('goods/comments', data, tokenless),
  // Reads the news of one course through `news/list`, where `userNewsList` reads `news/mylist`.
  // The whole page may be null.
  goodsNews: (data: { goods_id: Id }) => request.get<Page<Is.CourseNews> | null>(plugin('news', 'list'), data, tokenless),
  goodsStudy: (data: { section_id: Id, duration: number, goods_id: Id }) => request.post('goods/study', data),
  lecturerIndex: (data: PageQuery) => request.get<Page<Is.CourseLecturer>>(plugin('lecturer', 'index'), data, tokenless),

  // `pid` may be left out here, while `goodsGategory` requires it.
  goodsShopGategory: (data: { pid?: Id }) =>
    request.get<{ shop_category?: Is.ClassroomCategory[] } | null>(plugin('index', 'index'), data, tokenless),
  goodsShopList: (data: Is.DirectoryQuery) => request.get<Is.DirectoryPage>(plugin('index', 'shopList'), data, tokenless),
  goodsShopDetail: (data: { id: Id }) =>
    request.get<{ shop?: Is.EnterpriseShop } | null>(plugin('index', 'detail'), data, tokenless),
  goodsShopFavor: (data: { id: Id }) => request.get(plugin('shopfavor', 'favor'), data),
  /** An enterprise's sections. The college has none. */
  pluginsindex: (data: { shop_id: Id }) => request.post<Page<Is.ShopNavEntry> | null>(plugin('nav', 'navlist'), data),
})

/**
 * Builds the steps of a purchase: `buyPaymentList` gives the methods, `buyAdd` places the order,
 * and `orderPay` takes the order's id with the id of the chosen method.
 */
export const payCalls = (request: ServiceClient) => ({
  buyPaymentList: (data: { application_client_type: string }) => request.get<PaymentMethod[]>('buy/paymentList', data),
  buyAdd: (data: Is.CourseBuyRequest) => request.post<Is.CourseBuyReply | null>('buy/add', data),
  // Has the same path and reply type as `userOrderDetail`, so a change to one belongs in the
  // other.
  orderDetail: (data: { id: Id }) => request.get<{ data?: Is.CourseOrder } | null>('order/detail', data),
  /** Gives the order text for Alipay, whichever method was chosen. */
  orderPay: (data: { ids: Id, payment_id: Id, application_client_type: string }) =>
    request.get<{ data?: string } | null>('order/pay', data),
})
