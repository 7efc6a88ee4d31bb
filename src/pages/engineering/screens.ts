/*
 * Declares the screens below pages/engineering in one table, with the title and the bar and
 * pull-down settings of each.
 */
import { screens } from '@/platform/screens'

/**
 * Each key is the last part of an address: `openProject` leads to
 * /pages/engineering/projectdetails, so a renamed key needs its links and `records` paths changed
 * too.
 */
export default screens('pages/engineering', {
  index: { title: '工程联盟', ownBar: true, pullDown: true },
  findpage: { title: '发现', ownBar: true, pullDown: true },
  projectdetails: { title: '项目详情', ownBar: true },
  teamdetails: { title: '团队详情', ownBar: true },
  my: { title: '我的', ownBar: true },
  projectsettled: { title: '填写信息', ownBar: true },
  newsubscribe: { title: '新增订阅' },
  mysubscribe: { title: '我的订阅', pullDown: true },
  browserecord: { title: '浏览记录', pullDown: true },
  followlist: { title: '关注', pullDown: true },
  releaseproject: { title: '发布项目' },
  upgradevip: { title: '升级VIP' },
  vippayment: { title: '支付' },
  becometeam: { title: '成为团队' },
  projectmanagement: { title: '项目管理', pullDown: true },
  editteam: { title: '团队管理' },
  addteammanagementmethod: { title: '添加方式' },
  filladdmemberinfo: { title: '添加团队成员' },
})
