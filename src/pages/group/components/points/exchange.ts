/*
 * Exchanges a member's points for one of two targets, with the same steps for both. The target
 * picks a pair of calls: one brings the points at hand and the rate, the other makes the change.
 * The field is kept as text, which the input handlers correct while they switch the button.
 * Submitting checks the amount again before it is sent, then reloads the screens.
 */
import { computed, reactive, ref } from 'vue'
import { userbalanceChange, userbalanceConfig, usercontributeChange, usercontributeConfig } from '@/api/group'
import { useOrder } from '@/composables/order'
import { useRecord } from '@/composables/record'
import { toast } from '@/platform/feedback'
import { reloadScreens } from '@/platform/screens'

const services = {
  balance: { terms: userbalanceConfig, change: userbalanceChange },
  contribution: { terms: usercontributeConfig, change: usercontributeChange },
}
export type ExchangeTarget = keyof typeof services

/** Points given for balance or contribution value, in whole multiples of the service's rate. */
export function useExchange(into: ExchangeTarget) {
  const terms = useRecord(services[into].terms)
  const points = computed(() => terms.data?.integral?.integral)
  const rate = computed(() => terms.data?.rate ?? 1)

  const integral = ref('')
  const amount = computed(() => Number(integral.value))
  const isTooMuch = computed(() => amount.value > Number(points.value))
  /** Whether the button sends. Typing never takes that back, leaving the field does. */
  const isActive = ref(false)

  function exchangeAll() {
    integral.value = String(points.value ?? '')
    isActive.value = amount.value > 0
  }

  function changePoints() {
    integral.value = integral.value.replace(/\D/g, '')
    // With 500 points at hand, '12a0' becomes '120' and '900' becomes '500'. Before the terms are
    // loaded the comparison is with NaN, which is false, so nothing is cut.
    if (isTooMuch.value) integral.value = String(points.value)
    if (amount.value > 0) isActive.value = true
  }

  function inputBlur() {
    changePoints()
    if (amount.value <= 0) isActive.value = false
  }

  const formSubmit = useOrder(async () => {
    // Needed although the button has its own switch: that stays on while the field is being
    // emptied.
    if (amount.value <= 0) {
      isActive.value = false
      return toast('请输入兑换值！')
    }
    if (isTooMuch.value) return toast('可兑换积分不足！')
    // At a rate of 50, 150 goes through and 120 stops here. The field's handlers do not look at
    // the rate, so `exchangeAll` can also fill in an amount that is refused.
    if (amount.value % rate.value !== 0) return toast(`请输入${rate.value}的倍数`, { mask: true })
    const { msg } = await services[into].change({ integral: integral.value })
    toast(msg, { mask: true })
    await reloadScreens()
  })

  return reactive({ terms, points, rate, integral, isActive, exchangeAll, changePoints, inputBlur, formSubmit })
}
