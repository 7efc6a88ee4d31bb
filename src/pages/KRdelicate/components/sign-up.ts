import { ref, watch } from 'vue'
import { type EventRegion, inviteapply, inviteregion, type SignUp } from '@/api/delicate'
import type { Id } from '@/api/service'
import { isComplete } from '@/composables/form'
import { useLoading } from '@/composables/record'
import { useSubmit } from '@/composables/submit'
import { openWebPage } from '@/links/menu'

const blank: SignUp = {
  name: '',
  mobile: '',
  email: '',
  company: '',
  duty: '',
  idcard: '',
  province: '',
  city: '',
  referrer: '',
  referrer_mobile: '',
  type: '',
}

/** `usualType` is the way to take part that the event suggests, once it is known. */
export function useSignUp(usualType: () => Id | undefined) {
  const form = ref({ ...blank })
  watch(usualType, type => form.value.type ||= type ?? '')

  const regions = useLoading(async () => (await inviteregion()).data?.regions?.data ?? [])

  const isChoosingRegion = ref(false)
  function takeRegion([province, city]: EventRegion[]) {
    Object.assign(form.value, { province: province!.name, city: city?.name ?? '' })
    isChoosingRegion.value = false
  }

  const submit = useSubmit(async finish => {
    const { name, mobile, company, duty, idcard, province, type } = form.value
    if (!isComplete([
      [!name, '姓名不能为空！'],
      [!mobile, '手机号不能为空！'],
      [!company, '公司不能为空！'],
      [!duty, '职务不能为空！'],
      [!idcard, '身份证不能为空！'],
      [idcard.length !== 18, '请输入正确的身份证号码！'],
      [!province, '省份城市不能为空！'],
      [type === '', '请勾选预约类型！'],
    ])) return
    const { data } = await inviteapply(form.value)
    // A step back from the confirmation leads here, and must not offer the same sign-up again.
    form.value = { ...blank, type: usualType() ?? '' }
    finish({ step: () => openWebPage(data?.url ?? '') })
  })

  return { form, regions, isChoosingRegion, takeRegion, submit }
}
