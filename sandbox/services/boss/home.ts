/** The banners and the blocks of the two homes. */
import type { Service } from '../../service'

const area = '/pages/recruitment'
const guide = 'sandbox://site/面试指南.html'

type Row = [name: string, picture: string, target: string]

/**
 * Ids count from 1 within one call, so they repeat between blocks. Only the guide has event_type
 * 0: as the second banner it gets id 2 and event_type 0, while the first gets id 1 and event_type
 * 1.
 */
const entries = (...rows: Row[]) => rows.map(([name, picture, event_value], at) =>
  ({ id: at + 1, name, images_url: `sandbox://images/${picture}.png`, event_type: event_value === guide ? 0 : 1, event_value }))

/**
 * Identity '2' gets the employer's pages; any other value, or none, gets the job seeker's.
 */
export const home: Service['paths'] = {
  'banner/index': ({ data }) => entries(
    ['和负责人直接谈', 'banner-recruit', `${area}/${data.identity === '2' ? 'recruit' : 'jobhunt'}/list/index`],
    ['面试指南', 'banner-knowledge', guide],
  ),
  'bankuai/index': ({ data }) => ({
    nav_1: entries(['我要应聘', 'boss/role-seeker', '1'], ['我要招聘', 'boss/role-employer', '2']),
    nav_2: data.identity === '2'
      ? entries(
          ['全部牛人', 'boss/link-talents', `${area}/recruit/list/index`],
          ['发布职位', 'boss/link-post', `${area}/recruit/user/jobs/publishRecruit`],
          ['面试指南', 'boss/link-guide', guide],
        )
      : entries(
          ['全部职位', 'boss/link-jobs', `${area}/jobhunt/list/index`],
          ['在线简历', 'boss/link-resume', `${area}/jobhunt/user/resume/onlinevitae`],
          ['面试指南', 'boss/link-guide', guide],
        ),
    nav_3: entries(['直播招聘', 'icon-live', '/pages/livebroadcast/livelist']),
    live_info: { count: 12, text: '家企业正在直播招聘', link: '/pages/livebroadcast/livelist' },
  }),
}
