/** A subscription that is made, or edited where an id is given. */
import { computed } from 'vue'
import { ArticleFilterConfig, ArticleUserSubscribeInfo, ArticleUserSubscribeSave, type ChoiceGroup } from '@/api/engineering'
import type { Id } from '@/api/service'
import { useEditedRecord } from '@/composables/edited-record'
import { useRows } from '@/composables/record'
import { toast } from '@/platform/feedback'
import { chosenAt, type Positions } from '../positions'

const blank = () => ({ title: '', province: '' as Id, city: '' as Id, typed: '', business: [] as string[], company: '' })

const placeOf = (list: ChoiceGroup[] | null | undefined, id: Id) =>
  list?.findIndex(entry => String(entry.id) === String(id)) ?? -1

export function useSubscriptionForm(editid?: string) {
  const areas = useRows(() => ArticleFilterConfig({ filter: 3 }))

  const { form, record, save } = useEditedRecord({
    blank: blank(),
    load: editid ? async () => (await ArticleUserSubscribeInfo({ id: editid })).data?.data : undefined,
    async save({ title, business, company }, finish) {
      // Until one is chosen, the first of the list. Its ids may be 0.
      const { group, item } = chosenAt(areas.data, [0, 0])
      const [province, city] = form.city === '' ? [group?.id, item?.id] : [form.province, form.city]
      if (province === undefined || city === undefined) return toast('请选择业务地区')
      await ArticleUserSubscribeSave(
        { title, province, city, business: business.join(','), company: editid ? '' : company, id: editid || undefined },
      )
      finish('订阅成功', 1000)
    },
  })

  const area = computed({
    get(): Positions | undefined {
      const province = placeOf(areas.data, form.province)
      const city = placeOf(areas.data?.[province]?.items, form.city)
      return city < 0 ? undefined : [province, city]
    },
    set(positions) {
      const { group, item } = chosenAt(areas.data, positions)
      if (group && item) Object.assign(form, { province: group.id, city: item.id })
    },
  })

  return { form, record, areas, area, subscribeclick: save, subscribereset: () => Object.assign(form, blank()) }
}
