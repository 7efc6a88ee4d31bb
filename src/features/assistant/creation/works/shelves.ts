/** The lists of works, of which a screen shows one, or several under tabs. */
import { type AudioWork, audioWorks, type DraftWork, draftWorks, recycledAudioWorks, type VideoWork, videoWorks } from '../samples'

export type Work = VideoWork | AudioWork | DraftWork

export type Shelf = {
  name: string
  /** What the empty shelf invites to. */
  invitation?: string
  /** Asked before a deletion. */
  question?: string
  /** Its dialogs change nothing and stay, and its sounds are neither played nor saved. */
  isShowpiece?: boolean
} & (
  | { kind: 'videos' | 'videoBin', rows: VideoWork[] }
  | { kind: 'audios' | 'audioBin', rows: AudioWork[] }
  | { kind: 'drafts' | 'binLink', rows: DraftWork[] }
)

const videos = (name: string, count: number): Shelf =>
  ({ kind: 'videos', name, rows: videoWorks(count), invitation: '克隆形象', question: '确定删除此形象?' })
const audios = (name: string, ids: number[]): Shelf =>
  ({ kind: 'audios', name, rows: audioWorks(ids), invitation: '克隆声音' })
const videoBin = (count: number): Shelf => ({ kind: 'videoBin', name: '数字人作品', rows: videoWorks(count) })
const audioBin = (ids: number[]): Shelf => ({ kind: 'audioBin', name: '音频作品', rows: recycledAudioWorks(ids) })

export const shelfSets = {
  videos: () => [videos('数字人作品', 5)],
  audios: () => [audios('音频作品', [1, 12, 13, 131, 132, 133, 134])],
  works: (): Shelf[] => [
    videos('数字人作品', 3),
    audios('音频作品', [1, 12, 13]),
    { kind: 'drafts', name: '草稿箱', rows: draftWorks() },
    { kind: 'binLink', name: '回收站', rows: [] },
  ],
  clones: () => [videos('我的形象', 3), audios('我的声音', [1, 12, 13])],
  showpieces: () => [videos('我的形象', 1), audios('我的声音', [1])].map(shelf => ({ ...shelf, isShowpiece: true })),
  untitled: () => [videos('', 3)],
  videoBin: () => [videoBin(3)],
  audioBin: () => [audioBin([1, 12, 13, 13, 13, 13, 13])],
  bins: () => [videoBin(2), audioBin([1, 12])],
}

/** Works that share an id go together. */
export const deleteItem = (shelf: { rows: Work[] }, id: number) => shelf.rows = shelf.rows.filter(row => row.id !== id)
