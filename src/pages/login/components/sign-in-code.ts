/*
 * Sends a sign-in code and makes the member wait before the next one. The wait is kept outside the
 * component under the key `countDown`, and a timer reads the seconds left from there once a
 * second. The button's label and state follow from that number.
 */
import { onScopeDispose, reactive, ref } from 'vue'
import { memberRegisterSendcode } from '@/api/legacy/account'
import { oneAtATime } from '@/composables/one-at-a-time'
import { secondsLeft, startWait, waitLength } from '@/features/legacy-account/code-wait'
import { isIssuedMobile } from '@/features/legacy-account/rules'
import { toast } from '@/platform/feedback'

export const showWrong = (text: string) => toast(text, { icon: 'error', duration: 1000 })

/** The button that has a code sent, for `SmsButton`. */
export function useSignInCode(mobile: () => string) {
  const countDownNum = ref(0)
  // Returns the fresh number as well as storing it, so `onGetcode` judges by the wait as it is now
  // and not by the last tick.
  const countDown = () => countDownNum.value = secondsLeft('countDown')
  countDown()
  const timer = setInterval(countDown, 1000)
  onScopeDispose(() => clearInterval(timer))

  const onGetcode = oneAtATime(async () => {
    if (!isIssuedMobile(mobile())) return showWrong('手机号输入错误')
    if (countDown()) return toast(`${countDownNum.value}秒后重试！`)
    await memberRegisterSendcode(mobile())
    toast('验证码，已发送')
    // Reached only when the request went through, so a failed one can be tried again at once.
    startWait('countDown')
  })

  const isCounting = () => countDownNum.value > 0 && countDownNum.value < waitLength
  // The getters are worked out at each read. Taking them apart into variables would freeze their
  // values.
  return reactive({
    onGetcode,
    get busy() { return onGetcode.busy },
    get isCounting() { return isCounting() },
    get label() { return isCounting() ? `${countDownNum.value}秒` : '获取验证码' },
  })
}
