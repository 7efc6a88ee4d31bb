import { shallowReactive } from 'vue'
import { bannerindex } from '@/api/group'
import { type Loading, useLoading } from '@/composables/record'
import type { MenuItem } from '@/links/menu'

/** Lists of banners and entries, asked one after the other. Where the first load has failed, a new try goes on. */
export function useBannerGroups<Word extends string>(words: Word[]) {
  const lists = shallowReactive({}) as Partial<Record<Word, MenuItem[]>>
  const all: Loading<typeof lists> = useLoading(async () => {
    for (const func of words) {
      if (all.data || !lists[func]) lists[func] = (await bannerindex('banner/index', { func })).data?.[func] ?? []
    }
    return lists
  })
  return { lists, all }
}
