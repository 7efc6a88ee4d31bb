import { ref, watch } from 'vue'
import { type EventRegion, inviteapply, inviteregion, type SignUp } from '@/api/delicate'
import type { Id } from '@/api/service'
import { useEditedRecord } from '@/composables/edited-record'
import { isComplete } from '@/composables/form'
import { useLoading } from '@/composables/record'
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
  const { form, save: submit } = useEditedRecord({
    blank,
    async save(form, finish) {
      const { name, mobile, company, duty, idcard, province, type } = form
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
      const { data } = await inviteapply(form)
      finish({
        step() {
          // A step back from the confirmation leads here, and must not offer the same sign-up again.
          Object.assign(form, blank, { type: usualType() ?? '' })
          return openWebPage(data?.url ?? '')
        },
      })
    },
  })
  watch(usualType, type => form.type ||= type ?? '')

  const regions = useLoading(async () => (await inviteregion()).data?.regions?.data ?? [])

  const isChoosingRegion = ref(false)
  function takeRegion([province, city]: EventRegion[]) {
    Object.assign(form, { province: province!.name, city: city?.name ?? '' })
    isChoosingRegion.value = false
  }

  return { form, regions, isChoosingRegion, takeRegion, submit }
}
