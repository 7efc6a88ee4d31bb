import { askToSignIn } from '@/api/service'
import { showModal } from '@/platform/feedback'
import { isSignedIn } from '@/store/member'

/** Leads back to the screen in sight, and to what has been typed there. */
export const signIn = () => askToSignIn('top', '/pages/top/user/index')

async function offerSignIn() {
  if (await showModal({ title: '提示', text: '该功能需要登陆才可使用', confirmText: '去登陆', cancelText: '暂不登录' })) await signIn()
}

/** Whether a member is signed in. A guest is offered the sign-in. */
export function is_login() {
  if (isSignedIn()) return true
  void offerSignIn()
  return false
}
