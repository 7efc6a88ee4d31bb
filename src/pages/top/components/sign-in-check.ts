import { showModal } from '@/platform/feedback'
import { redirectTo } from '@/platform/screens'
import { isSignedIn } from '@/store/member'
import { signInRoute } from '../links'

async function offerSignIn() {
  const wants = await showModal({ title: '提示', text: '该功能需要登陆才可使用', confirmText: '去登陆', cancelText: '暂不登录' })
  if (wants) await redirectTo(signInRoute('/pages/top/user/index'))
}

/** Whether a member is signed in. A guest is offered the sign-in, in place of her screen. */
export function is_login() {
  if (isSignedIn()) return true
  void offerSignIn()
  return false
}
