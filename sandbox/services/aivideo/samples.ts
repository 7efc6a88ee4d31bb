/*
 * Supplies the ready-made media addresses, texts and records that stand for real results. The
 * address helpers turn a presenter number or a voice id into a path, and rows, replies and uploads
 * all build on them. `sampleWorks` puts together a member's humans, voices and films, which refer
 * to each other by ids counted from one base, and dates them back from the moment of the call.
 * `sampleLedger` does the same for point movements. Both return new records at each call, so
 * accounts do not share them.
 */
import type { Account } from './records'

/**
 * There are four presenters, and the remainder lets any whole number from 0 up choose one, be it
 * an index, a record id or a file size: 5 gives presenter1. The cover must use the same remainder
 * to match its video.
 */
export const presenterVideo = (presenter: number) => `sandbox://videos/presenter${presenter % 4}.mp4`
export const presenterCover = (presenter: number) => `sandbox://videos/presenter${presenter % 4}.jpg`
export const voiceSound = (id: number) => `sandbox://sounds/${id}.mp3`
export const studioRoute = (screen: string) => `/pages/AIvideo/${screen}`

export const daysAgo = (days: number) => Date.now() - days * 86_400_000

/**
 * The order counts: the first six texts belong to the six sample films by position.
 */
export const scripts = [
  '大家好，欢迎来到我们的茶园。今年的春茶刚刚采下，香气清亮，回甘持久，期待与您一起品尝。',
  '做生意，靠的是信任。十二年来，我们只做一件事：把每一批货按时、按质送到客户手里。',
  '本周三下午两点，商友沙龙如期举行。带上您的问题，我们现场见。',
  '新品今天正式上线。更轻、更耐用，价格不变，前一百位下单的朋友还有一份小礼物。',
  '很多老板问我，合同里最容易忽略的是什么？答案是付款节点。今天用一分钟讲清楚。',
  '感谢各位一年来的支持。新的一年，愿您生意兴隆，家人安康。',
  '我们正在寻找志同道合的城市伙伴。如果您熟悉本地市场，欢迎来聊一聊。',
  '走进我们的工厂，从选料到出库一共十八道工序，每一道都有人把关。',
  '开店第一步不是装修，而是算账。房租、人工、毛利，三个数字先写在纸上。',
  '您好，我是您的专属顾问。关于产品和售后的任何问题，随时都可以找我。',
]

/** A body of works, with one of each kind failed and one in the bin. Its ids count from `base`. */
export function sampleWorks(base: number): Pick<Account, 'consented' | 'tasks' | 'humans' | 'voices' | 'films' | 'works'> {
  const video = { video_url: presenterVideo(0), img_url: presenterCover(0) }
  // Jobs start out marked as refunded, so the failed ones among them are not due another refund;
  // the sample ledger has its own line for the failed film's.
  const job = (id: number, name: string, days: number, cost: number, presenter: number) =>
    ({ id: base + id, name, started: daysAgo(days), cost, presenter, isRefunded: true })
  // Ids run on within a kind, images from 31 and videos from 34, while the list below is ordered
  // by age.
  const work = (id: number, type: 'img' | 'video', days: number, content: string, style = '') =>
    ({ id: base + id, type, time: daysAgo(days), content, ratio: '1:1', style })
  // Ids take up `base` + 1 to `base` + 35, so two bases must lie further apart than that. Film 24,
  // at index 3, refers to human 4 and voice 12 when `base` is 0. The films use just the first two
  // voices, which are neither failed nor in the bin.
  return {
    consented: daysAgo(400),
    tasks: {
      sample: {
        uploaded: video,
        confirmed: { ...video, name: '展会讲解' },
        sample: { url: voiceSound(2), tab: 2 },
        voice: base + 11,
      },
    },
    humans: ['商务形象', '门店导购', '课程讲师', '工厂讲解', '直播助理', '客户顾问', '户外形象', '旧版形象']
      .map((name, at) => ({ ...job(at + 1, name, 12 + at * 9, 50, at), fails: at === 6, isInBin: at === 7 })),
    voices: ['温和讲解', '沉稳播报', '会场录音', '旧版声音']
      .map((name, at) => ({ id: base + 11 + at, name, fails: at === 2, isInBin: at === 3 })),
    films: ['春茶上新', '十二年只做一件事', '商友沙龙邀请', '新品上线预告', '一分钟讲合同', '新年问候'].map((name, at) => ({
      ...job(21 + at, name, 1 + at * 2, 9, at),
      script: scripts[at]!,
      human: base + 1 + at,
      voice: base + 11 + at % 2,
      fails: at === 3,
      isInBin: at === 5,
    })),
    works: [
      work(31, 'img', 1, '清晨的茶山，薄雾，柔和的光', '写实'),
      work(34, 'video', 2, '镜头缓缓掠过湖面'),
      work(32, 'img', 4, '适合做节日海报的远山与落日', '插画'),
      work(35, 'video', 6, '灯火渐次亮起'),
      work(33, 'img', 9, '安静的海边，留白多一些', '国风'),
    ],
  }
}

/**
 * Stands newest first, as the grouping by year expects. `as const` keeps each line a tuple, so
 * that the destructuring gets a number, a number and a text.
 */
export const sampleLedger = () => ([
  [1, -8, '图像生成'],
  [1, -9, '合成视频：春茶上新'],
  [2, -20, '视频生成'],
  [7, 9, '合成失败退回：新品上线预告'],
  [7, -9, '合成视频：新品上线预告'],
  [12, -50, '数字人训练：商务形象'],
  [30, 1000, '充值'],
  [380, -20, '声音克隆：温和讲解'],
  [400, 200, '新用户赠送'],
] as const).map(([days, amount, name]) => ({ name, amount, time: daysAgo(days) }))
