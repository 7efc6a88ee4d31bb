/** All that the showcase presents: it asks no service. */
import { hosts, webSite } from '@/config'

const picture = (name: string) => `${hosts.storage}/images/showcase/${name}`

/**
 * Each name becomes an object, with its full address under `images_url`.
 */
export const banners = ['banner-home.gif', 'banner-mall.gif', 'banner-video.gif', 'banner-live.gif', 'banner-aivideo.png']
  .map(name => ({ images_url: picture(name) }))

/**
 * The id ends up only in the addresses: 704 gives `goods-704-1.png` and a link with `id=704`. The
 * title serves as the description too.
 */
export const goods = [
  { id: 704, title: '净味内墙乳胶漆 白色 20kg', price: 45, look: 5036 },
  { id: 703, title: 'PVC 塑料快装墙板', price: 16.25, look: 3054 },
  { id: 702, title: '实心木塑装饰墙板', price: 27.9, look: 2894 },
  { id: 646, title: '化妆品带灯展示柜 产品展厅陈列柜', price: 1000, look: 2894 },
].map(({ id, ...item }) =>
  ({ ...item, desc: item.title, url: picture(`goods-${id}-1.png`), link: `/pages/mp/goods/detail?id=${id}` }))

/**
 * Links go by position, counted from 1: the first article gets `id=1`, the fourth `id=4`. An
 * article inserted ahead of others shifts their links, so new ones belong at the end unless the
 * ids move too.
 */
export const news = [
  {
    title: '旧房翻新升温，装饰企业如何接住需求',
    desc: '越来越多的家庭选择局部改造而非整屋重装。工期短、报价清楚、不必搬家，正成为装饰企业赢得订单的关键。',
    look: 6036,
    date: '2024年09月23日',
  },
  {
    title: '装配式装修走进更多住宅项目',
    desc: '墙板、吊顶和卫浴在工厂预制，到现场只需拼装。施工更快、垃圾更少，也对设计与供应链的配合提出了更高要求。',
    look: 5609,
    date: '2024年09月23日',
  },
  {
    title: '选购绿色建材，先看这几项指标',
    desc: '从涂料到板材，环保等级已是业主最常问起的问题。读懂检测报告，是供应商与施工方共同的基本功。',
    look: 5673,
    date: '2024年09月23日',
  },
  {
    title: '房地产转向品质竞争，交付成为新考题',
    desc: '购房者更加看重交付质量与后期服务，开发企业开始把工地开放日和分户验收放到更重要的位置。',
    look: 3578,
    date: '2024年08月09日',
  },
].map((item, at) => ({ ...item, link: `${webSite}/index.html?s=article&id=${at + 1}` }))

/**
 * Pictures go by position as well, from `service-1.png` to `service-6.png`; reordering the entries
 * pairs them with other pictures.
 */
export const services = [
  { title: '商城', desc: '建筑装饰行业的供应商在这里展示和交易商品' },
  { title: '视频', desc: '用短视频为行业里的企业和个人做宣传' },
  { title: '直聘', desc: '帮助建筑装饰行业的企业找到有技能的人才' },
  { title: '学院', desc: '为企业提供培训、规范经营与用工风险指导' },
  { title: '直播', desc: '把直播变成装饰企业面向客户的营销渠道' },
  { title: '数字人', desc: '克隆企业负责人的形象，全年不间断营销' },
].map((item, at) => ({ ...item, url: picture(`service-${at + 1}.png`) }))
