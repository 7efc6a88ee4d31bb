/** A channel's articles, and the choices that narrow them. */
import { computed, ref } from 'vue'
import type { Id } from '@/api/service'
import { articleCategory, type Category } from '@/api/top'
import { useLoading, useRows } from '@/composables/record'
import { is_login } from '../sign-in-check'
import type { Channel } from './channels'
import { useArticles } from './entries'

/**
 * One row of tabs, ready to be shown. Without `current` no tab is marked, and without `tap` the
 * row is only a label.
 */
export interface Choices {
  tabs: (readonly [value: Id, name: string])[]
  current?: Id
  tap?: (value: Id) => unknown
}

const tabsOf = (categories: Category[] = []) => categories.map(({ id, name }) => [id, name] as const)
const [everyone, members] = [1, 2]

/**
 * Holds one query for the channel, which every choice changes before the list restarts. Rows are
 * built for all four kinds, and the channel's `rows` picks the two to show.
 */
export function useChannel({ query, rows, whole, label = '', isFront }: Channel, cateid: Id) {
  // The list reads this object anew through its closure, so it must be changed in place.
  const params = { ...query, id: cateid }
  const list = useArticles(() => params)

  // Earlier choices stay in force: after category 12, switching to members' articles still asks
  // for `id: 12`.
  function show(change: Partial<typeof params>) {
    Object.assign(params, change)
    return list.restart()
  }

  const selectCateId = ref<Id>(0)
  const categories = useRows(() => articleCategory({ pid: cateid, ...isFront ? { level: 2 } : { is_add: 1 } }))
  // With no category chosen this gives an empty list without a request, which is how going back to
  // the whole channel clears the tags.
  const tags = useLoading(async () =>
    selectCateId.value ? (await articleCategory({ pid: selectCateId.value, level: 3 })).data ?? [] : [], { starts: 'later' })

  function switchCate(id: Id) {
    selectCateId.value = id
    if (isFront) void tags.load()
    // The tab for the whole channel has id 0, which stands for the channel's own `cateid` in the
    // query.
    return show({ id: id || cateid })
  }
  const switchCateChild = (id: Id) => show({ id })

  const current_type = ref<Id>(everyone)
  function switchType(type: Id) {
    // Leaves before the mark moves, so a guest keeps the tab and the list that she had.
    if (type === members && !is_login()) return
    current_type.value = type
    return show({ is_user: type === members ? 1 : 0 })
  }

  function categoryChoices(): Choices {
    const tabs = tabsOf(categories.data)
    // Nothing is chosen yet at the start, so the first category is marked in its place.
    if (!whole) return { tabs, current: selectCateId.value || tabs[0]?.[0], tap: switchCate }
    // A front channel without categories shows no tabs at all, rather than a lone one for the
    // whole.
    return { tabs: isFront && !tabs.length ? [] : [[0, whole], ...tabs], current: selectCateId.value, tap: switchCate }
  }

  const choices = computed(() => {
    const all: Record<Channel['rows'][1], Choices> = {
      categories: categoryChoices(),
      tags: { tabs: tabsOf(tags.data), tap: switchCateChild },
      types: { tabs: [[everyone, label], [members, '会员专享']], current: current_type.value, tap: switchType },
      label: { tabs: [[0, label]], current: 0 },
    }
    return { first: all[rows[0]], second: all[rows[1]] }
  })

  return { list, choices, categories, tags }
}
