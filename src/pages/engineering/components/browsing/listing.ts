/** The filtered list of the home and search screens. */
import { reactive, ref, type Ref, shallowRef, watch } from 'vue'
import {
  ArticleFilterConfig,
  articledataList,
  ArticleTeamList,
  type FilterConfig,
  type ListType,
  type ProjectRow,
  type SharedPage,
  type ShareRecord,
  type TeamRow,
} from '@/api/engineering'
import type { Id, ServiceReply } from '@/api/service'
import { usePagedList } from '@/composables/paged-list'
import { useLoading } from '@/composables/record'
import { showShare } from '@/links/share'
import { useShareSheet } from '@/platform/share-sheet'
import { chosenAt, type Positions } from '../positions'

declare module '@/platform/storage' {
  interface StoredValues {
    /** What the engineering home lists, and so its search screen. */
    engineeringtype: ListType
  }
}

/**
 * The numbers are the service's filter kinds, and each field takes its type from the reply to that
 * kind.
 */
export interface FilterOptions {
  categories: FilterConfig[1]
  enterprises: FilterConfig[2]
  areas: FilterConfig[3]
  amounts: FilterConfig[4]
}

/** What the member has confirmed. */
export interface Choices {
  /**
   * `category` and `area` are positions in the options, while `enterprise` and `amount` are sent
   * just as they stand here.
   */
  category: Positions
  enterprise: Id
  area: Positions
  amount: string
}

export type Panel = 'category' | 'enterprise' | 'area' | 'amount'

/**
 * A function, so that each reset gets an object and arrays of its own.
 */
const firstChoices = (): Choices => ({ category: [0, 0], enterprise: '', area: [0, 0], amount: '' })

const offered = async <Kind extends keyof FilterConfig>(filter: Kind) =>
  (await ArticleFilterConfig({ filter })).data ?? []

/** The list begins by itself; `start` begins anew for another type. */
export function useListing(type: Ref<ListType>, keyword?: Ref<string>) {
  // Shallow: changing a field in place goes unnoticed, so the whole object must be replaced, as
  // `choose` does.
  const choices = shallowRef(firstChoices())
  /** Of the filters; it lies over the list. */
  const openPanel = ref<Panel>()

  let common: Omit<FilterOptions, 'categories'> | undefined
  const options = useLoading(async (): Promise<FilterOptions> => {
    const categories = await offered(type.value === 1 ? 1 : 5)
    // Only the categories depend on the type, so the other three are asked for once. The
    // assignment waits for all of them; if one throws, nothing is kept and the next load asks
    // again.
    common ??= { enterprises: await offered(2), areas: await offered(3), amounts: await offered(4) }
    return { categories, ...common }
  })

  function ask(page: number): Promise<ServiceReply<SharedPage<ProjectRow | TeamRow>>> {
    const { category, enterprise, area, amount } = choices.value
    const id = chosenAt(options.data?.categories, category).item?.id ?? ''
    const { group: province, item: city } = chosenAt(options.data?.areas, area)
    // `type` is the chosen enterprise here, not the list's type. That one picks the request and
    // its field names: `id` and `awd` for 1, `cate_id` and `keyword` otherwise.
    const query = { page, page_size: 20, type: enterprise, province: province?.id ?? '', city: city?.id ?? '' }
    return type.value === 1
      ? articledataList({ ...query, is_home_recommended: 1, id, price_between: amount, awd: keyword?.value })
      : ArticleTeamList({ ...query, cate_id: id, keyword: keyword?.value })
  }
  // It starts later because `ask` needs the options to turn positions into ids.
  const list = usePagedList<ProjectRow | TeamRow, SharedPage<ProjectRow | TeamRow>>(ask, { starts: 'later', ends: 'pages' })

  // Even the first page is narrowed, by the first of the options.
  const restart = () => options.data && list.restart()
  watch(() => !!options.data, restart)

  let shared: ShareRecord | undefined
  // The first share record is kept while further pages arrive, until `start` drops it.
  watch(() => list.reply, reply => shared ??= reply?.share)

  return reactive({
    type,
    options,
    choices,
    list,
    openPanel,
    search() {
      openPanel.value = undefined
      return restart()
    },
    start() {
      openPanel.value = undefined
      // The old positions would point into another type's categories, so they go before the
      // options are loaded again.
      choices.value = firstChoices()
      shared = undefined
      list.clear()
      return options.restart()
    },
    choose(chosen: Partial<Choices>) {
      // Choices that aren't named stay: `{ amount: '' }` clears the amount and keeps the area.
      choices.value = { ...choices.value, ...chosen }
      return restart()
    },
    share: () => shared ? showShare(shared) : useShareSheet().show({ content: {} }),
  })
}

export type Listing = ReturnType<typeof useListing>
