/** A subscription that is made, or edited where an id is given. */
import { computed, reactive } from 'vue'
import { ArticleFilterConfig, ArticleUserSubscribeInfo, ArticleUserSubscribeSave, type ChoiceGroup } from '@/api/engineering'
import { useLoading } from '@/composables/record'
import { useSubmit } from '@/composables/submit'
import { onLoad } from '@/platform/screens'
import { chosenAt, type Positions } from '../positions'

const blank = () => ({
  title: '',
  marked: [0, 0] as Positions,
  confirmed: null as Positions | null,
  typed: '',
  business: [] as string[],
  company: '',
})

const placeOf = (list: ChoiceGroup[] | null | undefined, id: unknown) =>
  list?.findIndex(entry => String(entry.id) === String(id)) ?? -1

export function useSubscriptionForm(editid?: string) {
  const form = reactive(blank())

  async function getArticleUserSubscribeInfo(id: string, provinces: ChoiceGroup[]) {
    const saved = (await ArticleUserSubscribeInfo({ id })).data?.data
    if (!saved) throw new Error('No such subscription')
    Object.assign(form, { title: saved.title ?? '', business: saved.business ?? [] })
    const province = placeOf(provinces, saved.province)
    const city = placeOf(provinces[province]?.items, saved.city)
    if (city >= 0) form.marked = form.confirmed = [province, city]
  }

  /** They count as there only with the saved subscription, which a blank form would erase. */
  const areas = useLoading(async () => {
    const provinces = (await ArticleFilterConfig({ filter: 3 })).data ?? []
    if (editid) await getArticleUserSubscribeInfo(editid, provinces)
    return provinces
  })
  onLoad(areas.load)

  /** Until one is confirmed, the first of the list. */
  const area = computed(() => chosenAt(areas.data, form.confirmed ?? [0, 0]))
  const areaName = computed(() => form.confirmed && `${area.value.group?.name} ${area.value.item?.name ?? ''}`)

  const subscribeclick = useSubmit(async finish => {
    const { group: province, item: city } = area.value
    if (!province || !city) return
    const { title, business, company } = form
    await ArticleUserSubscribeSave(
      { title, province: province.id, city: city.id, business: business.join(','), company, id: editid || undefined },
    )
    finish('订阅成功', 1000)
  })

  return { form, areas, areaName, subscribeclick, subscribereset: () => Object.assign(form, blank()) }
}
