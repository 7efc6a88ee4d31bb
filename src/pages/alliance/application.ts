/** The application to join the alliance, or one of its unions. */
import { computed, reactive, ref } from 'vue'
import type { Id } from '@/api/service'
import { settle, settleCate, settleInfo, type SettleRecord } from '@/api/union'
import { useLoading } from '@/composables/record'
import { useSubmit } from '@/composables/submit'
import { toast } from '@/platform/feedback'
import { chosen, firstRows, rowsOf } from './components/trades/rows'

export const useTrades = () => useLoading(async () => (await settleCate()).data?.shop_category ?? [])

const buttonTexts: Record<string, string> = { 0: '修改入驻申请', 3: '重新提交申请' }

export function useApplication(pid: Id) {
  const form = reactive({ name: '', region: [] as (Id | undefined)[], regionText: '', address: '', rows: firstRows() })

  /** Empty until the member has applied. */
  const record = useLoading<SettleRecord>(async () => {
    const { data } = await settleInfo()
    if (!(Number(data?.id) > 0)) return {}
    form.name = data.company_name ?? ''
    form.region = [data.province, data.city, data.county]
    form.regionText = [data.province_name, data.city_name, data.county_name].join('')
    form.address = data.address ?? ''
    form.rows = rowsOf(data)
    return data
  })

  const faults = computed(() => ({
    name: form.name.trim() ? '' : '公司名称不能为空',
    city: Number(form.region[1]) ? '' : '公司城市不能为空',
    address: form.address.trim() ? '' : '办公地址不能为空',
    trades: chosen(form.rows).length ? '' : '项目分类不能为空',
  }))
  const isTried = ref(false)

  const submit = useSubmit(async () => {
    isTried.value = true
    if (Object.values(faults.value).some(Boolean)) return
    const [province = '', city = '', county = ''] = form.region
    const { name, address, rows } = form
    await settle({ pid, company_name: name, province, city, county, address, category: chosen(rows) })
    toast('申请成功', { mask: true })
  })

  return {
    form,
    record,
    submit,
    errors: computed(() => isTried.value ? faults.value : undefined),
    buttonText: computed(() => buttonTexts[String(record.data?.status)] ?? '立即申请入驻'),
  }
}
