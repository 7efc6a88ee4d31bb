/** A subscription that is made, or edited where an id is given. */
import { computed } from 'vue'
import { ArticleFilterConfig, ArticleUserSubscribeInfo, ArticleUserSubscribeSave, type ChoiceGroup } from '@/api/engineering'
import type { Id } from '@/api/service'
import { useEditedRecord } from '@/composables/edited-record'
import { isComplete } from '@/composables/form'
import { useRows } from '@/composables/record'
import { chosenAt, type Positions } from '../positions'

/**
 * A function, so that each form and each reset gets its own `business` array. The empty string
 * stands for a place not chosen yet.
 */
const blank = () => ({ title: '', province: '' as Id, city: '' as Id, typed: '', business: [] as string[], company: '' })

/**
 * Ids are compared as text, so 3 in the list matches '3' in a record. A list that is not there
 * gives -1, as does an id that is not in it.
 */
const placeOf = (list: ChoiceGroup[] | null | undefined, id: Id) =>
  list?.findIndex(entry => String(entry.id) === String(id)) ?? -1

export function useSubscriptionForm(editid?: string) {
  const areas = useRows(() => ArticleFilterConfig({ filter: 3 }))

  const { form, record, save } = useEditedRecord({
    records: '/pages/engineering/mysubscribe',
    blank: blank(),
    load: editid ? async () => (await ArticleUserSubscribeInfo({ id: editid })).data?.data : undefined,
    async save({ title, province, city, typed, company }, finish) {
      // Also the line that still stands in its field.
      const business = [...form.business, typed].filter(Boolean).join(',')
      // Each pair is the condition that stops the save and its message. Lines 'a' and 'b' with 'c'
      // still typed make 'a,b,c'; with nothing entered the text is empty and stops here, before
      // the request.
      if (!isComplete([
        [!title, '订阅名称不能为空'],
        [city === '', '请选择业务地区'],
        [!business, '主营业务不能为空'],
      ])) return
      // An edit sends the company blank. An empty `editid` counts as none, here as in `load`.
      await ArticleUserSubscribeSave({ title, province, city, business, company: editid ? '' : company, id: editid || undefined })
      finish('订阅成功', 1000)
    },
  })

  // The form keeps ids while the choice is made by places, so this translates both ways. An
  // unknown province gives -1, no city list is found there, and the result is undefined, not half
  // a pair.
  const area = computed({
    get(): Positions | undefined {
      const province = placeOf(areas.data, form.province)
      const city = placeOf(areas.data?.[province]?.items, form.city)
      return city < 0 ? undefined : [province, city]
    },
    // Places that lead to no entry leave the form alone, so province and city change only
    // together.
    set(positions) {
      const { group, item } = chosenAt(areas.data, positions)
      if (group && item) Object.assign(form, { province: group.id, city: item.id })
    },
  })

  // The reset assigns into the same form object, so what is bound to it stays bound. It also
  // blanks an edited subscription and does not bring back the loaded values.
  return { form, record, areas, area, subscribeclick: save, subscribereset: () => Object.assign(form, blank()) }
}
