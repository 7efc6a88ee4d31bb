/** The application to join the alliance, or one of its unions. */
import { computed, ref } from 'vue'
import type { Id } from '@/api/service'
import { settle, settleCate, settleInfo } from '@/api/union'
import { useEditedRecord } from '@/composables/edited-record'
import { type Start, useLoading } from '@/composables/record'
import { chosen, firstRows, rowsOf } from './components/trades/rows'

/**
 * A reply without data or without `shop_category` gives an empty list, so there are always rows to
 * go through.
 */
export const useTrades = (starts?: Start) =>
  useLoading(async () => (await settleCate()).data?.shop_category ?? [], { starts })

/**
 * Keyed by the status as text. A status other than 0 or 3 finds no entry, and `load` then returns
 * `buttonText` as undefined.
 */
const buttonTexts: Record<string, string> = { 0: '修改入驻申请', 3: '重新提交申请' }

const blank = {
  name: '',
  region: [] as (Id | undefined)[],
  regionText: '',
  address: '',
  rows: firstRows(),
  buttonText: '立即申请入驻',
}

/** What the member has applied with, if she has. */
async function load(): Promise<Partial<typeof blank>> {
  const { data } = await settleInfo()
  // `Number(undefined)` is NaN, which fails the comparison too, so a missing record, a missing id
  // and an id of 0 all count as "not applied yet".
  if (!(Number(data?.id) > 0)) return {}
  return {
    name: data.company_name,
    region: [data.province, data.city, data.county],
    regionText: [data.province_name, data.city_name, data.county_name].join(''),
    address: data.address,
    rows: rowsOf(data),
    buttonText: buttonTexts[String(data.status)],
  }
}

export function useApplication(pid: Id, isMember: boolean) {
  const isTried = ref(false)
  const { form, record, save: submit } = useEditedRecord({
    blank,
    load: isMember ? load : undefined,
    async save({ name, region, address, rows }, finish) {
      isTried.value = true
      // `isTried` is set before this check because `errors` stays undefined until then; a refused
      // first attempt is what makes the messages appear.
      if (Object.values(faults.value).some(Boolean)) return
      const [province = '', city = '', county = ''] = region
      await settle({ pid, company_name: name, province, city, county, address, category: chosen(rows) })
      finish('申请成功', 0, { mask: true, step: () => undefined })
    },
  })

  // `save` can name this although it stands further up, as it runs only on submission. Of the
  // region just the city, at index 1, is checked, and an id of 0 counts as missing.
  const faults = computed(() => ({
    name: form.name.trim() ? '' : '公司名称不能为空',
    city: Number(form.region[1]) ? '' : '公司城市不能为空',
    address: form.address.trim() ? '' : '办公地址不能为空',
    trades: chosen(form.rows).length ? '' : '项目分类不能为空',
  }))

  return { form, record, submit, errors: computed(() => isTried.value ? faults.value : undefined) }
}
