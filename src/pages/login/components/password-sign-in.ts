/** One form in three modes: signing in, registering, and a new password for a forgotten one. */
import { computed, reactive, ref } from 'vue'
import { interruptedBy } from '@/api/call'
import { memberRegisterChangepwd, memberRegisterLogin, memberRegisterSubmit } from '@/api/legacy/account'
import { returnRoad } from '@/api/legacy/return-road'
import { isComplete } from '@/composables/form'
import { untilAnswered } from '@/composables/outcome'
import { useSubmit } from '@/composables/submit'
import { isIssuedMobile, passwordFault, passwordRule } from '@/features/legacy-account/rules'
import { admitMember } from '@/features/sign-in/handover'
import { videoFeed } from '@/links/menu'
import { toast } from '@/platform/feedback'
import { decode, goBack, proceedTo, relaunch, type Screen, settled, useScreen } from '@/platform/screens'
import { forget, store, stored } from '@/platform/storage'
import { showWrong } from './sign-in-code'

type Mode = 'signIn' | 'register' | 'reset'

const modes: Record<Mode, { button: string, links: [text: string, to: Mode][] }> = {
  signIn: { button: '立即登录', links: [['忘记密码', 'reset'], ['立即注册', 'register']] },
  register: { button: '立即注册', links: [['忘记密码', 'reset'], ['立即登录', 'signIn']] },
  reset: { button: '确认修改', links: [['立即注册', 'signIn'], ['立即登录', 'signIn']] },
}

const goback = () => relaunch('/pages/home/index')
const success = { icon: 'success', duration: 1000 } as const

/** Back to the screen that asked for the sign-in; home where there is none. */
async function takeReturnRoad(screen: Screen) {
  // The route and query must both be read before `returnRoad` is forgotten below.
  const previous = stored('previousPage')
  if (!previous) return goback()
  // Gives the route exactly one leading slash: `pages/a` becomes `/pages/a`, and `/pages/a` stays
  // as it is.
  const route = previous.replace(/^\/?/, '/')
  const query = route === videoFeed ? '' : stored('previousQuery') ?? ''
  returnRoad.forEach(forget)
  await settled() // another member's sign-in closes what lay beneath
  if (interruptedBy(screen)) return goBack()
  // The sign-in screen is no place to return to, so it leads home without being tried. Any other
  // route leads home only when opening it has failed.
  if (route === '/pages/login/login' || await proceedTo(route + query, screen) === 'failed') await goback()
}

/**
 * `onSubmit` serves all three modes. Signing in ends by leaving for the screen that asked, while
 * registering and resetting stay here and turn the form back to signing in.
 */
export function usePasswordSignIn() {
  const screen = useScreen()
  const { tid = '', type = '' } = screen.query
  const form = reactive({ mobile: '', pwd: '', rpwd: '', code: '', agreement: false })
  const mode = ref<Mode>('signIn')

  // Stores null where the answer brings no token, so an earlier one doesn't stay behind.
  const admit = (phone: string, { token }: { token?: string }) =>
    admitMember({ phone, screen, spared: returnRoad, keep: () => store('token', token ?? null) })

  async function onLogin(mobile: string, pwd: string) {
    const { data } = await memberRegisterLogin({ mobile, pwd })
    admit(mobile, data)
    store('openid', data.openid ?? '')
    store('phoneNumber', mobile)
    toast('登录成功', success)
    await takeReturnRoad(screen)
  }

  // `call` is a request already under way, so the form's values were taken before the wait and
  // clearing the fields afterwards can't affect it.
  async function setPwd(mobile: string, call: ReturnType<typeof memberRegisterSubmit>, done: string) {
    admit(mobile, (await untilAnswered(call)).data)
    toast(done, success)
    mode.value = 'signIn'
    // The mobile number and the agreement stay filled in, ready for the sign-in that follows.
    Object.assign(form, { pwd: '', rpwd: '', code: '' })
  }

  const onSubmit = useSubmit(async () => {
    const { mobile, pwd, rpwd, code, agreement } = form
    // The first three checks hold for each mode and stop at the first fault, so only one message
    // shows at a time.
    if (!agreement) return toast('请阅读并同意《用户协议》和《隐私政策》', { duration: 1000 })
    if (!isIssuedMobile(mobile)) return showWrong('手机号输入错误')
    if (!pwd) return showWrong('未输入密码')
    // Signing in leaves before the password rules are applied, so a password that doesn't meet
    // them can still be tried. The repeated password and the code belong to the other two modes.
    if (mode.value === 'signIn') return onLogin(mobile, pwd)
    // In each written pair, true means a fault: with `pwd` "abc1" and `rpwd` "abc2" the first is
    // true and its message applies.
    if (!isComplete([passwordFault(pwd), [rpwd !== pwd, '两次密码不一致'], [!code, '请输入验证码']])) return
    return mode.value === 'register'
      ? setPwd(mobile, memberRegisterSubmit({ mobile, pwd, rpwd, code, tid: decode(tid), type: decode(type) }), '注册成功')
      : setPwd(mobile, memberRegisterChangepwd({ mobile, pwd, rpwd, code }), '修改成功')
  }, { isQuestion: true })

  function pwdLoseFocus() {
    // Only a hint, which blocks nothing. The `+` needs at least one character, so an empty field
    // gets the hint too, as "ab_1" does, while "abc1" passes.
    if (mode.value === 'register' && !/^[A-Za-z\d]+$/.test(form.pwd)) toast(passwordRule)
  }

  const leave = () => interruptedBy(screen) ? goBack() : goback()
  return { form, leave, mode, texts: computed(() => modes[mode.value]), onSubmit, pwdLoseFocus }
}
