import { oneAtATime } from '@/composables/one-at-a-time'
import { saveToAlbum } from '@/platform/album'
import { toast } from '@/platform/feedback'

const outcomes = {
  img: { saved: '图片下载成功', failed: '图片下载失败' },
  video: { saved: '视频下载成功', failed: '视频下载失败' },
}

/** Saves pictures or a video to the album. It has succeeded only once all of them are there; `note` hears of each. */
export const useSaving = (type: keyof typeof outcomes, note?: (address?: string) => void) =>
  oneAtATime(async (...addresses: (string | undefined)[]) => {
    const saved = await Promise.all(addresses.map(address => saveToAlbum(address)))
    if (note) addresses.filter((_, at) => saved[at]).forEach(note)
    toast(outcomes[type][saved.every(Boolean) ? 'saved' : 'failed'], { duration: 2000 })
  })
