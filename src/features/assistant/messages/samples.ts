/** The fixed content of the message screens, which ask no service. */
import { brainPicture } from '../frame/pictures'

/**
 * Each call builds new objects, so a screen may change its own. The picture follows the id:
 * conversation 1 gets adviser1.png.
 */
export const sampleConversations = () => [
  { id: 1, name: '财税顾问', message: '本季度的申报材料可以先列一张清单。', unread: 1 },
  { id: 2, name: '法务顾问', message: '合同里的付款节点建议写得再明确一些。', unread: 1 },
  { id: 3, name: '品牌顾问', message: '先想清楚，你最想被哪一类客户记住。', unread: 0 },
].map(conversation => ({ ...conversation, avatar: brainPicture(`adviser${conversation.id}.png`) }))

export const sampleNotices = () => [
  { id: 1, time: '3周前', content: '您克隆声音消耗了 20 算力。克隆完成后，可以在“形象和声音”中试听，也可以用它为数字人视频配音；每一笔消耗都能在算力明细中查到。' },
  { id: 2, time: '5周前', content: '您生成数字人消耗了 50 算力。' },
  { id: 3, time: '12周前', content: '您生成AI视频消耗了 30 算力。' },
  { id: 4, time: '1年前', content: '您的数字人已生成完毕。' },
]

/**
 * One array shared by whoever imports it, unlike the two lists above: a change to it would show
 * everywhere.
 */
export const sampleCompanies = [
  { name: '示例科技有限公司', contacts: ['市场部小林', '技术部小周'] },
  { name: '示例商贸有限公司', contacts: ['采购部小何', '客服部小陈'] },
]
