/** What the creation screens show. They have no service: each visit starts from these. */
import { hosts } from '@/config'
import { brainPicture } from '../frame/pictures'

export interface VideoWork {
  id: number
  title: string
  img: string
  url: string
}

export interface AudioWork {
  id: number
  title: string
  time: string
  /** A work in a bin has none. */
  url?: string
}

export interface DraftWork {
  id: number
  content: string
  time: string
}

/**
 * One long text; draftWorks puts it twice into each draft.
 */
export const sampleScript = '今年以来，各地中小企业加快数字化转型的步伐。从接单、排产到发货，越来越多的工厂把经营搬到了线上，'
  + '一部手机就能看清全天的进度。业内人士表示，工具只是起点，更重要的是把多年积累的经验整理出来，让新员工也能很快上手。'
  + '下一步，商会将继续举办系列沙龙，邀请先行的企业分享做法，帮助更多伙伴少走弯路，把好产品卖到更远的地方。欢迎各位商友届时到场交流，名额有限请早报名。'

const time = '2025年02月10日'
const videoTitles = ['春茶上新', '工厂一日参观记', '门店导购', '新品发布预告', '年终致谢']
const audioTitles = ['开场白', '产品介绍', '活动通知']

/**
 * Ids count from 1, and two video files take turns: places 0, 1, 2 get presenter0, presenter1,
 * presenter0. A count above five still gives five works, because the titles end there.
 */
export const videoWorks = (count: number) => videoTitles.slice(0, count).map((title, at): VideoWork => ({
  id: at + 1,
  title,
  img: brainPicture('presenter0.jpg'),
  url: `${hosts.storage}/video/presenter${at % 2}.mp4`,
}))

/**
 * From the third work on the title stays 活动通知. Ids are taken as given, so a repeated id gives
 * several works that share it.
 */
export const recycledAudioWorks = (ids: number[]) =>
  ids.map((id, at): AudioWork => ({ id, title: audioTitles[Math.min(at, 2)]!, time }))

export const audioWorks = (ids: number[]) =>
  recycledAudioWorks(ids).map(work => ({ ...work, url: brainPicture('sample.mp3') }))

export const draftWorks = () => [1, 2, 3].map((id): DraftWork => ({ id, content: sampleScript.repeat(2), time }))

export const sampleVoices = (count: number) =>
  Array.from({ length: count }, (_, at): AudioWork => ({ id: at + 1, title: '通用男声', time }))

/**
 * Six entries with two ids between them, 1 at even places and 12 at odd ones: an id alone doesn't
 * tell which entry is meant.
 */
export const publicFigures = Array.from({ length: 6 }, (_, at) => at % 2
  ? { id: 12, title: '阳光男生', img: brainPicture('presenter1.jpg') }
  : { id: 1, title: '知性女生', img: brainPicture('presenter0.jpg') })

export const synthesizedVoices = audioWorks([1, 2, 3, 4, 5, 6, 7, 8, 9])
