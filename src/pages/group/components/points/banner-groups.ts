import { shallowReactive } from 'vue'
import { bannerindex } from '@/api/group'
import { useLoading } from '@/composables/record'
import { onLoad } from '@/platform/screens'
import type { MenuItem } from '@/utils/menu'

/** Lists of banners and entries, asked one after the other. After a failure a new try goes on from there. */
export function useBannerGroups<Word extends string>(words: Word[]) {
  const lists = shallowReactive({}) as Partial<Record<Word, MenuItem[]>>
  const all = useLoading(async () => {
    for (const func of words) lists[func] ??= (await bannerindex('banner/index', { func })).data?.[func] ?? []
    return lists
  })
  onLoad(all.load)
  return { lists, all }
}
