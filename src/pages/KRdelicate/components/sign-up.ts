/*
 * Holds the state and the submission of the event's sign-up form. One table of text fields gives
 * both the blank form and the checks for empty entries. A submit that passes the checks sends the
 * form, then opens the page whose address the reply gives. The regions load on their own, and a
 * chosen one is written into the same form.
 */
import { ref, watch } from 'vue'
import { type EventRegion, inviteapply, inviteregion, type SignUp } from '@/api/delicate'
import type { Id } from '@/api/service'
import { useEditedRecord } from '@/composables/edited-record'
import { blankOf, emptyFields, type Entry, isComplete } from '@/composables/form'
import { useLoading } from '@/composables/record'
import { openWebPage } from '@/links/menu'

export const fields: (Entry<keyof SignUp> & { maxlength?: number })[] = [
  { field: 'name', label: '姓名', placeholder: '请输入姓名', missing: '姓名不能为空！' },
  { field: 'mobile', label: '手机号', placeholder: '请输入手机号', missing: '手机号不能为空！' },
  { field: 'email', label: '电子邮箱', placeholder: '请输入正确的电子邮件' },
  { field: 'company', label: '公司', placeholder: '请输入公司名称', missing: '公司不能为空！' },
  { field: 'duty', label: '职务', placeholder: '请输入您所在的公司所任职的职务', missing: '职务不能为空！' },
  { field: 'idcard', label: '身份证号', placeholder: '请输入身份证号码', missing: '身份证不能为空！', maxlength: 18 },
  { field: 'province', label: '省份城市', placeholder: '请选择' },
  { field: 'referrer', label: '邀约人', placeholder: '请输入邀约人' },
  { field: 'referrer_mobile', label: '邀约人号码', placeholder: '请输入邀约人号码' },
]

/**
 * `city` and `type` have no input in `fields`, so they are added by hand. The empty `type` stands
 * for no choice yet, and the check before sending relies on that.
 */
const blank: SignUp = { ...blankOf(fields), city: '', type: '' }

/** `usualType` is the way to take part that the event suggests, once it is known. */
export function useSignUp(usualType: () => Id | undefined) {
  const { form, save: submit } = useEditedRecord({
    blank,
    async save(form, finish) {
      // The ID number must have exactly 18 characters: 17 are refused. `province` has no `missing`
      // text in the table, so its check stands here.
      if (!isComplete([
        ...emptyFields(fields, form),
        [form.idcard.length !== 18, '请输入正确的身份证号码！'],
        [!form.province, '省份城市不能为空！'],
        [form.type === '', '请勾选预约类型！'],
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
  // Fills only a `type` that is still empty: if the member has picked one before the event is
  // known, her choice stays.
  watch(usualType, type => form.type ||= type ?? '')

  const regions = useLoading(async () => (await inviteregion()).data?.regions?.data ?? [])

  const isChoosingRegion = ref(false)
  // Needs at least a province. A region without a second level leaves `city` empty, which also
  // clears the city of an earlier choice.
  function takeRegion([province, city]: EventRegion[]) {
    Object.assign(form, { province: province!.name, city: city?.name ?? '' })
    isChoosingRegion.value = false
  }

  return { form, regions, isChoosingRegion, takeRegion, submit }
}
