import { reactive, ref } from 'vue'
import { usersmscheckmobile, userverifysend } from '@/api/group'
import type { Materials } from '@/api/group/enterprise'
import { isComplete, phoneFaults } from '@/composables/form'
import { spendCode, useSmsCode } from '@/composables/sms-code'
import { toast } from '@/platform/feedback'
import type { Mobile } from './materials'

export type MobileChecks = ReturnType<typeof useMobileChecks>

/** Checks the operator's and the legal person's number by a code. The two share one countdown. */
export function useMobileChecks(form: Materials) {
  /** The numbers that have passed: one that is changed while its check is under way has not. */
  const passed = reactive<Materials>({})
  const codes = reactive<Materials>({})
  const hasPassed = ({ field }: Mobile) => !!passed[field] && passed[field] === form[field]
  const request = ({ field, smsType }: Mobile) => ({ accounts: form[field] ?? '', type: smsType })

  /** Whose code was asked for last. */
  const asker = ref<Mobile>()
  const sms = useSmsCode(async () => {
    await userverifysend(request(asker.value!))
    toast('验证码已发送')
  }, { number: () => asker.value && form[asker.value.field] })

  return {
    hasPassed,
    code: ({ field }: Mobile) => codes[field] ?? '',
    button(mobile: Mobile) {
      if (hasPassed(mobile)) return { label: '已通过' }
      return asker.value?.field === mobile.field ? sms : { label: '获取验证码' }
    },
    async askCode(mobile: Mobile) {
      if (hasPassed(mobile) || !isComplete(phoneFaults(request(mobile).accounts)) || sms.busy || sms.isCounting) return
      asker.value = mobile
      await sms.ask()
    },
    /** The fourth digit sends the check. */
    async takeCode(mobile: Mobile, verify: string) {
      if (verify === codes[mobile.field]) return
      codes[mobile.field] = verify
      if (verify.length !== 4) return
      const { accounts, type } = request(mobile)
      await spendCode(usersmscheckmobile({ accounts, type, verify }))
      passed[mobile.field] = accounts
      sms.stop()
    },
  }
}
