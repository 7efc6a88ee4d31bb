import { showModal } from '@/platform/feedback'
import { NoReply } from '@/platform/request'

/** Asks the member before something of hers is gone for good. */
export const wantsToDelete = (text = '确定要删除吗?') => showModal({ title: '提示', text })

/** Tells a guest that something is for members; true if she wants to go to the sign-in. */
export const wantsToSignIn = () =>
  showModal({ title: '提示', text: '该功能需要登录才可使用', confirmText: '去登录', cancelText: '暂不登录' })

/** After a refusal a question stays; else `end` takes it away, also where no reply tells whether it was done. */
export async function unlessRefused<T>(deed: Promise<T>, end: () => unknown) {
  const reply = await deed.catch((failure: unknown) => {
    if (failure instanceof NoReply) end()
    throw failure
  })
  end()
  return reply
}
