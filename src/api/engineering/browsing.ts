/** Finding, reading and following projects and teams. */
import type { Id, Page, PageQuery } from '@/api/service'
import { get, post } from './request'
import type { ChoiceGroup, DetailReply, FilterConfig, ListType, ProjectDetail, ProjectRow, SharedPage, TeamDetail, TeamRow, UserCentre } from './types'
import { request, shopAction } from './userrequest'

/** Several blocks in `func` give a record of them, a single one gives its list. */
export const bannerindex = <Blocks>(query: { func: string, page?: string, type?: ListType }) =>
  get<Blocks>('banner/index', query)

export const ArticleFilterConfig = <Kind extends keyof FilterConfig>(query: { filter: Kind }) =>
  get<FilterConfig[Kind]>('Article/FilterConfig', query)

/** Provinces with their cities. */
export const regionindex = () => get<{ data: ChoiceGroup[] }>('region/index')

type ListQuery = PageQuery & Record<'type' | 'province' | 'city', Id>
/** `id` is the category's, `awd` the keyword. */
type ProjectQuery = ListQuery & { is_home_recommended: 1, id: Id, price_between: string, awd?: string }

export const articledataList = (query: ProjectQuery) => get<SharedPage<ProjectRow>>('article/dataList', query)
export const ArticleTeamList = (query: ListQuery & { cate_id: Id, keyword?: string }) =>
  get<SharedPage<TeamRow>>('Article/TeamList', query)

export const Articledetail = (query: { id: Id }) => get<DetailReply<ProjectDetail>>('Article/detail', query)
export const ArticleTeamDetail = (query: { id: Id }) => get<DetailReply<TeamDetail>>('Article/TeamDetail', query)
export const ArticleSwitchFollow = (body: { article_id: Id } | { team_id: Id }) => post('Article/SwitchFollow', body)

/** The service does spell the keyword's field so. */
export const ArticleUserFollowList = (query: PageQuery & { tab: Id, kwywords: string }) =>
  get<Page<ProjectRow | TeamRow>>('Article/UserFollowList', query)
export const ArticleFootprintList = (query: PageQuery & { tab: ListType }) =>
  get<Page<ProjectRow | TeamRow>>('Article/FootprintList', query)

export const pluginsactionUserCenter = () => request.get<UserCentre>(shopAction('usercenter'))
